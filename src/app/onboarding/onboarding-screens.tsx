/** Onboarding, and the choosers of grade and avatar that it shares with their own two screens. */

import learnPicture from '@assets/learn.webp';
import { Redirect, useFocusEffect } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { Image, Pressable, Text, TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { gradeName, type SchoolGrade } from '@/exercises/core/record/school-grade';
import { isReadableName, nameInSentence } from '@/learning/learner/learner-name';
import { type LearnerProfile, readyLearners } from '@/learning/learner/student-state';
import { grades } from '@/learning/path/learning-path';
import { onBackKey } from '@/platform/back-key';
import { useReducedMotion } from '@/platform/reduced-motion';
import { useNewPage } from '@/platform/shown-page';
import { pressedBySpace } from '@/platform/space-key';
import { useThemeColor } from '@/platform/theme-color';
import { AvatarImage, type AvatarOption, avatarOptions } from '../state/avatars';
import { useDemo } from '../state/state-provider';
import { BigTitle, OpeningTitle } from '../ui/big-title';
import { useGoBack } from '../ui/go-back';
import { Icon } from '../ui/icon';
import { useOnboardingFonts } from '../ui/onboarding-fonts';
import { OnboardingFooterButton } from '../ui/onboarding-footer-button';
import { Back, Screen } from '../ui/ui-kit';
import { gradePresentation } from './grade-presentation';
import { WelcomeScreen } from './welcome-screen';

// Onboarding ---------------------------------------------------------------------------------------

/** A choice stays in sight this long before the next step. */
const ADVANCE_MS = 500;
/**
 * Enforced by the text field alone, on the text before it is trimmed; trimming can only make it
 * shorter.
 */
const LONGEST_NAME = 24;

/**
 * Focus changes the colour of the border and not its width, so the field keeps its size.
 */
export const inputClass =
  'min-h-[49px] rounded-control border-2 border-interactive bg-white px-4 py-2 text-xl text-ink focus:border-brand';

/**
 * 0 is the welcome, 1 the name, 2 the avatar and 3 the grade. The welcome is not counted in the
 * progress shown to the learner, which runs from 1 to 3.
 */
type Step = 0 | 1 | 2 | 3;

/**
 * The step lives in this component, while name and avatar go into the learner's state as they are
 * entered. The grade comes last and sets onboarded in the same change, so leaving halfway keeps
 * what was entered but does not count as finished.
 */
export function OnboardingScreen() {
  const { state, setState, learners, cancelNewLearner } = useDemo();
  // The live learner is left out of the search: with Ana ready and a new learner live this is
  // true, with the live learner alone it is false.
  const addsLearner = readyLearners(learners).some(({ learnerId }) => learnerId !== state.learnerId);
  // Whoever joins learners already on the phone skips the welcome. The initial value counts on the
  // first render alone, so a later change of addsLearner does not move the step.
  const [step, setStep] = useState<Step>(addsLearner ? 1 : 0);
  // Avatar and grade begin undefined here, whatever the profile holds, so nothing is ticked until
  // it is tapped in this onboarding.
  const [avatar, setAvatar] = useState<string>();
  const [grade, setGrade] = useState<SchoolGrade>();
  // The function itself is handed to useState, which calls it once. All renders then share one
  // timer, and advance.cancel keeps its identity, which useWhileFocused depends on.
  const [advance] = useState(createPendingAdvance);
  const [fontLoaded, fontError] = useOnboardingFonts();
  useNewPage(step);

  const { name } = state.profile;
  // Merges into the latest profile rather than the one of this render, so that saving an avatar
  // cannot bring back an older name.
  const changeProfile = (change: Partial<LearnerProfile>) =>
    setState((latest) => ({ ...latest, profile: { ...latest.profile, ...change } }));

  const goBack = async () => {
    // Comes first: a waiting advance would otherwise still fire after the learner has gone back,
    // and jump to step 3 or finish onboarding.
    advance.cancel();
    if (step === 1 && addsLearner) {
      // There is no welcome to return to when adding a learner, so going back from the name gives
      // the new learner up. The redirect below takes over once an onboarded learner is live again.
      await cancelNewLearner();
    } else if (step > 0) {
      // Subtracting widens the type to number, hence the cast; with step above 0 the result is 0,
      // 1 or 2.
      setStep((step - 1) as Step);
    }
  };
  // The welcome has no step before it, so the key is declined there. Otherwise the answer is true
  // at once, without waiting for goBack, because the handler must return a boolean and not a
  // promise. Losing focus cancels a waiting advance, so it cannot act behind another screen.
  useWhileFocused(() => {
    if (step === 0) return false;
    void goBack();
    return true;
  }, advance.cancel);

  // The avatar is saved at once and only the step waits. A second tap restarts the wait: taps at 0
  // and 300 ms lead to step 3 at 800 ms, with the second avatar.
  const selectAvatar = (id: string) => {
    advance.cancel();
    setAvatar(id);
    changeProfile({ avatar: id });
    advance.start(() => setStep(3));
  };
  // Unlike the avatar, the grade is saved after the wait. Saving sets onboarded, which brings the
  // redirect, so saving at once would take the tick away before it was seen.
  const selectSchoolGrade = (chosen: SchoolGrade) => {
    advance.cancel();
    setGrade(chosen);
    // One change sets all three, so an onboarded learner is never without the chosen grade. The
    // active and the school grade start equal; the grade screen later changes the active one
    // alone.
    advance.start(() =>
      setState((latest) => ({
        ...latest,
        onboarded: true,
        activeGrade: chosen,
        profile: { ...latest.profile, schoolGrade: chosen },
      })),
    );
  };

  // False while onboarding lasts, which React draws as nothing, so it can stand directly among the
  // children of step 3.
  const leave = state.onboarded && <Redirect href="/my-path" />;
  // For the learner who is back when a new one gives up, and for a link that comes too late.
  if (leave && step !== 3) return leave;
  // A font that fails to load ends the wait too, so onboarding goes on without it. This return
  // stands below all the hooks, which must run in the same order on each render.
  if (!fontLoaded && !fontError) return <View className="flex-1 bg-paper" />;
  switch (step) {
    case 0:
      return <WelcomeScreen onContinue={() => setStep(1)} />;
    case 1:
      // Typing has no last tap that could lead on, so this is the one framed step with a button in
      // its footer.
      return (
        <StepFrame
          footer={
            <OnboardingFooterButton
              disabled={!isReadableName(name)}
              label="Continuar"
              onPress={() => {
                // Trimmed here and not while typing: trimming each keystroke would remove the
                // space after "Ana" before "Luz" could follow. The titles of the next two steps
                // then use the trimmed name.
                changeProfile({ name: name.trim() });
                setStep(2);
              }}
            />
          }
          onBack={goBack}
          step={step}
          title="¿Cómo te llamas?"
        >
          <NameField name={name} onChange={(text) => changeProfile({ name: text })} />
          <AvatarsDrawnAhead />
        </StepFrame>
      );
    case 2:
      return (
        <StepFrame onBack={goBack} step={step} title={`¡${nameInSentence(name)}, elige tu avatar!`}>
          <AvatarChoices onSelect={selectAvatar} selected={avatar} />
        </StepFrame>
      );
    case 3:
      return (
        <StepFrame onBack={goBack} step={step} title={`¿En qué grado estás, ${nameInSentence(name)}?`}>
          <GradeExplorerList animateSelection onSelect={selectSchoolGrade} selected={grade} simplifiedOptions />
          {/* The choice stays in sight until the map is there. */}
          {leave}
        </StepFrame>
      );
    // Adding a value to Step without a case for it makes this line a type error.
    default:
      return step satisfies never;
  }
}

/** At most one advance waits at a time. */
function createPendingAdvance() {
  // Undefined until the first start. Clearing an undefined or finished timer does nothing, so
  // cancel may be called at any time.
  let timer: ReturnType<typeof setTimeout>;
  return {
    cancel: () => clearTimeout(timer),
    // Does not clear an earlier timer, whose handle would be overwritten and could no longer be
    // cancelled. Callers therefore cancel first, as both choosers do.
    start: (next: () => void) => {
      timer = setTimeout(next, ADVANCE_MS);
    },
  };
}

/** Handles the phone's back key while the screen has focus, and cleans up when it loses it. */
function useWhileFocused(handleBackKey: () => boolean, cleanUp: () => void): void {
  // The handler is new on each render and knows that render's step. The ref lets the one
  // registered listener reach the newest handler without registering again.
  const latest = useRef(handleBackKey);
  // Has no dependency list on purpose: it must run after each render, or the back key would act on
  // an old step.
  useEffect(() => {
    latest.current = handleBackKey;
  });
  useFocusEffect(
    useCallback(() => {
      // Reads the ref when the key is pressed, not when the listener is registered.
      const release = onBackKey(() => latest.current());
      // Also runs when cleanUp changes identity, so callers must pass a stable function. With a
      // new one on each render, the render that follows a tap would cancel the advance that the
      // tap had just started.
      return () => {
        release();
        cleanUp();
      };
    }, [cleanUp]),
  );
}

type StepFrameProps = {
  step: Exclude<Step, 0>;
  title: string;
  onBack: () => void;
  footer?: ReactNode;
  children: ReactNode;
};

/**
 * The key on Screen makes each step mount anew, so state inside the frame does not carry over from
 * the step before. The bar fills to a third, two thirds and the whole width; it is full while the
 * grade is still being asked.
 */
function StepFrame({ step, title, onBack, footer, children }: StepFrameProps) {
  // The first step begins in its field.
  const Title = step === 1 ? BigTitle : OpeningTitle;
  return (
    <Screen footer={footer} footerDivider={false} key={step} spacing={12}>
      <Back onPress={onBack} />
      <View
        accessibilityLabel={`Paso ${step} de 3`}
        accessible
        aria-valuemax={3}
        aria-valuemin={0}
        aria-valuenow={step}
        className="h-2 overflow-hidden rounded-full bg-line"
        role="progressbar"
      >
        <View className="h-full rounded-full bg-brand" style={{ width: `${(step / 3) * 100}%` }} />
      </View>
      <View className="pt-2 pb-3">
        <Title lineHeight={43} size={36}>
          {title}
        </Title>
      </View>
      {children}
    </Screen>
  );
}

/**
 * Keeps no text of its own: the value comes from the learner's state and each change goes back
 * there. Returning from the avatar step therefore shows the name that was entered.
 */
function NameField({ name, onChange }: { name: string; onChange: (text: string) => void }) {
  return (
    <TextInput
      accessibilityLabel="Nombre o apodo"
      autoCapitalize="words"
      autoComplete="off"
      autoCorrect={false}
      autoFocus
      className={`mt-[56px] ${inputClass}`}
      maxLength={LONGEST_NAME}
      onChangeText={onChange}
      placeholder="tu nombre o apodo"
      placeholderTextColor={useThemeColor('muted')}
      value={name}
    />
  );
}

// The screens of the profile -----------------------------------------------------------------------

/** Changes the grade to explore; the grade at school stays. */
export function GradeScreen() {
  const { state, setState } = useDemo();
  const goBack = useGoBack();
  const selectGrade = (grade: SchoolGrade) => {
    // Leaves profile.schoolGrade untouched. Choosing the grade that is already active changes
    // nothing visible and still goes back.
    setState((latest) => ({ ...latest, activeGrade: grade }));
    goBack();
  };
  return (
    <Screen spacing={18}>
      <Back title="Grado activo" />
      <View
        className="min-h-[166px] flex-row items-center overflow-hidden rounded-[24px] border border-b-[3px] border-brand-line bg-brand-soft py-5 pr-2 pl-5"
        style={softShadow}
      >
        <View className="absolute -top-10 -right-8 size-[140px] rounded-full bg-brand-tint" />
        <View className="flex-1 gap-2.5">
          <Text className="text-[28px] leading-[34px] font-title text-ink" maxFontSizeMultiplier={1} role="heading">
            ¿Qué grado exploramos?
          </Text>
          <View className="h-1.5 w-12 rounded-full bg-achievement" />
          <Text className="pr-3 text-base text-secondary">
            Estás en {state.activeGrade}.º, pero puedes explorar otros grados cuando quieras.
          </Text>
        </View>
        <Image aria-hidden fadeDuration={0} resizeMode="contain" source={learnPicture} style={gradeMascotSize} />
      </View>
      <GradeExplorerList onSelect={selectGrade} selected={state.activeGrade} />
    </Screen>
  );
}

/** The picture is empty towards its edges: the title may reach into it. */
const gradeMascotSize = { width: 104, height: 116, marginLeft: -24 } as const;

/**
 * The tick comes straight from the profile, without a local copy as in onboarding, and a choice
 * leaves the screen at once instead of after a pause.
 */
export function AvatarScreen() {
  const { state, setState } = useDemo();
  const goBack = useGoBack();
  const selectAvatar = (avatar: string) => {
    setState((latest) => ({ ...latest, profile: { ...latest.profile, avatar } }));
    goBack();
  };
  return (
    <Screen spacing={18}>
      <Back title="Tu avatar" />
      <AvatarChoices onSelect={selectAvatar} selected={state.profile.avatar} />
    </Screen>
  );
}

/** Shrinks an item a little for as long as it is pressed. */
export function useSelectionMotion(pressedScale: number) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // With reduced motion the scale stays at 1, so callers can attach the handlers without asking. A
  // release during the shrinking starts from the size reached so far. At 0.96 an avatar button of
  // 84 points shrinks to about 81.
  const moveTo = (target: number) => {
    if (!reducedMotion) scale.set(withTiming(target, { duration: 120 }));
  };
  return { style, onPressIn: () => moveTo(pressedScale), onPressOut: () => moveTo(1) };
}

