/** The tab "Yo": who is learning, what they have won, and the ways to change it. */
import daysPicture from '@assets/profile/days.webp';
import crownPicture from '@assets/welcome/crown.webp';
import pathPicture from '@assets/welcome/path.webp';
import { LinearGradient } from 'expo-linear-gradient';
import { useRouter } from 'expo-router';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Pencil from 'lucide-react-native/icons/pencil';
import Users from 'lucide-react-native/icons/users';
import { Image, Pressable, Text, View } from 'react-native';
import { AvatarImage, getAvatarOption } from '@/app/state/avatars';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Screen } from '@/app/ui/ui-kit';
import { gradeName, type SchoolGrade } from '@/exercises/core/record/school-grade';
import { practiceDays, readyLearners } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { FittingText } from '@/platform/fitting-text';
import { remindersSupported } from '@/platform/reminders';
import { FamilySettings } from './family-settings';
import { ReminderSettingsCard } from './reminder-settings-card';

/**
 * The hero, the bar and the tiles get their values from here as props, while the reminder card and
 * the family settings read the shared state themselves. The reminder card appears only where the
 * platform supports reminders.
 */
export function MeScreen() {
  const router = useRouter();
  const { state, learners, deletingData } = useDemo();
  const { activeGrade, crowns, learningPath, profile } = state;
  // The button for changing the learner needs at least two who are ready, and it also goes away
  // while data is being deleted, so nobody switches in the middle of it.
  const severalLearners = readyLearners(learners).length > 1;
  // A grade without nodes gives an empty list and no bar. That check also keeps PathProgress from
  // dividing by a total of 0.
  const nodes = allLearningPathNodesForGrade(activeGrade);
  // Counts each passed step on record, whatever its grade, while the bar counts only those among
  // the nodes of the active grade. With 12 steps passed, 5 of them in this grade, the tile shows
  // 12 and the bar 5.
  const steps = Object.keys(learningPath.passedAt).length;
  const days = practiceDays(state);
  return (
    <Screen spacing={20} tabs>
      <ProfileHero
        avatar={profile.avatar}
        grade={activeGrade}
        name={profile.name}
        onChangeGrade={() => router.push('/grade')}
        onEditAvatar={() => router.push('/avatar')}
        onSwitchLearner={severalLearners && !deletingData ? () => router.push('/who') : undefined}
      />
      {nodes.length > 0 && (
        <PathProgress
          avatar={profile.avatar}
          grade={activeGrade}
          passed={nodes.filter(({ id }) => learningPath.passedAt[id] !== undefined).length}
          total={nodes.length}
        />
      )}
      <View className="flex-row gap-2.5">
        <StatTile
          art={pathPicture}
          label={steps === 1 ? 'paso superado' : 'pasos superados'}
          look="border-success-line bg-success-soft"
          value={steps}
        />
        <StatTile
          art={crownPicture}
          label="coronas"
          look="border-achievement-line bg-achievement-soft"
          value={crowns}
        />
        <StatTile
          art={daysPicture}
          label={days === 1 ? 'día practicando' : 'días practicando'}
          look="border-brand-line bg-brand-soft"
          value={days}
        />
      </View>
      {remindersSupported() && <ReminderSettingsCard />}
      <FamilySettings />
    </Screen>
  );
}

/**
 * The total must be above 0, and passed may not exceed it, or the share would leave the range from
 * 0 to 100. The caller keeps to both by counting passed within the same nodes.
 */
type PathProgressProps = { avatar: string; grade: number; passed: number; total: number };

/** The learner walks along the bar. */
function PathProgress({ avatar, grade, passed, total }: PathProgressProps) {
  // Used twice, as the visible heading and as the start of the label for screen readers, so both
  // name the same grade.
  const title = `Tu camino de ${grade}.º`;
  // The first step is to be seen on the bar.
  const share = Math.max((passed / total) * 100, passed > 0 ? 4 : 0);
  // Two spacers place the avatar: they split the width it leaves free in the ratio of share to 100
  // - share. With 10 of 40 passed the share is 25, so a quarter of the free width lies to its
  // left, and the end of the coloured bar stays beneath the picture. At 0 and at 100 the avatar
  // stands flush with the edge instead of beyond it. 1 of 40 would be 2.5 and is raised to 4,
  // while 0 stays 0.
  return (
    <View
      accessibilityLabel={`${title}: ${passed} de ${total} pasos superados`}
      accessible
      className="gap-2 px-1"
      role="img"
    >
      <View className="flex-row flex-wrap items-baseline justify-between gap-x-3">
        <Text className="text-xl text-ink" style={onboardingTitleStyle}>
          {title}
        </Text>
        <Text className="text-base font-semibold text-secondary">{`${passed} de ${total} pasos`}</Text>
      </View>
      <View className="h-[40px] justify-center">
        <View className="h-[16px] overflow-hidden rounded-full bg-brand-tint">
          <View className="h-full rounded-full bg-achievement" style={{ width: `${share}%` }} />
        </View>
        <View className="absolute inset-x-0 flex-row">
          <View style={{ flexGrow: share }} />
          <View className="rounded-full border-2 border-white bg-white">
            <AvatarImage size={36} source={getAvatarOption(avatar).source} />
          </View>
          <View style={{ flexGrow: 100 - share }} />
        </View>
      </View>
    </View>
  );
}

/**
 * onSwitchLearner has to be passed even when there is nothing to switch to. Its undefined removes
 * the button and the extra room above the avatar together.
 */
type ProfileHeroProps = {
  avatar: string;
  name: string;
  grade: SchoolGrade;
  onEditAvatar: () => void;
  onChangeGrade: () => void;
  onSwitchLearner: (() => void) | undefined;
};

