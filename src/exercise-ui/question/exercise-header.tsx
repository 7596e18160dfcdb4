/** The question itself, with its fractions stacked and, in story problems, its numbers coloured. */
import { Text, View } from 'react-native';
import { useReadFrom } from '@/platform/screen-reader';
import { DENOMINATOR_COLOR } from '../text/fraction-notation';
import { keepNumbersTogether, keepNumbersWithWords, promptFractionParts, promptNumberParts } from '../text/prompt-text';
import { spokenMath } from '../text/spoken-math';

type ExerciseHeaderProps = {
  prompt: string;
  highlightNumbers?: boolean;
  /** Smaller letters, where the answers need the room. */
  size?: TitleSize;
};

/** The title is large already, and a fraction has to fit its line. */
const LARGEST_LETTERS = 1.15;

export type TitleSize = 'regular' | 'compact' | 'small';

/** A fraction is taller than a line of words, and the phone does not make room for it by itself. */
const letters: Record<TitleSize, { words: string; withFractions: string; digits: number }> = {
  regular: { words: 'text-[28px] leading-[35px]', withFractions: 'text-[28px] leading-[50px]', digits: 21 },
  compact: { words: 'text-[23px] leading-[29px]', withFractions: 'text-[23px] leading-[44px]', digits: 17 },
  small: { words: 'text-[20px] leading-[25px]', withFractions: 'text-[20px] leading-[44px]', digits: 17 },
};

export function ExerciseHeader({ prompt, highlightNumbers = false, size = 'regular' }: ExerciseHeaderProps) {
  const parts = promptFractionParts(keepNumbersWithWords(keepNumbersTogether(prompt)));
  const { words, withFractions, digits } = letters[size];
  const look = parts.some((part) => 'fraction' in part) ? withFractions : words;
  return (
    <Text
      accessibilityLabel={spokenMath(prompt)}
      accessible
      className={`font-title text-balance text-ink ${look}`}
      maxFontSizeMultiplier={LARGEST_LETTERS}
      ref={useReadFrom<Text>()}
      role="heading"
      textBreakStrategy="balanced"
    >
      {parts.map((part) => {
        if ('fraction' in part) return <InlineFraction key={part.start} {...part.fraction} fontSize={digits} />;
        return highlightNumbers ? <ColoredNumbers key={part.start} text={part.text} /> : part.text;
      })}
    </Text>
  );
}

function ColoredNumbers({ text }: { text: string }) {
  return promptNumberParts(text).map((part) =>
    part.number ? (
      <Text className="text-brand" key={part.start}>
        {part.text}
      </Text>
    ) : (
      part.text
    ),
  );
}

type InlineFractionProps = { numerator: number; denominator: number; fontSize?: number };

/** A small stacked fraction inside a line of text. The line says it: on a phone, a view inside a text is not read with it. */
export function InlineFraction({ numerator, denominator, fontSize = 18 }: InlineFractionProps) {
  const digits = { fontSize, lineHeight: Math.round(fontSize * 1.1) };
  return (
    <View aria-hidden className="items-center px-1 native:translate-y-3 web:align-middle">
      <Text className="font-extrabold text-brand" maxFontSizeMultiplier={LARGEST_LETTERS} style={digits}>
        {numerator}
      </Text>
      <View className="h-[2px] w-full rounded-full bg-interactive" />
      <Text
        className="font-extrabold"
        maxFontSizeMultiplier={LARGEST_LETTERS}
        style={[digits, { color: DENOMINATOR_COLOR }]}
      >
        {denominator}
      </Text>
    </View>
  );
}