// Choosing a grade -------------------------------------------------------------------------------------------

type GradeListProps = {
  /**
   * May be passed as undefined, as onboarding does until a grade is tapped; no card is then
   * checked.
   */
  selected?: SchoolGrade | undefined;
  onSelect: (grade: SchoolGrade) => void;
  animateSelection?: boolean;
  /**
   * The look for onboarding, where no grade is the current one yet: it drops the second line, and
   * gives cards a shadow and unchosen ones an empty ring.
   */
  simplifiedOptions?: boolean;
};

/**
 * Holds no selection: it compares each grade with the given one and reports taps, so the caller
 * decides whether to wait, save or leave.
 */
export function GradeExplorerList({
  selected,
  onSelect,
  animateSelection = false,
  simplifiedOptions = false,
}: GradeListProps) {
  return (
    <View accessibilityLabel="Grados" className="gap-3" role="radiogroup">
      {grades.map((grade) => (
        <GradeExplorerCard
          animateSelection={animateSelection}
          grade={grade}
          key={grade}
          onPress={() => onSelect(grade)}
          selected={grade === selected}
          simplifiedOptions={simplifiedOptions}
        />
      ))}
    </View>
  );
}

type GradeCardProps = {
  grade: SchoolGrade;
  selected: boolean;
  onPress: () => void;
  animateSelection: boolean;
  simplifiedOptions: boolean;
};

