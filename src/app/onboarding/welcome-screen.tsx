/** The first page that a new learner sees: who Pimu is, and what the app gives. */

import crownPicture from '@assets/welcome/crown.webp';
import offlinePicture from '@assets/welcome/offline.webp';
import pathPicture from '@assets/welcome/path.webp';
import welcomePicture from '@assets/welcome.webp';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import { Fragment, useLayoutEffect, useRef, useState } from 'react';
import { Image, type ImageProps, Pressable, ScrollView, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePageSize } from '@/platform/page-size';
import { onboardingTitleStyle } from '../ui/onboarding-fonts';
import { OnboardingFooterButton } from '../ui/onboarding-footer-button';
import { openPrivacyPage } from './privacy-page';

const sky = ['#0F4A9C', '#1F74D6', '#6FC8F2'] as const;
const skyStops = [0, 0.58, 1] as const;

const features = [
  { tint: '#E6F1FF', picture: pathPicture, label: 'Un camino\nde retos' },
  { tint: '#FFF3CF', picture: crownPicture, label: 'Gana\ncoronas' },
  { tint: '#E3F8EE', picture: offlinePicture, label: 'Sin\ninternet' },
] as const;

/** Scattered round the mascot, in percent of the hero part. */
const symbols = [
  { sign: '+', left: '8%', top: '38%', size: 40 },
  { sign: '÷', left: '27%', top: '33%', size: 34 },
  { sign: '×', left: '5%', top: '60%', size: 34 },
  { sign: '=', left: '88%', top: '67%', size: 34 },
  { sign: '½', left: '6%', top: '86%', size: 28 },
  { sign: '★', left: '80%', top: '82%', size: 28 },
] as const;

export function WelcomeScreen({ onContinue }: { onContinue: () => void }) {
  const { width, height, fontScale } = usePageSize();
  const insets = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);

  const scrolls = contentHeight > visibleHeight + 1;
  const short = height < 720;
  const narrow = width < 380;
  const brandSize = Math.min(68, Math.max(48, 0.165 * width));
  const mascotSize = Math.max(290, Math.min(460, 1.1 * width, height * (short ? 0.43 : 0.4)));
  const roomy = height >= 800;
  const least = short ? 450 : Math.max(480, height - 380);
  // The foot of the page shows the sheet's title whole or not at all: the tips of its letters alone look broken.
  const untilTitle = visibleHeight - SHEET_TOP;
  const heroHeight = untilTitle > least && untilTitle < least + TITLE_HEIGHT * fontScale ? untilTitle : least;

  // Before the page is seen.
  useLayoutEffect(() => setVisibleHeight(scroll.current?.getNativeScrollRef()?.clientHeight ?? 0), []);

  return (
    <LinearGradient colors={sky} locations={skyStops} role="main" style={fill}>
      <StatusBar style="light" />
      <ScrollView
        bounces={false}
        className="flex-1"
        contentContainerClassName="grow"
        onContentSizeChange={(_, contentSize) => setContentHeight(contentSize)}
        onLayout={({ nativeEvent }) => setVisibleHeight(nativeEvent.layout.height)}
        overScrollMode="never"
        ref={scroll}
        scrollEnabled={scrolls}
        showsVerticalScrollIndicator={false}
        style={{ marginTop: insets.top, marginLeft: insets.left, marginRight: insets.right }}
      >
        <View className="z-10 items-center pt-4" style={{ minHeight: heroHeight }}>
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
          <Text className={`text-white ${short ? 'text-2xl' : 'text-3xl'}`} style={onboardingTitleStyle}>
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
          <Text className={`font-semibold text-white/90 ${short ? 'text-base' : 'text-lg'}`}>
            Matemáticas de 2.º a 6.º grado
          </Text>
          <View className="grow" />
          {/* It reaches over the sheet, on whose edge the boots stand; the picture is empty below them. */}
          <MascotImage
            accessibilityLabel="Pimu piensa en una gran idea"
            resizeMode="contain"
            source={welcomePicture}
            style={{ width: mascotSize, height: mascotSize, marginBottom: -18 - mascotSize / 30 }}
          />
        </View>
        <View
          className={`grow items-center justify-evenly rounded-t-[36px] bg-paper px-5 ${roomy ? 'gap-3 pt-8' : 'gap-1.5 pt-6'}`}
        >
          <Text
            className={`text-center text-ink ${roomy ? 'text-2xl' : 'text-xl'}`}
            role="heading"
            style={onboardingTitleStyle}
          >
            Aprende con Pimu
          </Text>
          <View className="w-full max-w-sm flex-row">
            {features.map((feature, position) => (
              <Fragment key={feature.label}>
                {position > 0 && <View className="my-2 w-px bg-line" />}
                <Feature {...feature} narrow={narrow} />
              </Fragment>
            ))}
          </View>
        </View>
      </ScrollView>
      {/* The foot of the sheet stays in sight where the rest has to scroll: it holds the one thing to do. */}
      <View
        className={`items-center border-t bg-paper px-5 ${scrolls ? 'border-line' : 'border-paper'} ${roomy ? 'gap-3 pt-5' : 'gap-1 pt-2'}`}
        style={{ paddingBottom: insets.bottom + 18, marginLeft: insets.left, marginRight: insets.right }}
      >
        <OnboardingFooterButton label="¡Vamos!" onPress={onContinue} />
        <Pressable
          accessibilityLabel="Leer la política de privacidad de VamoPimu"
          hitSlop={15}
          onPress={openPrivacyPage}
          role="link"
        >
          <Text className="text-sm font-semibold text-secondary underline">Política de privacidad</Text>
        </Pressable>
      </View>
    </LinearGradient>
  );
}

const fill = { flex: 1 } as const;
/** Over the title of the sheet on a phone that has to scroll. */
const SHEET_TOP = 21;
const TITLE_HEIGHT = 24.5;

type FeatureProps = (typeof features)[number] & { narrow: boolean };

function Feature({ tint, picture, label, narrow }: FeatureProps) {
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
      <Text className="text-center text-[14px] leading-[17px] font-extrabold text-ink">{label}</Text>
    </View>
  );
}

/** A picture that fades in once it has loaded. */
function MascotImage({ style, ...picture }: ImageProps) {
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={fade}>
      <Image
        fadeDuration={0}
        onError={() => opacity.set(1)}
        onLoad={() => opacity.set(withTiming(1, { duration: 180 }))}
        style={style}
        {...picture}
      />
    </Animated.View>
  );
}
