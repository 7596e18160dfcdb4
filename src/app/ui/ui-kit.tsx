/** The building blocks of every screen: page frame, texts, cards, buttons, rows, mascot pictures and headers. */
import celebratePicture from '@assets/celebrate.webp';
import helloPicture from '@assets/hello.webp';
import learnPicture from '@assets/learn.webp';
import thinkingPicture from '@assets/thinking2.webp';
import welcomePicture from '@assets/welcome.webp';
import { useRouter } from 'expo-router';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Crown from 'lucide-react-native/icons/crown';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { type ReactNode, type Ref, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import {
  Image,
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type TextProps,
  View,
  type ViewStyle,
} from 'react-native';
import { counted } from '@/exercises/core/numbers/number-format';
import { gradeName } from '@/exercises/core/record/school-grade';
import { pressedBySpace } from '@/platform/space-key';
import { useLiveData } from '../state/state-provider';
import { useGoBack } from './go-back';
import { Icon } from './icon';
import { SafeArea } from './safe-area';
import { spokenTitle } from './spoken-title';

type WithChildren = { children?: ReactNode };

// The page -----------------------------------------------------------------------------------------

type ScreenProps = WithChildren & {
  /** Inside the tab layout, whose bar covers the bottom edge. */
  tabs?: boolean | undefined;
  /** Between the children, in points. */
  spacing?: number | undefined;
  /** Stands under the content and outside its scrolling. */
  footer?: ReactNode;
  /**
   * Has an effect only together with a footer.
   */
  footerDivider?: boolean | undefined;
  /** Screens with a key open at the position where that key was last left. */
  scrollKey?: string | undefined;
  /**
   * When false, the children stand in a plain view: there is no scroll view to move, so a scroll
   * key and aboveFooter do nothing.
   */
  scrollable?: boolean | undefined;
  /** What the learner works on. It stays in sight, however high the footer grows. For screens with a scroll key. */
  aboveFooter?: View | null | undefined;
};

/** All that stands on a page, and what lines up with it. */
export const pageColumn = 'w-full max-w-xl self-center px-5';

const fill = { flex: 1 } as const;

/**
 * The footer is a sibling of the scroll view inside the keyboard view. When the footer grows, the
 * scroll view gets shorter and reports a new layout, and that is what sets off the check for
 * aboveFooter.
 */
export function Screen({
  children,
  tabs = false,
  spacing = 24,
  footer,
  footerDivider = true,
  scrollKey,
  scrollable = true,
  aboveFooter,
}: ScreenProps) {
  const view = useRef<ScrollView>(null);
  // The column is the only child of the scrolled content and starts at its top, so a position
  // measured against it can be used as a scroll offset.
  const page = useRef<View>(null);
  // Both hooks work through the same ref and the same key: this one records the offsets that the
  // next one reads.
  const scrollMemory = useScrollMemory(view, scrollKey);
  const onLayout = useViewAboveFooter(aboveFooter, view, page, scrollKey);
  // It grows to the full height, so that children such as a centred message can fill a short page.
  // Without scrolling it may also shrink, to stay within the room above the footer.
  const column = (
    <View
      className={`${pageColumn} grow pt-4 ${footer ? 'pb-4' : 'pb-8'} ${scrollable ? '' : 'shrink'}`}
      ref={page}
      style={{ gap: spacing }}
    >
      {children}
    </View>
  );
  return (
    <View className="flex-1 bg-paper" role="main">
      <SafeArea aboveTabs={tabs}>
        <KeyboardAvoidingView behavior="padding" style={fill}>
          {scrollable ? (
            <ScrollView
              className="flex-1"
              contentContainerClassName="grow"
              keyboardShouldPersistTaps="handled"
              onLayout={onLayout}
              // Where a page ends between two rows by chance, nothing else tells that it goes on.
              persistentScrollbar
              ref={view}
              scrollEventThrottle={100}
              {...scrollMemory}
            >
              {column}
            </ScrollView>
          ) : (
            <View className="flex-1">{column}</View>
          )}
          {footer ? (
            <View className={`bg-paper ${footerDivider ? 'border-t border-line' : ''}`}>
              <View className={`${pageColumn} pt-3 pb-2`}>{footer}</View>
            </View>
          ) : null}
        </KeyboardAvoidingView>
      </SafeArea>
    </View>
  );
}

/** Where each scroll key was last left, for as long as the app runs. */
const scrollOffsets = new Map<string, number>();

/** Jumps to the remembered position once the content of a key has laid out, and records only from then on. */
function useScrollMemory(view: RefObject<ScrollView | null>, scrollKey: string | undefined) {
  // The key whose position has been restored on this mounted screen. It is a ref because a change
  // of it has nothing to draw. It stands before the early return, so that the hook runs on every
  // render.
  const restoredKey = useRef<string>(undefined);
  if (scrollKey === undefined) return {};
  return {
    // Fires whenever the content changes its size, but only the first time for a key leads to a
    // jump. A key left at 480 opens at 480, and content that grows later does not pull the reader
    // back. A key not seen before opens at 0, even if the same scroll view stood further down for
    // another key.
    onContentSizeChange: () => {
      if (restoredKey.current === scrollKey) return;
      view.current?.scrollTo({ y: scrollOffsets.get(scrollKey) ?? 0, animated: false });
      // Set only after the jump, since this is what lets onScroll start recording.
      restoredKey.current = scrollKey;
    },
    onScroll: (event: { nativeEvent: { contentOffset: { y: number } } }) => {
      // Between a change of key and its jump, the view still stands where the former key left it.
      // Recording then would overwrite the new key's remembered position.
      if (restoredKey.current === scrollKey) scrollOffsets.set(scrollKey, event.nativeEvent.contentOffset.y);
    },
  };
}

/** Moves the page when what is worked on is out of sight, or comes under a footer that grows. */
function useViewAboveFooter(
  worked: View | null | undefined,
  view: RefObject<ScrollView | null>,
  page: RefObject<View | null>,
  scrollKey = '',
) {
  // The visible height of the scroll view in points, 0 until its first layout.
  const room = useRef(0);
  const show = () => {
    if (!worked || !page.current) return;
    // The worked item is fully in sight for offsets from lowest up to top. With top 500, height
    // 100 and room 400, lowest is 500 + 100 + 12 - 400 = 212. At offset 300 nothing moves; at 0 or
    // 600 the page goes to 212, which leaves 12 points between the item and the footer.
    worked.measureLayout(page.current, (_left, top, _width, height) => {
      // Taken from the shared map, because a scroll view cannot be asked for its offset directly.
      // A key with nothing recorded counts as standing at 0.
      const offset = scrollOffsets.get(scrollKey) ?? 0;
      const lowest = Math.max(0, top + height + 12 - room.current);
      if (offset < lowest || offset > top) view.current?.scrollTo({ y: lowest, animated: false });
    });
  };
  // Lets the effect below depend on the worked item alone and still use the current scroll key.
  // With show itself as a dependency, the effect would run after every render.
  const showAnother = useEffectEvent(show);
  useEffect(() => {
    if (worked) showAnother();
  }, [worked]);
  // The new height has to be stored before show runs, because show subtracts it. If a growing
  // footer takes the room from 400 to 300, lowest in the example above rises from 212 to 312.
  return (event: LayoutChangeEvent) => {
    room.current = event.nativeEvent.layout.height;
    show();
  };
}

// Texts --------------------------------------------------------------------------------------------

type HeadingProps = WithChildren & Pick<TextProps, 'accessibilityLabel'> & { ref?: Ref<Text> };

/**
 * Only a heading with a ref is marked as accessible: a caller that holds the ref can then send a
 * screen reader to it, as OpeningTitle does for big titles.
 */
export function Heading({ children, accessibilityLabel, ref }: HeadingProps) {
  return (
    <Text
      accessibilityLabel={accessibilityLabel}
      accessible={ref !== undefined}
      className="font-title text-title text-balance text-ink"
      ref={ref}
      role="heading"
      textBreakStrategy="balanced"
    >
      {children}
    </Text>
  );
}

/**
 * The rest props can only be the spoken label and the role, so callers cannot change the look from
 * outside.
 */
export function Copy({ children, ...spoken }: WithChildren & Pick<TextProps, 'accessibilityLabel' | 'role'>) {
  return (
    <Text className="text-body text-pretty text-secondary" {...spoken}>
      {children}
    </Text>
  );
}

/**
 * The capitals come from the style: pass the words in normal spelling.
 */
export function Label({ children }: WithChildren) {
  return <Text className="text-sm font-bold tracking-widest text-brand uppercase">{children}</Text>;
}

export function Description({ children }: WithChildren) {
  return <Text className="text-xl font-medium text-black">{children}</Text>;
}

/** A quiet word at the end. Without words of its own it marks sample content on development screens. */
export function DemoNote({ children }: WithChildren) {
  // Only null or undefined brings up the sample sentence.
  return (
    <Text className="text-center text-sm text-muted">{children ?? 'Muestra de navegación · contenido de ejemplo'}</Text>
  );
}

// Cards, buttons and rows --------------------------------------------------------------------------

export function Card({ children, warm = false }: WithChildren & { warm?: boolean | undefined }) {
  return (
    <View className={`gap-[14px] rounded-card border border-line p-5 ${warm ? 'bg-achievement-soft' : 'bg-surface'}`}>
      {children}
    </View>
  );
}

type ButtonProps = {
  label: string;
  onPress: () => void;
  secondary?: boolean | undefined;
  disabled?: boolean | undefined;
  /** Stands after the label. */
  icon?: ReactNode;
  size?: 'default' | 'compact' | undefined;
  /** Where the label alone does not say enough. */
  accessibilityLabel?: string | undefined;
};

/**
 * The press goes straight to the caller, with no guard against a second tap. Where a press gives
 * the button another meaning, wrap the action in oncePerTap, as the footer button does.
 */
export function Button({
  label,
  onPress,
  secondary = false,
  disabled = false,
  icon,
  size = 'default',
  accessibilityLabel,
}: ButtonProps) {
  // Disabled is tested first, so a disabled secondary button looks like any other disabled one.
  // That look has no pressed colour.
  const look = disabled
    ? { box: 'border border-line bg-subtle', label: 'text-secondary' }
    : secondary
      ? { box: 'border border-b-2 border-interactive bg-white active:bg-subtle', label: 'text-secondary' }
      : { box: 'border-b-4 border-brand-pressed bg-brand active:bg-brand-pressed', label: 'text-white' };
  // For buttons side by side in a row: they share the width equally, and min-w-0 lets them get
  // narrower than their labels.
  const compact = size === 'compact';
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      className={`min-h-[52px] flex-row items-center justify-center gap-2 rounded-[16px] py-2 ${look.box} ${compact ? 'min-w-0 flex-1 px-2' : 'px-5'}`}
      disabled={disabled}
      onPress={onPress}
      role="button"
    >
      <Text className={`shrink text-center font-bold ${compact ? 'text-base' : 'text-lg'} ${look.label}`}>{label}</Text>
      {icon}
    </Pressable>
  );
}