function GradeExplorerCard({ grade, selected, onPress, animateSelection, simplifiedOptions }: GradeCardProps) {
  const { name, background, foreground, border } = gradePresentation[grade];
  // Hooks must run on each render, so the motion is prepared even when animateSelection is false
  // and its style and handlers go unused.
  const motion = useSelectionMotion(0.98);
  const fullLabel = selected ? `${name}, tu grado actual` : name;
  const look = selected ? 'border-brand bg-brand-soft' : 'border-line bg-white';
  // In the simplified look an unchosen card takes the border colour of its grade, such as #FFE7AA
  // for grade 4. The chosen card gets no inline colour, which leaves the border to the brand
  // class.
  return (
    <Animated.View style={animateSelection ? motion.style : undefined}>
      <Pressable
        accessibilityLabel={simplifiedOptions ? gradeName(grade) : fullLabel}
        aria-checked={selected}
        className={`flex-row items-center gap-4 rounded-[22px] px-4 py-2.5 active:opacity-80 ${look} ${simplifiedOptions ? 'min-h-[84px] border-[1.5px]' : 'min-h-[70px] border'}`}
        onPress={onPress}
        role="radio"
        style={simplifiedOptions ? [softShadow, selected ? undefined : { borderColor: border }] : undefined}
        {...(animateSelection ? { onPressIn: motion.onPressIn, onPressOut: motion.onPressOut } : {})}
        {...pressedBySpace(onPress)}
      >
        <View
          className="size-[49px] items-center justify-center rounded-[18px]"
          style={{ backgroundColor: background }}
        >
          <Text
            allowFontScaling={false}
            className="text-[26px] leading-[32px] font-extrabold"
            style={{ color: foreground }}
          >
            {grade}.º
          </Text>
        </View>
        <View className="flex-1">
          <Text className="text-xl font-extrabold text-ink">{gradeName(grade)}</Text>
          {!simplifiedOptions && (
            <Text className={`text-base ${selected ? 'font-bold text-brand' : 'text-secondary'}`}>
              {selected ? 'Tu grado actual' : name}
            </Text>
          )}
        </View>
        {selected ? (
          <View className="size-[35px] items-center justify-center rounded-full bg-brand">
            <Icon color="white" icon={Check} size={23} strokeWidth={3} />
          </View>
        ) : (
          simplifiedOptions && <View className="size-[35px] rounded-full border-[3px] border-line" />
        )}
      </Pressable>
    </Animated.View>
  );
}

