/** Invites a family member: a code to share, until somebody accepts it. */

import { useRouter } from 'expo-router';
import Share2 from 'lucide-react-native/icons/share-2';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { Button } from '@/app/ui/ui-kit';
import { familyServiceAddress } from '@/family/service';
import { recordFamilyCodeSeen } from '@/learning/learner/family-nudge';
import { nameInSentence } from '@/learning/learner/learner-name';
import { say } from '@/platform/screen-reader';
import { shareText } from '@/platform/share-text';
import { useThemeColor } from '@/platform/theme-color';
import { InviteCode } from './code-boxes';
import { FamilyPage, Fault } from './family-page';
import { inviteValidity, messageOf } from './family-status';

const CHECK_EVERY_MS = 5_000;
/**
 * Both the title and the spoken message use this text, so that they say the same.
 */
const LINKED = '¡Tu familia ya está conectada!';
const NO_CODE = 'No pudimos crear el código. Intenta de nuevo.';

export function FamilyInviteScreen() {
  const router = useRouter();
  const { state, setState } = useDemo();
  const { profile, sponsor } = state;
  const { invite, expired, loading, error, generate, share } = useInvite(sponsor !== undefined);
  useSpokenLink(sponsor?.connection.sponsorDisplayName);
  // These are the conditions under which the page below draws the code. An invite that has arrived
  // while a family member is already linked does not count as seen.
  useSeenCode(invite !== undefined && sponsor === undefined);

  const leave = () => {
    // Written from `latest`, so a change made since the last render is not lost. The grade comes
    // from the profile, and the state is set before the map is shown.
    setState((latest) => ({ ...latest, onboarded: true, activeGrade: latest.profile.schoolGrade }));
    router.dismissTo('/my-path');
  };
  return (
    <FamilyPage
      accepted={sponsor !== undefined}
      footer={<OnboardingFooterButton label="¡Empezar a aprender!" onPress={leave} wide />}
      text={sponsor ? '¡Ya pueden compartir tus avances!' : 'Comparte este código para que puedan ver tus avances.'}
      title={sponsor ? LINKED : `¡Invita a tu familia, ${nameInSentence(profile.name.trim())}!`}
    >
      {sponsor ? (
        <Text className="text-center text-[24px] leading-[30px] font-bold text-balance text-success">
          {sponsor.connection.sponsorDisplayName}
        </Text>
      ) : invite ? (
        <View className="gap-3">
          <InviteCode code={invite.code} />
          <Text className="text-center text-base text-balance text-secondary">
            {expired
              ? 'Este código venció. Crea uno nuevo para invitar a tu familia.'
              : `Válido durante ${invite.validity}`}
          </Text>
          {error && <Fault>{error}</Fault>}
          {expired ? (
            <Button disabled={loading} label="Crear otro código" onPress={() => generate(true)} secondary />
          ) : (
            <Button
              icon={<Icon color="secondary" icon={Share2} size={20} />}
              label="Compartir código"
              onPress={share}
              secondary
            />
          )}
        </View>
      ) : loading ? (
        <Waiting />
      ) : (
        <View className="gap-3">
          <Fault>{error ?? NO_CODE}</Fault>
          <Button label="Intentar de nuevo" onPress={() => generate()} secondary />
        </View>
      )}
    </FamilyPage>
  );
}

/** The page changes by itself when somebody accepts the invite. */
function useSpokenLink(familyName: string | undefined) {
  // Remembers whether the link was there when the screen opened. Such a link is no news and stays
  // unspoken; a new one is spoken once, and a later change of the name is not.
  const wasLinked = useRef(familyName !== undefined);
  useEffect(() => {
    if (familyName === undefined || wasLinked.current) return;
    wasLinked.current = true;
    say(`${LINKED} ${familyName}`);
  }, [familyName]);
}

/** The map goes on inviting the family until a code has been in sight. */
function useSeenCode(isSeen: boolean) {
  const { state, setDevice } = useDemo();
  const { learnerId } = state;
  useEffect(() => {
    if (!isSeen) return;
    // In a task of its own: an error thrown inside an effect would close the screen.
    const timer = setTimeout(() => setDevice((device) => recordFamilyCodeSeen(device, learnerId)), 0);
    // If the screen closes, or another learner becomes current, before the task has run, nothing
    // is recorded for it.
    return () => clearTimeout(timer);
  }, [isSeen, learnerId, setDevice]);
}