/** An answer option: not chosen, chosen, graded right or wrong, or right but not chosen. */
export type ChoiceState = 'idle' | 'selected' | 'correct' | 'incorrect' | 'missed';

/**
 * The record type demands a look for every state, so a new state without one does not compile. The
 * dashed border sets "missed" apart from "correct" by more than its colour.
 */
const choiceLooks: Record<ChoiceState, string> = {
  idle: 'border-interactive bg-white',
  selected: 'border-brand bg-brand-soft',
  correct: 'border-success-line bg-success-soft',
  incorrect: 'border-danger-line bg-danger-soft',
  missed: 'border-dashed border-success bg-white',
};

/**
 * A hard edge 3 points below the box, without blur. It serves every state except "selected".
 */
const plainEdge = { boxShadow: '0 3px 0 #D8E2EB' } as const;
const selectedEdge = { boxShadow: '0 3px 0 #BFD9F7' } as const;

type ChoiceButtonProps = WithChildren & {
  /**
   * The button keeps no state of its own: choosing and grading are up to the caller, who passes
   * the result back in.
   */
  state: ChoiceState;
  onPress: () => void;
  disabled?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  /** "checkbox" where several answers can be chosen. */
  accessibilityRole?: 'radio' | 'checkbox' | undefined;
  /**
   * Applied last, so it can override the edge as well.
   */
  style?: StyleProp<ViewStyle>;
};