const softShadow = { boxShadow: '0 3px 8px rgba(23,50,77,0.06)' } as const;

// Choosing an avatar ------------------------------------------------------------------------------------------

type AvatarChoicesProps = { selected: string | undefined; onSelect: (id: string) => void };

/**
 * Onboarding passes its local choice and the avatar screen the saved one; an id that matches no
 * option leaves all unticked.
 */
function AvatarChoices({ selected, onSelect }: AvatarChoicesProps) {
  return (
    <View accessibilityLabel="Avatares" className="flex-row flex-wrap justify-center gap-3" role="radiogroup">
      {avatarOptions.map((avatar) => (
        <AvatarChoice
          avatar={avatar}
          key={avatar.id}
          onPress={() => onSelect(avatar.id)}
          selected={avatar.id === selected}
        />
      ))}
    </View>
  );
}

/** Draws them out of sight, so that all are there when it is time to choose. */
function AvatarsDrawnAhead() {
  // Uses the same size as the real choices. Being absolute it takes no room under the name field,
  // and it is hidden from touch and screen readers.
  return (
    <View aria-hidden className="absolute opacity-0" pointerEvents="none">
      {avatarOptions.map(({ id, source }) => (
        <View className="absolute" key={id}>
          <AvatarImage size={AVATAR_SIZE} source={source} />
        </View>
      ))}
    </View>
  );
}

