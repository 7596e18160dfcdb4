/** The grown-ups' part of the profile: the family link, another learner, a rating, privacy, and deleting the data. */
import { useRouter } from 'expo-router';
import Heart from 'lucide-react-native/icons/heart';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Star from 'lucide-react-native/icons/star';
import Trash2 from 'lucide-react-native/icons/trash-2';
import UserPlus from 'lucide-react-native/icons/user-plus';
import { useEffect, useState } from 'react';
import { Linking, Text, View } from 'react-native';
import { openPrivacyPage } from '@/app/onboarding/privacy-page';
import { useDemo } from '@/app/state/state-provider';
import { Heading } from '@/app/ui/ui-kit';
import { SponsorBarrier } from '@/family/client';
import { readyLearners } from '@/learning/learner/student-state';
import { confirmAction } from '@/platform/confirm-action';
import { scheduleReminders } from '@/platform/reminders';
import { showMessage } from '@/platform/show-message';
import { storeReviewUrl } from '@/platform/store-review';
import { familyNamesLine, linkedFamilyNames, messageOf } from './family-status';
import { SettingsCard, SettingsRow } from './settings-card';
import { useFamilyStatus } from './use-family-status';

/**
 * Deleting runs through a chain: askToDelete asks first, deleteData tries the full deletion, and
 * only a SponsorBarrier leads to a second question that calls deleteData again for this phone
 * alone. While deletingData holds, the rows for adding and for deleting are disabled.
 */
export function FamilySettings() {
  const router = useRouter();
  const { state, learners, canAddLearner, addLearner, clearDatabase, deletingData } = useDemo();
  // Only the word beside "Mi familia" and its colour depend on this, and only while there is a
  // sponsor. Without one the row carries no status at all.
  const linkEnded = useFamilyStatus() === 'reconnect';
  const storePage = useStorePage();
  const { sponsor, profile } = state;
  // Only learners who are ready count, so one who is still being set up does not change the
  // wording. From two on, the texts name the learner whose data goes.
  const severalLearners = readyLearners(learners).length > 1;

  // A falsy answer from addLearner leaves the profile open. On success the route is replaced, so
  // going back does not lead from the onboarding to this screen.
  const addAnother = async () => {
    // The screens of the new learner must be there first.
    if (await addLearner()) setTimeout(() => router.replace('/onboarding'), 0);
  };
  // A plain call asks for the full deletion, the family service included. With onlyHere the same
  // steps run again from the start, reminders first.
  const deleteData = async (onlyHere = false) => {
    if (deletingData) return;
    try {
      // None may speak of a learner who has gone. Whoever stays is planned for again, at the latest on leaving the app.
      await scheduleReminders([]);
      // Leaving the screen depends on this call: if it rejects, the navigation below is skipped
      // and the learner stays here with a message. A failure while clearing the reminders ends in
      // the same catch, before any data is touched.
      await clearDatabase({ onlyHere });
      setTimeout(() => router.replace('/'), 0);
    } catch (failure) {
      const title = 'No se completó el borrado';
      // The error's own sentence is preferred. The fallback is for an error without a message, for
      // a thrown value that is no Error, and for a reply that broke the pairing contract.
      const message = messageOf(failure, 'Intenta de nuevo cuando tengas conexión.');
      // Deleting on this phone alone is offered for this one kind of failure. Any other failure
      // only shows its message, so nobody is led to leave data behind at the family service
      // because of, say, a local error.
      if (!(failure instanceof SponsorBarrier)) return showMessage(title, message);
      confirmAction({
        title,
        message: `${message}\n\n¿Borrar solo en este teléfono? Lo que tiene el servicio familiar puede quedarse allí.`,
        cancelLabel: 'Cancelar',
        confirmLabel: 'Borrar solo en este teléfono',
        // If this second run meets a SponsorBarrier too, the same question comes up again.
        onConfirm: () => deleteData(true),
      });
    }
  };
  const askToDelete = () => {
    const whose = severalLearners ? profile.name : 'este dispositivo';
    confirmAction({
      title: severalLearners ? `¿Borrar los datos de ${profile.name}?` : '¿Borrar todos tus datos?',
      message: `Se eliminarán el perfil, el progreso, las respuestas y las coronas de ${whose}. Si conectaste a tu familia o tienes una invitación pendiente, también se borrarán esos datos del servicio familiar y necesitarás internet. Si no se confirma el borrado remoto, tus datos seguirán guardados. La cuenta de tu familiar no se eliminará.`,
      cancelLabel: 'Cancelar',
      confirmLabel: severalLearners ? 'Borrar' : 'Borrar todos mis datos',
      // The arrow passes no argument on, so onlyHere keeps its default of false whatever the
      // dialog hands to its callback.
      onConfirm: () => deleteData(),
    });
  };
  const deleteTitle = severalLearners ? `Borrar los datos de ${profile.name}` : 'Borrar todos mis datos';

  return (
    <View className="gap-3">
      <Heading>Para tu familia</Heading>
      <SettingsCard>
        <SettingsRow
          icon={Heart}
          onPress={() => router.push('/family')}
          status={sponsor && (linkEnded ? 'Conecta de nuevo' : 'Conectada')}
          statusWarns={linkEnded}
          subtitle={sponsor ? familyNamesLine(linkedFamilyNames(sponsor)) : 'Conecta ahora o más adelante'}
          title="Mi familia"
        />
        {canAddLearner && (
          <SettingsRow
            disabled={deletingData}
            icon={UserPlus}
            onPress={addAnother}
            subtitle="Para un hermano o hermana que use este teléfono"
            title="Añadir otro niño"
          />
        )}
        {storePage && (
          <SettingsRow
            icon={Star}
            onPress={() => void Linking.openURL(storePage).catch(() => {})}
            role="link"
            subtitle="Danos tu opinión en Google Play"
            title="Valorar VamoPimu"
          />
        )}
        <SettingsRow
          icon={ShieldCheck}
          onPress={openPrivacyPage}
          role="link"
          subtitle="Cómo usamos y protegemos tus datos"
          title="Política de privacidad"
        />
        <SettingsRow
          destructive
          disabled={deletingData}
          icon={Trash2}
          onPress={askToDelete}
          subtitle={
            severalLearners
              ? 'Los demás niños de este teléfono conservan los suyos'
              : 'Borra tus datos locales y sincronizados'
          }
          title={deletingData ? 'Borrando tus datos…' : deleteTitle}
        />
        <Text className="px-4 py-3 text-sm text-pretty text-muted">
          Tu progreso se guarda aquí y, si conectas a tu familia, también se sincronizan tus avances.
        </Text>
      </SettingsCard>
    </View>
  );
}

/** The app's page in the store, once the phone has named it. */
function useStorePage(): string | undefined {
  // Stays undefined until the address arrives, and the row for the rating is left out for as long.
  const [page, setPage] = useState<string>();
  useEffect(() => {
    // Each run of the effect has its own flag. The cleanup lowers it, so an address that arrives
    // after the profile has closed no longer sets state.
    let open = true;
    storeReviewUrl().then((url) => {
      if (open) setPage(url);
    });
    return () => {
      open = false;
    };
  }, []);
  return page;
}
