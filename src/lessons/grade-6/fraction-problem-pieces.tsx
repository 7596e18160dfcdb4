/** What the pages on fraction problems share: steps on a card, equations, and texts with fractions inside. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { InlineFraction } from '@/exercise-ui/question/exercise-header';
import { cutText } from '@/exercise-ui/text/cut-text';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '@/exercise-ui/text/fraction-notation';
import { promptFractionParts } from '@/exercise-ui/text/prompt-text';
import { spokenProps } from '@/exercise-ui/text/spoken-picture';
import { FittingText } from '@/platform/fitting-text';
import { keepSumsTogether } from '../page/lesson-text';

/** Of the line that asks what a page works out. */
export const questionLook = 'text-2xl font-bold text-ink';

const tones = {
  amber: { card: 'border-achievement-line bg-warning-soft', badge: 'bg-warning' },
  green: { card: 'border-success-line bg-success-soft', badge: 'bg-success' },
} as const;

type StepCardProps = { title: string; children: ReactNode; number?: number; tone?: keyof typeof tones };

export function StepCard({ number, title, tone = 'amber', children }: StepCardProps) {
  const { card, badge } = tones[tone];
  return (
    <View className={`gap-3 rounded-card border p-4 ${card}`}>
      <View className="flex-row items-center gap-3">
        {number === undefined ? null : (
          <View className={`size-8 items-center justify-center rounded-full ${badge}`}>
            <Text className="text-lg font-extrabold text-white">{number}</Text>
          </View>
        )}
        <Text className="shrink text-lg font-bold text-balance text-ink">{keepSumsTogether(title)}</Text>
      </View>
      {children}
    </View>
  );
}

/** One line. */
export function Equation({ text }: { text: string }) {
  return (
    <FittingText
      className="w-full text-center text-[28px] leading-[36px] font-extrabold text-brand"
      minimumFontScale={0.65}
      {...spokenTerms(text)}
    >
      <CodedTerms text={text} />
    </FittingText>
  );
}

/** For the text around coded terms. */
export function spokenTerms(text: string) {
  return spokenProps(text.replace(/[[\]{}]/g, ''));
}

/** A [3] has the colour of numerators, and a {4} that of denominators. It belongs inside another text. */
export function CodedTerms({ text }: { text: string }) {
  return drawEach(cutText(text, /\[(\d+)\]|\{(\d+)\}/g), ({ text: piece, match }) => {
    if (!match) return piece;
    const [, numerator, denominator] = match;
    return (
      <Text className="font-extrabold" style={{ color: numerator ? NUMERATOR_COLOR : DENOMINATOR_COLOR }}>
        {numerator ?? denominator}
      </Text>
    );
  });
}

type WithFractionsProps = {
  text: string;
  className?: string;
  /** Of the fractions. */
  fontSize?: number;
};

export function WithFractions({ text, className = '', fontSize = 21 }: WithFractionsProps) {
  const parts = promptFractionParts(keepSumsTogether(text));
  // The phone does not make room for a fraction by itself.
  const room = parts.some((part) => 'fraction' in part) ? { lineHeight: Math.round(fontSize * 2.4) } : null;
  return (
    <Text className={className} style={room} {...spokenProps(text)}>
      {parts.map((part) =>
        'fraction' in part ? <InlineFraction key={part.start} {...part.fraction} fontSize={fontSize} /> : part.text,
      )}
    </Text>
  );
}