export function ChoiceButton({
  state,
  onPress,
  disabled = false,
  children,
  accessibilityLabel,
  accessibilityRole = 'radio',
  style,
}: ChoiceButtonProps) {
  // Checked means that the learner chose it, not that it is right. If they pick 7 where 8 is the
  // answer, 7 is "incorrect" and checked, while 8 is "missed" and unchecked. The space key has
  // handlers of its own, which the disabled prop of Pressable does not govern, so they are left
  // out when the button is disabled.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      aria-checked={state === 'selected' || state === 'correct' || state === 'incorrect'}
      className={`min-h-[64px] justify-center rounded-[16px] border-2 px-4 py-3 active:opacity-75 ${choiceLooks[state]}`}
      disabled={disabled}
      onPress={onPress}
      role={accessibilityRole}
      style={[state === 'selected' ? selectedEdge : plainEdge, style]}
      {...(disabled ? {} : pressedBySpace(onPress))}
    >
      {children}
    </Pressable>
  );
}

type RowProps = { title: string; subtitle?: string | undefined; onPress: () => void; badge?: string | undefined };

export function Row({ title, subtitle, onPress, badge }: RowProps) {
  // It has no label of its own, so a screen reader puts one together from the texts inside. The
  // text column takes the free width and keeps the arrow at the right edge.
  return (
    <Pressable
      className="min-h-[70px] flex-row items-center gap-3 rounded-card border border-line bg-white px-4 py-3 active:bg-brand-soft"
      onPress={onPress}
      role="button"
    >
      {badge ? <Text className="text-3xl">{badge}</Text> : null}
      <View className="flex-1 gap-0.5">
        <Text className="text-lg font-bold text-ink">{title}</Text>
        {subtitle ? <Text className="text-base text-secondary">{subtitle}</Text> : null}
      </View>
      <Icon color="brand" icon={ChevronRight} size={22} />
    </Pressable>
  );
}

