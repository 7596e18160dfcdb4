/** The page that every game is played on: a night sky, one column, and the thing to do next at its foot. */
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { LucideIcon } from 'lucide-react-native';
import { type ReactNode, type RefObject, useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { nowAndNextFrame } from '@/app/ui/now-and-next-frame';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { SafeArea } from '@/app/ui/safe-area';
import { useReducedMotion } from '@/platform/reduced-motion';

/** The widest that the column gets, and what stays free on both sides of it. */
export const GAME_COLUMN = { width: 528, margin: 14 } as const;

const nightSky = ['#183957', '#0E2943', '#081A2C'] as const;
const skyAxis = { locations: [0, 0.48, 1], start: { x: 0, y: 0 }, end: { x: 1, y: 1 } } as const;

type GamePageProps = {
  /** Stays in its place while the game scrolls. */
  header?: ReactNode;
  children: ReactNode;
  /** Directly under the game. */
  words?: ReactNode;
  /** In the same place on every page, so that a child finds it without looking. */
  footer?: ReactNode;
  /** Between the parts of the game, in points. */
  gap?: number;
  /** Whatever takes its room: what the learner has to tap, or has found last, stands there. */
  endInSight?: boolean;
};

export function GamePage({ header, children, words, footer, gap = 12, endInSight = false }: GamePageProps) {
  const view = useRef<ScrollView>(null);
  const endKept = useEndInSight(view, endInSight);
  return (
    <LinearGradient colors={nightSky} {...skyAxis} style={fill}>
      <StatusBar style="light" />
      <View role="main" style={fill}>
        <SafeArea>
          {header ? (
            <View className="pt-2 pb-1" style={column}>
              {header}
            </View>
          ) : null}
          <ScrollView
            contentContainerStyle={content}
            ref={view}
            showsVerticalScrollIndicator={false}
            // With words, only as high as the game: they follow it directly, and are seen without scrolling.
            style={{ flexGrow: words ? 0 : 1 }}
            {...endKept}
          >
            <View className="grow py-2" style={[column, { gap }]}>
              {children}
            </View>
          </ScrollView>
          {words && (
            <View className="pb-2" style={column}>
              {words}
            </View>
          )}
          {/* The region stands before the footer does: only then is it heard that a round is solved. */}
          <View aria-live="polite" className="mt-auto" collapsable={false}>
            {footer ? (
              <View className="border-t border-night-line">
                <View className="py-3" style={column}>
                  {footer}
                </View>
              </View>
            ) : null}
          </View>
        </SafeArea>
      </View>
    </LinearGradient>
  );
}

/** Scrolls to the end when the game or its room has changed, and back to its beginning once the end is no longer wanted. */
function useEndInSight(view: RefObject<ScrollView | null>, wanted: boolean) {
  const atEnd = useRef(false);
  const gameHeight = useRef(0);
  const still = useReducedMotion();
  const show = () => {
    // An end that is shown already stays in its place, and does not glide back to it.
    const animated = !still && atEnd.current !== wanted;
    if (wanted) nowAndNextFrame(() => view.current?.scrollToEnd({ animated }));
    else if (atEnd.current) nowAndNextFrame(() => view.current?.scrollTo({ y: 0, animated }));
    atEnd.current = wanted;
  };
  return {
    onLayout: show,
    onContentSizeChange: (_width: number, height: number) => {
      // Rounding alone must not take the page from a child who has scrolled up.
      if (Math.abs(height - gameHeight.current) > 2) show();
      gameHeight.current = height;
    },
  };
}

const fill = { flex: 1 } as const;
const content = { flexGrow: 1 } as const;
const column = {
  width: '100%',
  maxWidth: GAME_COLUMN.width,
  paddingHorizontal: GAME_COLUMN.margin,
  alignSelf: 'center',
} as const;

type GameButtonProps = { label: string; onPress: () => void; secondary?: boolean; disabled?: boolean };

/** The large action of a game page. After "Comprobar" the same place says "Siguiente reto": a second tap is not meant for it. */
export function GameButton({ label, onPress, secondary = false, disabled = false }: GameButtonProps) {
  const look = disabled
    ? { box: 'border-night-line bg-night-raised', label: 'text-night-text' }
    : secondary
      ? { box: 'border-night-line bg-night-raised active:bg-night', label: 'text-white' }
      : { box: 'border-achievement-pressed bg-achievement active:bg-achievement-pressed', label: 'text-ink' };
  return (
    <Pressable
      className={`min-h-[56px] items-center justify-center rounded-[18px] border-b-4 px-5 py-2 ${look.box}`}
      disabled={disabled}
      onPress={oncePerTap(onPress)}
      role="button"
    >
      <Text className={`text-center text-xl font-extrabold ${look.label}`}>{label}</Text>
    </Pressable>
  );
}

type RoundButtonProps = { accessibilityLabel: string; onPress: () => void; icon?: LucideIcon; sign?: string };

/** The small round buttons in the corners of a page. */
export function RoundButton({ accessibilityLabel, onPress, icon, sign }: RoundButtonProps) {
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      className="size-[48px] items-center justify-center rounded-full border border-night-line bg-night-raised active:bg-night"
      onPress={onPress}
      role="button"
    >
      {icon && <Icon color="white" icon={icon} size={24} strokeWidth={2.5} />}
      {sign && (
        <Text className="text-2xl font-extrabold text-white" maxFontSizeMultiplier={1.3}>
          {sign}
        </Text>
      )}
    </Pressable>
  );
}
