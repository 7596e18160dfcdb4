/** A word before the first balance of a new kind. The game goes on once it has been read. */
import type { LucideIcon } from 'lucide-react-native';
import Lock from 'lucide-react-native/icons/lock';
import Scale from 'lucide-react-native/icons/scale';
import { Modal, Text, View } from 'react-native';
import { BigTitle } from '@/app/ui/big-title';
import { Icon } from '@/app/ui/icon';
import type { BalanceOpening } from '@/games/balance-game';
import type { BalanceNotice } from '@/learning/learner/game-records';
import { GameButton } from './game-page';

type NoticeText = { icon: LucideIcon; title: string; body: string };

/** Games that open with one pan start without a word. */
const startTexts: Record<Exclude<BalanceOpening, 'one-pan'>, NoticeText> = {
  'both-pans': {
    icon: Scale,
    title: 'Usa los dos lados',
    body: 'Toca una pesa y luego un platillo iluminado. Puedes ponerla a la izquierda o a la derecha.',
  },
  mystery: {
    icon: Lock,
    title: 'Hay un peso oculto',
    body: 'La balanza está equilibrada: los dos lados pesan lo mismo. Calcula cuánto pesa y toca la pesa que pesa igual.',
  },
};

/**
 * Keyed by each notice except `start`, so a further kind of notice does not compile until it has
 * its words here. `start` is left out because its words depend on how the game opens, and they
 * come from `startTexts`.
 */
const texts: Record<Exclude<BalanceNotice, 'start'>, NoticeText> = {
  'mystery-weight': {
    icon: Lock,
    title: '¿Cuánto pesa el peso oculto?',
    body: 'Ahora la balanza ya está equilibrada: los dos lados pesan lo mismo. Calcula cuánto pesa el peso oculto y toca la pesa que pesa igual.',
  },
  'both-pans': {
    icon: Scale,
    title: '¡Ahora puedes usar los dos lados!',
    body: 'Toca una pesa y luego un platillo iluminado. En este reto puedes colocar pesas a la izquierda y a la derecha.',
  },
};

/**
 * An undefined `notice` means that there is nothing to say. `opening` is read only when the notice
 * is `start`.
 */
type NoticeProps = { notice: BalanceNotice | undefined; opening: BalanceOpening; onDismiss: () => void };

/**
 * Holds no state of its own: it is open as long as the caller passes a notice, so `onDismiss` has
 * to clear that notice or the dialog stays.
 */
export function BalanceNoticeDialog({ notice, opening, onDismiss }: NoticeProps) {
  // Must come before the lookups below, which need a notice that is defined.
  if (!notice) return null;
  // `startTexts` has no entry for `one-pan`, so whatever is not `mystery` takes the words for both
  // pans and the lookup cannot miss. A later notice ignores the opening: `mystery-weight` reads
  // the same in any game.
  const { icon, title, body } =
    notice === 'start' ? startTexts[opening === 'mystery' ? opening : 'both-pans'] : texts[notice];
  // The back key on Android arrives through `onRequestClose` and does the same as the button, so
  // both ways out count as having read the notice.
  return (
    <Modal animationType="fade" aria-label={title} onRequestClose={onDismiss} statusBarTranslucent transparent>
      <View className="flex-1 items-center justify-center bg-[#061827]/80 px-5">
        <View className="w-full max-w-[420px] items-center gap-3 rounded-[24px] bg-white px-5 pt-6 pb-5">
          <View className="size-[64px] items-center justify-center rounded-full bg-achievement-soft">
            <Icon color="achievement-text" icon={icon} size={34} strokeWidth={2.2} />
          </View>
          <BigTitle lineHeight={29} size={24}>
            {title}
          </BigTitle>
          <Text className="text-center text-body text-balance text-secondary">{body}</Text>
          <View className="mt-2 w-full">
            <GameButton label="OK" onPress={onDismiss} />
          </View>
        </View>
      </View>
    </Modal>
  );
}