/**
 * Inside a button of 84 points with borders of 2, this leaves 5 points around the picture.
 */
const AVATAR_SIZE = 70;

type AvatarChoiceProps = { avatar: AvatarOption; selected: boolean; onPress: () => void };

export function AvatarChoice({ avatar, selected, onPress }: AvatarChoiceProps) {
  // What remains besides the style are onPressIn and onPressOut, spread onto the Pressable while
  // the style goes to the animated view around it.
  const { style, ...press } = useSelectionMotion(0.96);
  return (
    <Animated.View style={style}>
      <Pressable
        accessibilityLabel={`Elegir avatar ${avatar.label}`}
        aria-checked={selected}
        className={`size-[84px] items-center justify-center rounded-full border-2 ${selected ? 'border-brand bg-brand-soft' : 'border-line bg-white'}`}
        onPress={onPress}
        role="radio"
        {...press}
        {...pressedBySpace(onPress)}
      >
        <AvatarImage size={AVATAR_SIZE} source={avatar.source} />
        {selected && (
          <View className="absolute -top-[2px] -right-[2px] size-[25px] items-center justify-center rounded-full border-2 border-white bg-brand">
            <Icon color="white" icon={Check} size={12} strokeWidth={3} />
          </View>
        )}
      </Pressable>
    </Animated.View>
  );
}
