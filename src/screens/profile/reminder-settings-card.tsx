/** Whether Pimu reminds the phone's learners to practise, and at which hour. */
import Bell from 'lucide-react-native/icons/bell';
import { useState } from 'react';
import { Linking, Pressable, Switch, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Heading } from '@/app/ui/ui-kit';
import { type ReminderSettings, readyLearners } from '@/learning/learner/student-state';
import { REMINDER_HOURS, reminderSettings } from '@/learning/practice/reminders';
import { confirmAction } from '@/platform/confirm-action';
import { requestReminderPermission } from '@/platform/reminders';
import { useThemeColor } from '@/platform/theme-color';
import { RowIcon, SettingsCard } from './settings-card';

/**
 * The settings belong to the device, not to a learner, so a change here holds for whoever uses the
 * phone. The switch shows the saved value: it counts as on only once save has run, not when it is
 * touched.
 */
export function ReminderSettingsCard() {
  const { device, learners, setDevice } = useDemo();
  // True while the permission request is open. It disables the switch, so a second touch cannot
  // start another request.
  const [asking, setAsking] = useState(false);
  const { enabled, hour } = reminderSettings(device);
  // Switch takes its track colours as values, not as class names, so they are looked up through
  // the theme.
  const on = useThemeColor('success');
  const off = useThemeColor('interactive');

  // Builds on the latest device state, not on the one from this render, because the permission
  // request may have taken a while. The order of the spreads matters: with reminders on at 17, a
  // change of { hour: 18 } keeps them on, sets 18 and marks the question as asked.
  const save = (changed: Partial<ReminderSettings>) =>
    setDevice((latest) => ({ ...latest, reminders: { ...reminderSettings(latest), ...changed, asked: true } }));
  // Turning off is saved at once and needs no permission. Turning on is saved only after it is
  // granted; a refusal saves nothing and offers the phone's settings instead.
  const turn = async (wanted: boolean) => {
    if (!wanted) return save({ enabled: false });
    setAsking(true);
    const granted = await requestReminderPermission();
    setAsking(false);
    if (granted) return save({ enabled: true });
    confirmAction({
      title: 'Activa las notificaciones',
      message: 'Para recibir los avisos de Pimu, permite las notificaciones de VamoPimu en los ajustes del teléfono.',
      cancelLabel: 'Ahora no',
      confirmLabel: 'Abrir ajustes',
      onConfirm: () => void Linking.openSettings(),
    });
  };
  // Shown only while reminders are off. Once they are on, the days and the chosen hour take its
  // place.
  const invitation =
    readyLearners(learners).length > 1
      ? 'Un aviso para todos los niños, 3 veces por semana'
      : 'Pimu te recuerda practicar, 3 veces por semana';
  return (
    <View className="gap-3">
      <Heading>Recordatorios</Heading>
      <SettingsCard>
        <View className="min-h-[70px] flex-row items-center gap-3.5 px-4 py-3">
          <RowIcon icon={Bell} />
          <View className="flex-1">
            <Text className="text-lg font-bold text-ink">Avisos de Pimu</Text>
            <Text className="text-base text-secondary">
              {enabled ? `Lunes, miércoles y viernes a las ${hour}:00` : invitation}
            </Text>
          </View>
          <Switch
            accessibilityLabel="Avisos de Pimu"
            accessible
            disabled={asking}
            onValueChange={turn}
            thumbColor="white"
            trackColor={{ true: on, false: off }}
            value={enabled}
          />
        </View>
        {enabled && (
          <View className="gap-2.5 px-4 py-3">
            <Text className="text-base font-bold text-secondary">Hora del aviso</Text>
            <View accessibilityLabel="Hora del aviso" className="flex-row gap-1.5" role="radiogroup">
              {REMINDER_HOURS.map((choice) => (
                <HourChoice
                  chosen={choice === hour}
                  hour={choice}
                  key={choice}
                  onPress={() => save({ hour: choice })}
                />
              ))}
            </View>
          </View>
        )}
      </SettingsCard>
    </View>
  );
}

/**
 * Keeps no state of its own: chosen comes from comparing with the saved hour, so the mark moves
 * only when save has changed that hour.
 */
function HourChoice({ hour, chosen, onPress }: { hour: number; chosen: boolean; onPress: () => void }) {
  return (
    <Pressable
      accessibilityLabel={`A las ${hour}:00`}
      aria-checked={chosen}
      className={`min-h-[48px] flex-1 items-center justify-center rounded-control border-2 ${chosen ? 'border-brand bg-brand' : 'border-interactive bg-white active:bg-brand-soft'}`}
      onPress={onPress}
      role="radio"
    >
      <Text className={`text-base font-bold ${chosen ? 'text-white' : 'text-ink'}`} maxFontSizeMultiplier={1.2}>
        {`${hour}:00`}
      </Text>
    </Pressable>
  );
}
