/** The cards of the profile: what can be opened or set there, one row for each. */
import type { LucideIcon } from 'lucide-react-native';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Children, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';

/** Rows that are not there leave no line behind. */
export function SettingsCard({ children }: { children: ReactNode }) {
  return (
    <View className="rounded-card border border-b-[3px] border-line bg-white py-1">
      {Children.toArray(children).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: only the lines are keyed, not the rows
        <View key={index}>
          {index > 0 && <RowDivider />}
          {row}
        </View>
      ))}
    </View>
  );
}

const RowDivider = () => <View className="mr-4 ml-[74px] h-px bg-line" />;

export function RowIcon({ icon, destructive = false }: { icon: LucideIcon; destructive?: boolean }) {
  return (
    <View
      className={`size-[44px] items-center justify-center rounded-control ${destructive ? 'bg-danger-soft' : 'bg-brand-soft'}`}
    >
      <Icon color={destructive ? 'danger' : 'brand'} icon={icon} size={22} strokeWidth={2.3} />
    </View>
  );
}

type SettingsRowProps = {
  icon: LucideIcon;
  title: string;
  subtitle: string;
  /** A short word beside the title. */
  status?: string | undefined;
  /** The status asks for something to be done. */
  statusWarns?: boolean;
  destructive?: boolean;
  disabled?: boolean;
  /** What leaves the app is a link. */
  role?: 'button' | 'link';
  onPress: () => void;
};

export function SettingsRow({
  icon,
  title,
  subtitle,
  status,
  statusWarns = false,
  destructive = false,
  disabled = false,
  role = 'button',
  onPress,
}: SettingsRowProps) {
  return (
    <Pressable
      accessibilityLabel={`${title}. ${subtitle}`}
      className={`min-h-[70px] flex-row items-center gap-3.5 rounded-card px-4 py-3 active:bg-brand-soft ${disabled ? 'opacity-50' : ''}`}
      disabled={disabled}
      onPress={onPress}
      role={role}
    >
      <RowIcon destructive={destructive} icon={icon} />
      <View className="flex-1">
        <View className="flex-row flex-wrap items-center gap-x-2">
          <Text className={`text-lg font-bold ${destructive ? 'text-danger' : 'text-ink'}`}>{title}</Text>
          {status && (
            <View className={`rounded-full px-2.5 py-0.5 ${statusWarns ? 'bg-achievement-soft' : 'bg-success-soft'}`}>
              <Text className={`text-sm font-bold ${statusWarns ? 'text-achievement-text' : 'text-success'}`}>
                {status}
              </Text>
            </View>
          )}
        </View>
        <Text className="text-base text-secondary">{subtitle}</Text>
      </View>
      <Icon color={destructive ? 'danger' : 'brand'} icon={ChevronRight} size={22} />
    </Pressable>
  );
}
