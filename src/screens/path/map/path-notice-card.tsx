/** What Pimu brings to the map: a challenge of its own, or the idea to show the family what has been done. */
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { playStudentHaptic } from '@/app/state/sounds';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { counted } from '@/exercises/core/numbers/number-format';
import { PIMU_CHALLENGE_CROWNS, PIMU_CHALLENGE_ROUNDS } from '@/games/pimu-challenges';
import { pimuChallengeRoute, pimuInvitationQuestion, withPimuChallengeAccepted } from '@/games/pimu-offers';
import { recordFamilyNudgeDeclined } from '@/learning/learner/family-nudge';
import type { PimuChallenge } from '@/learning/learner/game-records';
import { NoticeSheet } from './notice-sheet';

/**
 * Shows the two notices that Pimu brings to the map and carries out the learner's answer. Both
 * fill one shared card, which adds the mascot and the words for declining. Its sheet is
 * permanently visible, so a notice shows for as long as the parent renders it. Each answer calls
 * onClose, by which the parent takes the notice away, and accepting also opens another screen.
 */
type PimuNoticeProps = {
  title: string;
  body: string;
  acceptLabel: string;
  onAccept: () => void;
  onDecline: () => void;
};

function PimuNotice({ body, ...sheet }: PimuNoticeProps) {
  return (
    <NoticeSheet {...sheet} declineLabel="Ahora no" mascot={<AnimatedPimu mood="celebrate" size={128} />} visible>
      <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
        {body}
      </Text>
    </NoticeSheet>
  );
}

export function ChallengeNotice({ challenge, onClose }: { challenge: PimuChallenge; onClose: () => void }) {
  const router = useRouter();
  const { setState } = useLiveOperations();
  const { id, gameId } = challenge;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each challenge
  useEffect(() => playStudentHaptic('arrival'), [id]);
  // The notice is closed before the route changes, so that its sheet does not stay over the game.
  // The acceptance is worked out from the latest state rather than the one this card was drawn
  // with. Declining only closes and records nothing here.
  const accept = () => {
    onClose();
    setState((latest) => withPimuChallengeAccepted(latest, id));
    router.push(pimuChallengeRoute(gameId));
  };
  return (
    <PimuNotice
      acceptLabel="Jugar"
      body={`${pimuInvitationQuestion(gameId)} Son ${PIMU_CHALLENGE_ROUNDS} rondas y ganas ${PIMU_CHALLENGE_CROWNS} coronas.`}
      onAccept={accept}
      onDecline={onClose}
      title="¡Reto de Pimu!"
    />
  );
}

export function FamilyNotice({ onClose }: { onClose: () => void }) {
  const router = useRouter();
  const { setDevice } = useLiveOperations();
  const learnerId = useLiveData(({ state }) => state.learnerId);
  // Of every grade. Without any, it was an exam.
  const passed = useLiveData(({ state }) => Object.keys(state.learningPath.passedAt).length);
  // The count is of keys, so a stop passed more than once still adds one.
  const achieved = passed === 0 ? 'Ya aprobaste un examen' : `Ya superaste ${counted(passed, 'paso')}`;
  // Nothing is written on a yes: the map has already noted the nudge for this learner when it
  // brought up the card.
  const accept = () => {
    onClose();
    router.push('/family-invite');
  };
  // A refusal is noted on the device under the learner's id, in addition to the nudge itself,
  // before the card goes.
  const decline = () => {
    setDevice((device) => recordFamilyNudgeDeclined(device, learnerId));
    onClose();
  };
  return (
    <PimuNotice
      acceptLabel="Sí, enseñárselo"
      body={`${achieved}. ${unbroken('¿Se lo enseñamos')} a tu familia?`}
      onAccept={accept}
      onDecline={decline}
      title="¡Mira todo lo que has hecho!"
    />
  );
}
