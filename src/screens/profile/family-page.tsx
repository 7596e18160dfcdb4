/** What the two family screens share: their frame with the picture of both homes, and how a fault is told. */
import { type ReactNode, useEffect } from 'react';
import { Text, View } from 'react-native';
import { getAvatarOption } from '@/app/state/avatars';
import { useLiveData } from '@/app/state/state-provider';
import { BigTitle } from '@/app/ui/big-title';
import { useOnboardingFonts } from '@/app/ui/onboarding-fonts';
import { Back, Screen } from '@/app/ui/ui-kit';
import { say } from '@/platform/screen-reader';
import { FamilyConnectionArtwork, useArtworkWidth } from './family-connection-artwork';

type FamilyPageProps = {
  /** None on a page that only leads on. */
  title?: string;
  /**
   * Shown only together with a title; without one it is left out.
   */
  text?: string | undefined;
  accepted: boolean;
  connecting?: boolean;
  children: ReactNode;
  footer?: ReactNode;
};

/**
 * Without a title the back button goes too, because it sits in the same block. The page for a
 * first link relies on this.
 */
export function FamilyPage({ title, text, accepted, connecting = false, children, footer }: FamilyPageProps) {
  const avatar = useLiveData(({ state }) => state.profile.avatar);
  const width = useArtworkWidth();
  const [fontLoaded, fontError] = useOnboardingFonts();
  // A blank page in the paper colour until the fonts have loaded. A font that fails also lets the
  // page through, or it would stay empty for good. The hooks stand above this return, so their
  // order is the same in each render.
  if (!fontLoaded && !fontError) return <View className="flex-1 bg-paper" />;
  return (
    <Screen footer={footer} footerDivider={false} spacing={12}>
      {title && (
        <>
          <Back title="Mi familia" />
          <View className="gap-1.5">
            <BigTitle lineHeight={34} size={29}>
              {title}
            </BigTitle>
            {text && (
              <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
                {text}
              </Text>
            )}
          </View>
        </>
      )}
      <FamilyConnectionArtwork
        accepted={accepted}
        avatarSource={getAvatarOption(avatar).source}
        connecting={connecting}
        width={width}
      />
      {children}
    </Screen>
  );
}

/**
 * The text is spoken when it appears and when it changes, so it has to be a plain string. The same
 * fault is heard a second time only if it was removed in between, which is why callers clear their
 * error before they try again.
 */
export function Fault({ children }: { children: string }) {
  useEffect(() => say(children), [children]);
  return (
    <Text className="text-center text-base font-semibold text-balance text-danger" textBreakStrategy="balanced">
      {children}
    </Text>
  );
}