/**
 * `collapsable={false}` keeps Android from flattening this view away, since the live region needs
 * a native view of its own.
 */
function Waiting() {
  const colour = useThemeColor('brand');
  return (
    <View aria-live="polite" className="min-h-[58px] flex-row items-center justify-center gap-3" collapsable={false}>
      <ActivityIndicator color={colour} />
      <Text className="text-body text-secondary">Preparando tu código…</Text>
    </View>
  );
}

/**
 * `code` is what the family types, `pollToken` is what the app asks with. `validity` is worded
 * once, when the invite arrives, and does not count down.
 */
type OpenInvite = { code: string; pollToken: string; validity: string };

/** The learner's invite, asked for when the screen opens, and watched until somebody has accepted it. */
function useInvite(linked: boolean) {
  const { createChildInvite, checkChildInvite } = useDemo();
  const [invite, setInvite] = useState<OpenInvite>();
  const [expired, setExpired] = useState(false);
  const [loading, setLoading] = useState(true);
  const [error, setError] = useState<string>();
  // A ref changes at once, while `loading` only changes with the next render. It therefore also
  // stops a second request made before the page has been drawn again.
  const requesting = useRef(false);

  // `fresh` is passed on as true only by the button that replaces an expired code. The old invite
  // stays in place until the new one is there, so the page keeps showing the expired code instead
  // of the waiting row, and still has it if the request fails.
  const generate = async (fresh = false) => {
    if (requesting.current) return;
    requesting.current = true;
    setLoading(true);
    setError(undefined);
    try {
      const { code, pollToken, expiresAt } = await createChildInvite({ fresh });
      setInvite({ code, pollToken, validity: inviteValidity(expiresAt) });
      setExpired(false);
    } catch (failure) {
      setError(messageOf(failure, NO_CODE));
    }
    // Reached after success and failure alike, because the catch above ends here. Without it the
    // retry button would do nothing.
    requesting.current = false;
    setLoading(false);
  };
  // `void` drops the promise: an effect may only return a cleanup function or nothing.
  const generateFirst = useEffectEvent(() => void generate());
  useEffect(() => generateFirst(), []);

  // Undefined both before there is an invite and once somebody is linked. Either way the effect
  // below stops its timer; an invite with another token starts a new watch.
  const pollToken = linked ? undefined : invite?.pollToken;
  // Reads the current `checkChildInvite` without being a dependency, so a new function from the
  // provider does not restart the interval.
  const check = useEffectEvent((token: string) => checkChildInvite(token));
  useEffect(() => {
    if (pollToken === undefined) return;
    let watching = true;
    let checking = false;
    const ask = async () => {
      // One question at a time. If an answer takes 12 seconds, the ticks at 5 and 10 are skipped
      // and the one at 15 asks again.
      if (checking) return;
      checking = true;
      const status = await check(pollToken).catch(() => undefined); // the next time may find a connection
      checking = false;
      // Only the expiry is taken from the answer; that somebody has accepted reaches this screen
      // as `sponsor` in the state. An answer that comes after the cleanup is dropped, or it could
      // mark a newer invite as expired.
      if (watching && status === 'expired') setExpired(true);
    };
    // The interval first fires after five seconds, so the first question is asked by hand.
    ask();
    const timer = setInterval(ask, CHECK_EVERY_MS);
    return () => {
      watching = false;
      clearInterval(timer);
    };
  }, [pollToken]);

  const share = async () => {
    // An expired code is never shared, even if the press comes before the button has been
    // exchanged.
    if (!invite || expired) return;
    setError(undefined);
    try {
      await shareText('Invitación familiar de VamoPimu', invitationText(invite));
    } catch {
      setError('No pudimos abrir las opciones para compartir. Puedes intentar de nuevo.');
    }
  };
  return { invite, expired, loading, error, generate, share };
}

/**
 * The period is the one shown on the page, in the same words. The code is encoded so that it stays
 * a single query value in the link.
 */
function invitationText({ code, validity }: OpenInvite): string {
  return [
    '¡Hola! 👋',
    'Quiero que me acompañes en VamoPimu y puedas ver mis avances en matemáticas. 📚',
    'Entra aquí para conectarte conmigo:',
    `${familyServiceAddress()}/link-child?code=${encodeURIComponent(code)}`,
    `El enlace es válido durante ${validity}.`,
  ].join('\n');
}
