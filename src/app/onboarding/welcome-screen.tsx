/** The first page that a new learner sees: who Pimu is, and what the app gives. */

import crownPicture from '@assets/welcome/crown.webp';
import offlinePicture from '@assets/welcome/offline.webp';
import pathPicture from '@assets/welcome/path.webp';
import welcomePicture from '@assets/welcome.webp';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import { Fragment } from 'react';
import { Image, type ImageProps, Pressable, ScrollView, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePageSize } from '@/platform/page-size';
import { onboardingTitleStyle } from '../ui/onboarding-fonts';
import { OnboardingFooterButton } from '../ui/onboarding-footer-button';
import { openPrivacyPage } from './privacy-page';

/**
 * Runs from the top of the page to its foot and pairs by position with `skyStops`: a colour added
 * here needs a stop there.
 */
const sky = ['#0F4A9C', '#1F74D6', '#6FC8F2'] as const;
/**
 * Shares of the height, in rising order. The middle blue is reached at 58 percent, so the dark
 * half of the change is drawn out and the light one takes the last 42 percent.
 */
const skyStops = [0, 0.58, 1] as const;

/**
 * Shown from left to right in this order. The label is also the React key, so two entries must not
 * share one, and its `\n` fixes where the words break. `as const` keeps the exact entries for
 * `FeatureProps`.
 */
const features = [
  { tint: '#E6F1FF', picture: pathPicture, label: 'Un camino\nde retos' },
  { tint: '#FFF3CF', picture: crownPicture, label: 'Gana\ncoronas' },
  { tint: '#E3F8EE', picture: offlinePicture, label: 'Sin\ninternet' },
] as const;

/** Scattered round the mascot, in percent of his room. */
const symbols = [
  { sign: '+', left: '8%', top: '10%', size: 40 },
  { sign: '÷', left: '27%', top: '1%', size: 34 },
  { sign: '×', left: '5%', top: '42%', size: 34 },
  { sign: '=', left: '88%', top: '52%', size: 34 },
  { sign: '½', left: '6%', top: '74%', size: 28 },
  { sign: '★', left: '82%', top: '76%', size: 28 },
] as const;

/** No letter of this page grows further: its words and Pimu are to be seen together. */
const letters = { maxFontSizeMultiplier: 1.3 } as const;

/**
 * Lays the page out in two parts on one gradient: a part that scrolls, with the greeting, the
 * mascot and the features, and below it a foot that does not. It keeps no state of its own. The
 * big button hands over to `onContinue`, while the privacy link leaves the page as it is.
 */