// The mascot ---------------------------------------------------------------------------------------

export type MascotPicture = 'welcome' | 'learn' | 'celebrate' | 'thinking' | 'hello';

/**
 * The bundler turns an imported picture into a number, which Image accepts as its source. A new
 * name in MascotPicture needs an entry here before it compiles.
 */
const mascotPictures: Record<MascotPicture, number> = {
  welcome: welcomePicture,
  learn: learnPicture,
  celebrate: celebratePicture,
  thinking: thinkingPicture,
  hello: helloPicture,
};

/** A still picture of the mascot. */
export function Mascot({
  name = 'learn',
  size = 176,
}: {
  name?: MascotPicture | undefined;
  size?: number | undefined;
}) {
  // Hidden from screen readers, so anything the picture is meant to say must also stand in the
  // text. "contain" fits the whole picture into the square without distorting it.
  return (
    <View aria-hidden className="self-center">
      <Image
        fadeDuration={0}
        resizeMode="contain"
        source={mascotPictures[name]}
        style={{ width: size, height: size }}
      />
    </View>
  );
}

// Headers ------------------------------------------------------------------------------------------

export function Back({ title, onPress }: { title?: string | undefined; onPress?: (() => void) | undefined }) {
  // Called even when onPress is given, since a hook may not depend on a condition. A given onPress
  // replaces going back altogether.
  const goBack = useGoBack();
  return (
    <View className="flex-row items-center gap-3">
      <Pressable
        accessibilityLabel="Volver"
        className="size-[42px] items-center justify-center rounded-full border border-line bg-white active:bg-subtle"
        hitSlop={6}
        onPress={onPress ?? goBack}
        role="button"
      >
        <Icon icon={ArrowLeft} size={24} />
      </Pressable>
      {title ? (
        <Text
          className="flex-1 text-base font-semibold text-balance text-secondary"
          textBreakStrategy="balanced"
          {...spokenTitle(title)}
        >
          {title}
        </Text>
      ) : null}
    </View>
  );
}

/** The active grade and the crowns of the live learner; each opens its own screen. */
export function GradeHeader() {
  const router = useRouter();
  const activeGrade = useLiveData(({ state }) => state.activeGrade);
  // The label replaces the text inside for screen readers, so it has to repeat the grade. Opening
  // the grade page by push keeps this screen below it, ready for the way back.
  return (
    <View className="flex-row items-center justify-between">
      <Pressable
        accessibilityLabel={`Cambiar grado activo, ${gradeName(activeGrade)}`}
        className="min-h-[42px] flex-row items-center gap-2 rounded-full border border-line bg-white px-3.5 active:bg-subtle"
        hitSlop={6}
        onPress={() => router.push('/grade')}
        role="button"
      >
        <Icon color="brand" icon={GraduationCap} size={19} strokeWidth={2.3} />
        <Text className="text-base font-bold text-ink">{gradeName(activeGrade)}</Text>
        <Icon color="brand" icon={ChevronDown} size={18} />
      </Pressable>
      <CrownPill />
    </View>
  );
}

/**
 * The spoken form of the count: the pill itself shows only the number beside a crown.
 */
export function crownsInWords(count: number): string {
  return counted(count, 'corona');
}

/** The live learner's crowns, and the way to everything else they have won. */
export function CrownPill() {
  const router = useRouter();
  const crowns = useLiveData(({ state }) => state.crowns);
  // The count is printed without a test, so a learner with no crowns sees a 0 and the way to their
  // progress stays open.
  return (
    <Pressable
      accessibilityLabel={`${crownsInWords(crowns)}. Ver tu progreso`}
      className="min-h-[42px] flex-row items-center gap-2 rounded-full bg-achievement-soft px-3.5 active:opacity-75"
      hitSlop={6}
      onPress={() => router.navigate('/me')}
      role="button"
    >
      <Icon color="achievement-text" icon={Crown} size={21} />
      <Text className="text-base font-bold text-achievement-text">{crowns}</Text>
      <Icon color="achievement-text" icon={ChevronRight} size={16} strokeWidth={2.5} />
    </Pressable>
  );
}
