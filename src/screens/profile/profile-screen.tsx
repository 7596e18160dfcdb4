/** The tab "Yo": who is learning, what they have won, and the ways to change it. */
import crownPicture from '@assets/welcome/crown.webp';
import { LinearGradient } from 'expo-linear-gradient';
import { useRouter } from 'expo-router';
import type { LucideIcon } from 'lucide-react-native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Pencil from 'lucide-react-native/icons/pencil';
import UserPlus from 'lucide-react-native/icons/user-plus';
import Users from 'lucide-react-native/icons/users';
import { Image, Pressable, Text, View } from 'react-native';
import { AvatarImage, getAvatarOption } from '@/app/state/avatars';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Heading, Screen } from '@/app/ui/ui-kit';
import { readyLearners } from '@/learning/learner/student-state';
import { FittingText } from '@/platform/fitting-text';

export function MeScreen() {
  const router = useRouter();
  const { state, learners, canAddLearner, addLearner } = useDemo();
  const severalLearners = readyLearners(learners).length > 1;
  const addAnother = async () => {
    // The screens of the new learner must be there first.
    if (await addLearner()) setTimeout(() => router.replace('/onboarding'), 0);
  };
  return (
    <Screen spacing={20} tabs>
      <ProfileHero
        avatar={state.profile.avatar}
        grade={state.activeGrade}
        name={state.profile.name}
        onChangeGrade={() => router.push('/grade')}
        onEditAvatar={() => router.push('/avatar')}
        onSwitchLearner={severalLearners ? () => router.push('/who') : undefined}
      />
      <StatTile art={crownPicture} label="coronas" value={state.crowns} />
      {canAddLearner && (
        <>
          <Heading>Para tu familia</Heading>
          <View className="rounded-card border border-line bg-white">
            <SettingsRow
              icon={UserPlus}
              onPress={addAnother}
              subtitle="Para un hermano o hermana que use este teléfono"
              title="Añadir otro niño"
            />
          </View>
        </>
      )}
    </Screen>
  );
}

type ProfileHeroProps = {
  avatar: string;
  name: string;
  grade: number;
  onEditAvatar: () => void;
  onChangeGrade: () => void;
  onSwitchLearner: (() => void) | undefined;
};

const heroBlues = ['#1B66C6', '#124A94'] as const;
const diagonal = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } } as const;

function ProfileHero({ avatar, name, grade, onEditAvatar, onChangeGrade, onSwitchLearner }: ProfileHeroProps) {
  return (
    <LinearGradient colors={heroBlues} {...diagonal} style={[heroStyle, onSwitchLearner && belowPill]}>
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
        accessibilityLabel={`Explorando ${grade}.º grado. Cambiar de grado`}
        className="min-h-[48px] flex-row items-center gap-2 rounded-full bg-white px-5 active:bg-brand-soft"
        onPress={onChangeGrade}
        role="button"
      >
        <Text className="text-lg font-bold text-brand">{grade}.º grado</Text>
        <Icon color="brand" icon={ChevronDown} size={20} strokeWidth={2.5} />
      </Pressable>
    </LinearGradient>
  );
}

const heroStyle = {
  alignItems: 'center',
  gap: 12,
  borderRadius: 24,
  paddingHorizontal: 18,
  paddingVertical: 24,
} as const;
/** Leaves the corner to the button that changes the learner. */
const belowPill = { paddingTop: 44 } as const;

function StatTile({ art, value, label }: { art: number; value: number; label: string }) {
  return (
    <View
      accessibilityLabel={`${value} ${label}`}
      accessible
      className="flex-row items-center gap-3 rounded-card border border-achievement-line bg-achievement-soft px-4 py-3"
    >
      <Image aria-hidden fadeDuration={0} resizeMode="contain" source={art} style={artSize} />
      <Text className="text-[28px] leading-[34px] text-achievement-text" style={onboardingTitleStyle}>
        {value}
      </Text>
      <Text className="text-lg font-bold text-achievement-text">{label}</Text>
    </View>
  );
}

const artSize = { width: 48, height: 48 } as const;

type SettingsRowProps = { icon: LucideIcon; title: string; subtitle: string; onPress: () => void };

function SettingsRow({ icon, title, subtitle, onPress }: SettingsRowProps) {
  return (
    <Pressable
      accessibilityLabel={`${title}. ${subtitle}`}
      className="min-h-[70px] flex-row items-center gap-3.5 rounded-card px-4 py-3 active:bg-brand-soft"
      onPress={onPress}
      role="button"
    >
      <View className="size-[44px] items-center justify-center rounded-control bg-brand-soft">
        <Icon color="brand" icon={icon} size={22} strokeWidth={2.3} />
      </View>
      <View className="flex-1">
        <Text className="text-lg font-bold text-ink">{title}</Text>
        <Text className="text-base text-secondary">{subtitle}</Text>
      </View>
      <Icon color="brand" icon={ChevronRight} size={22} />
    </Pressable>
  );
}
