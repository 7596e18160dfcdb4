/**
 * Mathematical text as it is written by hand: large lines, raised exponents and roots with a bar over the radicand. It is
 * as large as the page allows; the letter size of the phone would only tear the drawn parts from the written ones.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Svg, { Polyline } from 'react-native-svg';
import { FittingText } from '@/platform/fitting-text';
import { drawEach } from './draw-each';
import { INK } from './drawing-colors';
import { type RootIndex, radicalMeasures, splitRadicals } from './drawn-math';
import { heroTextStyle, mathHeroFontSize } from './math-text-sizing';
import { usePageWidth } from './page-width';
import { unbroken } from './prompt-text';
import { SpokenPicture, spokenProps } from './spoken-picture';

/** The hero size of a text on the current page. */
export function useMathHeroFontSize(text: string, reservedWidth = 0): number {
  return mathHeroFontSize(text, usePageWidth(), reservedWidth);
}

type MathHeroTextProps = {
  /** Decides the size, also where `children` are drawn. */
  text: string;
  /** Styled runs of the same text. */
  children?: ReactNode;
  tone?: 'ink' | 'brand' | undefined;
  accessibilityLabel?: string | undefined;
};

export function MathHeroText({ text, children, tone = 'ink', accessibilityLabel = text }: MathHeroTextProps) {
  const size = useMathHeroFontSize(text);
  return (
    <FittingText
      className={`w-full text-center font-extrabold ${tone === 'brand' ? 'text-brand' : 'text-ink'}`}
      maxFontSizeMultiplier={1.3}
      minimumFontScale={0.75}
      style={heroTextStyle(size)}
      {...spokenProps(text, accessibilityLabel)}
    >
      {children ?? text}
    </FittingText>
  );
}

type RadicalProps = {
  /** 2 for a square root, 3 for a cube root. */
  index: RootIndex;
  radicand: string;
  fontSize: number;
  color?: string | undefined;
  indexColor?: string | undefined;
  radicandColor?: string | undefined;
};

export function Radical({
  index,
  radicand,
  fontSize,
  color = INK,
  indexColor = color,
  radicandColor = color,
}: RadicalProps) {
  const measures = radicalMeasures(fontSize, index);
  const { height, stroke, signWidth, indexSize } = measures;
  return (
    <View style={{ flexDirection: 'row', height, paddingLeft: measures.leftPadding }}>
      <Svg height={height} width={signWidth}>
        <Polyline
          fill="none"
          points={measures.signPoints.map((point) => point.join(',')).join(' ')}
          stroke={color}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={stroke}
        />
      </Svg>
      {index === 3 ? (
        <Text
          allowFontScaling={false}
          className="font-extrabold"
          style={{
            position: 'absolute',
            left: 0,
            top: measures.indexTop,
            fontSize: indexSize,
            lineHeight: measures.indexLineHeight,
            color: indexColor,
          }}
        >
          3
        </Text>
      ) : null}
      <View style={{ height, borderTopWidth: stroke, borderColor: color, paddingHorizontal: measures.radicandPadding }}>
        <Text
          allowFontScaling={false}
          className="font-extrabold"
          style={[lineStyle(fontSize, radicandColor), { marginTop: -stroke }]}
        >
          {unbroken(radicand)}
        </Text>
      </View>
    </View>
  );
}

type RadicalLineProps = { text: string; fontSize: number; color?: string | undefined };

/** A text with its roots and exponents drawn, on one line. */
export function RadicalLine({ text, fontSize, color = INK }: RadicalLineProps) {
  return (
    <SpokenPicture style={{ flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center' }} label={text}>
      {drawEach(splitRadicals(text), (piece) => {
        switch (piece.type) {
          case 'text':
            return (
              <Text allowFontScaling={false} className="font-extrabold" style={lineStyle(fontSize, color)}>
                {unbroken(piece.text)}
              </Text>
            );
          case 'sup':
            return (
              <Text allowFontScaling={false} className="font-extrabold" style={[raisedStyle(fontSize), { color }]}>
                {piece.digits}
              </Text>
            );
          case 'root':
            return <Radical color={color} fontSize={fontSize} index={piece.index} radicand={piece.radicand} />;
          default:
            return piece satisfies never;
        }
      })}
    </SpokenPicture>
  );
}

/** The same at the size of the one large line under a question. */
export function RadicalHero({ text }: { text: string }) {
  return <RadicalLine fontSize={useMathHeroFontSize(text)} text={text} />;
}

function lineStyle(fontSize: number, color: string) {
  return {
    fontSize,
    lineHeight: Math.round(fontSize * 1.25),
    fontVariant: ['tabular-nums'] as 'tabular-nums'[],
    color,
  } as const;
}

function raisedStyle(fontSize: number) {
  return {
    fontSize: Math.round(fontSize * 0.58),
    lineHeight: Math.round(fontSize * 0.7),
    marginLeft: 1,
  } as const;
}