const heroBlues = ['#1B66C6', '#124A94'] as const;
/**
 * Fractions of the box, not pixels: the gradient runs from the top left corner to the bottom right
 * one at whatever size the hero takes.
 */
const diagonal = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } } as const;

/**
 * The signs come first among the children, so the avatar and the name are drawn over them. The
 * button for switching is positioned absolutely and takes no room of its own, which is why the
 * padding has to grow when it is there.
 */
function ProfileHero({ avatar, name, grade, onEditAvatar, onChangeGrade, onSwitchLearner }: ProfileHeroProps) {
  return (
    <LinearGradient colors={heroBlues} {...diagonal} style={[heroStyle, onSwitchLearner && belowPill]}>
      <HeroSigns />
      {onSwitchLearner && (
        <Pressable
          accessibilityLabel="Cambiar de niño"
          className="absolute top-3 right-3 z-10 min-h-[42px] flex-row items-center gap-2 rounded-full bg-white/15 px-3.5 active:bg-white/25"
          hitSlop={6}
          onPress={onSwitchLearner}
          role="button"
        >
          <Icon color="white" icon={Users} size={18} strokeWidth={2.5} />
          <Text className="text-base font-bold text-white">Cambiar</Text>
        </Pressable>
      )}
      <Pressable
        accessibilityLabel="Cambiar tu avatar"
        className="size-[120px] items-center justify-center rounded-full bg-white active:opacity-85"
        onPress={onEditAvatar}
        role="button"
      >
        <AvatarImage size={108} source={getAvatarOption(avatar).source} />
        <View className="absolute right-0 bottom-0 size-[36px] items-center justify-center rounded-full border-2 border-white bg-achievement">
          <Icon icon={Pencil} size={17} strokeWidth={2.5} />
        </View>
      </Pressable>
      <FittingText
        className="w-full text-center text-[30px] leading-[37px] text-white"
        minimumFontScale={0.45}
        role="heading"
        style={onboardingTitleStyle}
      >
        {name}
      </FittingText>
      <Pressable
        accessibilityLabel={`Explorando ${gradeName(grade)}. Cambiar de grado`}
        className="min-h-[48px] flex-row items-center gap-2 rounded-full bg-white px-5 active:bg-brand-soft"
        onPress={onChangeGrade}
        role="button"
      >
        <Text className="text-lg font-bold text-brand">{gradeName(grade)}</Text>
        <Icon color="brand" icon={ChevronDown} size={20} strokeWidth={2.5} />
      </Pressable>
    </LinearGradient>
  );
}

/** What the learner deals with, floating behind them. */
function HeroSigns() {
  // What is left in place after the other fields are taken out is just the edges a sign is fixed
  // to, and it goes into the style as it is. The sign is also the key, so none may occur twice in
  // the list. Font scaling is off because the positions are fixed and larger signs would run into
  // the content.
  return signs.map(({ sign, size, turn, ...place }) => (
    <Text
      allowFontScaling={false}
      aria-hidden
      className="absolute text-white"
      key={sign}
      style={[onboardingTitleStyle, place, { fontSize: size, lineHeight: size * 1.2, opacity: 0.16 }, turned(turn)]}
    >
      {sign}
    </Text>
  ));
}

/**
 * React Native wants the angle as a string with its unit: -12 becomes "-12deg", a turn to the
 * left.
 */
const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });

/**
 * Each sign names one horizontal and one vertical edge. Those tied to the right or the bottom keep
 * their distance from it when the hero grows wider or taller.
 */
const signs = [
  { sign: '+', size: 58, turn: -12, left: 20, top: 18 },
  { sign: '×', size: 46, turn: 10, left: 62, top: 96 },
  { sign: '3', size: 44, turn: -16, left: 18, bottom: 26 },
  { sign: 'π', size: 60, turn: 12, right: 22, top: 62 },
  { sign: '=', size: 44, turn: -14, right: 72, top: 108 },
  { sign: '7', size: 48, turn: 14, right: 20, bottom: 22 },
] as const;

/**
 * Clipping keeps the signs and the gradient inside the rounded corners. When belowPill is added,
 * its paddingTop wins over paddingVertical at the top, 44 instead of 24, and the bottom keeps 24.
 */
const heroStyle = {
  alignItems: 'center',
  gap: 12,
  borderRadius: 24,
  overflow: 'hidden',
  paddingHorizontal: 18,
  paddingVertical: 24,
} as const;
/** Leaves the corner to the button that changes the learner. */
const belowPill = { paddingTop: 44 } as const;

type StatTileProps = { art: number; value: number; label: string; look: string };

/**
 * Screen readers get one phrase for the whole tile, such as "1 paso superado", so the picture is
 * hidden from them. The caller picks singular or plural to fit the value.
 */
function StatTile({ art, value, label, look }: StatTileProps) {
  return (
    <View
      accessibilityLabel={`${value} ${label}`}
      accessible
      className={`flex-1 items-center rounded-card border border-b-[3px] px-1.5 py-3 ${look}`}
      role="img"
    >
      <Image aria-hidden fadeDuration={0} resizeMode="contain" source={art} style={artSize} />
      <FittingText
        className="w-full text-center text-[28px] leading-[34px] text-ink"
        minimumFontScale={0.5}
        style={onboardingTitleStyle}
      >
        {String(value)}
      </FittingText>
      <Text
        className="text-center text-sm font-semibold text-balance text-secondary"
        maxFontSizeMultiplier={1.15}
        textBreakStrategy="balanced"
      >
        {label}
      </Text>
    </View>
  );
}

/**
 * The same box for each picture keeps the numbers below on one line across the tiles, and
 * "contain" fits a picture in without distorting it.
 */
const artSize = { width: 52, height: 52 } as const;