export function WelcomeScreen({ onContinue }: { onContinue: () => void }) {
  const { width, height } = usePageSize();
  const insets = useSafeAreaInsets();
  // Given to both the scrolling part and the foot, so that their edges line up beside a notch. The
  // gradient does not get them and runs on to the edges of the screen.
  const sides = { marginLeft: insets.left, marginRight: insets.right };
  // Tightens paddings, gaps and letter sizes together. A height of exactly 720 still counts as
  // tall.
  const short = height < 720;
  // About a sixth of the width, held between 48 and 68: a width of 360 gives 59.4, 280 would give
  // 46.2 and is raised to 48, 430 would give 70.95 and is cut to 68. The name ignores the font
  // setting of the phone, so this is its final size.
  const brandSize = Math.min(68, Math.max(48, 0.165 * width));

  // Free height goes down a chain of `grow`: the scroll content, its upper block, then the
  // mascot's room. On a low page that room shrinks to 110 points at the least, and from there the
  // content scrolls. The upper block needs its `z-10` because the mascot reaches down over the
  // sheet, which comes later and would otherwise cover his boots. The sheet and the foot share the
  // paper colour and so look like one surface; the foot alone adds the bottom inset.
  return (
    <LinearGradient colors={sky} locations={skyStops} role="main" style={fill}>
      <StatusBar style="light" />
      <ScrollView
        bounces={false}
        className="flex-1"
        contentContainerClassName="grow"
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        style={[sides, { marginTop: insets.top }]}
      >
        <View className={`z-10 grow items-center ${short ? 'pt-2' : 'pt-4'}`}>
          <Text className={`text-white ${short ? 'text-2xl' : 'text-3xl'}`} style={onboardingTitleStyle} {...letters}>
            ¡Hola! Esto es
          </Text>
          <Text
            accessibilityLabel="VamoPimu"
            allowFontScaling={false}
            role="heading"
            style={[onboardingTitleStyle, { fontSize: brandSize, lineHeight: brandSize + 5 }]}
          >
            <Text className="text-white">Vamo</Text>
            <Text className="text-achievement">Pimu</Text>
          </Text>
          <Text className={`font-semibold text-white/90 ${short ? 'text-base' : 'text-lg'}`} {...letters}>
            Matemáticas de 2.º a 6.º grado
          </Text>
          {/* The mascot takes what the words leave. */}
          <View className="min-h-[110px] w-full grow">
            <View aria-hidden className="absolute inset-0">
              {symbols.map(({ sign, left, top, size }) => (
                <Text
                  allowFontScaling={false}
                  className={`absolute ${sign === '★' ? 'text-achievement' : 'text-white/50'}`}
                  key={sign}
                  style={[onboardingTitleStyle, { left, top, fontSize: size, lineHeight: size * 1.2 }]}
                >
                  {sign}
                </Text>
              ))}
            </View>
            <View className="absolute inset-0 items-center justify-end">
              <MascotImage
                accessibilityLabel="Pimu piensa en una gran idea"
                resizeMode="contain"
                source={welcomePicture}
                style={mascot}
              />
            </View>
          </View>
        </View>
        <View className={`items-center rounded-t-[36px] bg-paper px-5 ${short ? 'gap-1.5 pt-6' : 'gap-3 pt-8'}`}>
          <Text
            className={`text-center text-ink ${short ? 'text-xl' : 'text-2xl'}`}
            role="heading"
            style={onboardingTitleStyle}
            {...letters}
          >
            Aprende con Pimu
          </Text>
          <View className="w-full max-w-sm flex-row">
            {features.map((feature, position) => (
              <Fragment key={feature.label}>
                {position > 0 && <View className="my-2 w-px bg-line" />}
                <Feature {...feature} narrow={width < 380} />
              </Fragment>
            ))}
          </View>
        </View>
      </ScrollView>
      {/* The foot of the sheet stays in sight where the rest has to scroll: it holds the one thing to do. */}
      <View
        className={`items-center bg-paper px-5 ${short ? 'gap-1 pt-3' : 'gap-3 pt-5'}`}
        style={[sides, { paddingBottom: insets.bottom + 18 }]}
      >
        <OnboardingFooterButton label="¡Vamos!" onPress={onContinue} />
        <Pressable
          accessibilityLabel="Leer la política de privacidad de VamoPimu"
          hitSlop={15}
          onPress={openPrivacyPage}
          role="link"
        >
          <Text className="text-sm font-semibold text-secondary underline" {...letters}>
            Política de privacidad
          </Text>
        </Pressable>
      </View>
    </LinearGradient>
  );
}

/**
 * Gives the gradient the full height, which the scrolling part and the foot then divide between
 * them.
 */
const fill = { flex: 1 } as const;
/** As large as his room allows, with his boots on the edge of the sheet. */
const mascot = {
  width: '90%',
  height: 'auto', // from the width, not from the file
  maxWidth: 460,
  maxHeight: 460,
  aspectRatio: 1,
  flexShrink: 1,
  transform: [{ translateY: '9%' }],
} as const;

/**
 * Derived from the list, so a new feature needs no change here. `narrow` is the one value that the
 * screen adds.
 */
type FeatureProps = (typeof features)[number] & { narrow: boolean };

/**
 * One column of the row; `flex-1` gives the columns equal widths however long their labels are.
 * The picture is hidden from screen readers, since the label says what there is to say.
 */
function Feature({ tint, picture, label, narrow }: FeatureProps) {
  // The circle stays 4 points wider than the picture at both sizes, so a rim of 2 points is left
  // all round: 56 around 52, or 64 around 60.
  const circle = narrow ? 56 : 64;
  const size = narrow ? 52 : 60;
  return (
    <View className="flex-1 items-center gap-1.5">
      <View
        aria-hidden
        className="items-center justify-center rounded-full"
        style={{ width: circle, height: circle, backgroundColor: tint }}
      >
        <Image fadeDuration={0} resizeMode="contain" source={picture} style={{ width: size, height: size }} />
      </View>
      <Text className="text-center text-[14px] leading-[17px] font-extrabold text-ink" {...letters}>
        {label}
      </Text>
    </View>
  );
}

/** A picture that fades in once it has loaded. */
function MascotImage({ style, ...picture }: ImageProps) {
  // Starts unseen. As a shared value it can change without rendering the component again.
  const opacity = useSharedValue(0);
  // Stands after the caller's style in the list below, so an opacity given there could not undo
  // the fade.
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // `fadeDuration` of 0 switches off Android's own fade, which would run on top of this one of 180
  // ms. A failed load sets the opacity to 1 at once, so the view does not stay transparent for
  // good. The caller's props are spread last: an `onLoad` or `onError` among them would replace
  // the handlers here, and the picture would then depend on the caller to appear.
  return (
    <Animated.Image
      fadeDuration={0}
      onError={() => opacity.set(1)}
      onLoad={() => opacity.set(withTiming(1, { duration: 180 }))}
      style={[style, fade]}
      {...picture}
    />
  );
}
