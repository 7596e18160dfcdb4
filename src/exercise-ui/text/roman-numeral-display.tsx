/** A Roman numeral in large type; its missing symbols are boxes that show the learner's choice. */
import { use } from 'react';
import { Text, View } from 'react-native';
import { drawEach } from './draw-each';
import { MistakeContext, useLabelWithChoice } from './gap-box';
import { MathDataCard } from './math-data-card';
import { usePageWidth } from './page-width';
import { GAP_BOX_EM, numeralCharacters, romanNumeralLabel, romanNumeralSize } from './roman-numerals';

/**
 * `selectedFragment` holds one character for each "?" of the numeral, filled from the left. A gap
 * that it does not reach keeps its "?", and `undefined` means that nothing is chosen yet.
 */
type RomanNumeralDisplayProps = { numeral: string; selectedFragment?: string | undefined };

export function RomanNumeralDisplay({ numeral, selectedFragment }: RomanNumeralDisplayProps) {
  const fontSize = romanNumeralSize(numeral, usePageWidth());
  // At a font size of 40 the box is 48 wide. `romanNumeralSize` counts the same `GAP_BOX_EM` for
  // each "?", so the constant has to serve both. The minimum of 22 takes over once the font size
  // falls below about 18.
  const side = Math.max(22, fontSize * GAP_BOX_EM);
  // A gap with no choice in it keeps the brand colours, even while the context reports a mistake.
  const isMistake = use(MistakeContext) && selectedFragment !== undefined;
  const look = isMistake
    ? { box: 'border-danger-line bg-danger-soft', symbol: 'text-danger' }
    : { box: 'border-brand bg-white', symbol: 'text-brand' };
  // The label is passed as a function of the fragment, so it can be built with a choice or without
  // one: "X?V" with "I" gives "Número romano incompleto X, I, V".
  const label = useLabelWithChoice((fragment) => romanNumeralLabel(numeral, fragment), selectedFragment);
  return (
    <MathDataCard label={label}>
      <View className="flex-row items-center justify-center">
        {drawEach(numeralCharacters(numeral, selectedFragment), ({ text, gap }) =>
          gap ? (
            <View
              className={`items-center justify-center rounded-[9px] border-2 ${look.box}`}
              style={{ width: side, height: side }}
            >
              <Text
                allowFontScaling={false}
                className={`font-extrabold ${look.symbol}`}
                style={{ fontSize: Math.min(36, fontSize * 0.82), lineHeight: side }}
              >
                {text}
              </Text>
            </View>
          ) : (
            <Text
              allowFontScaling={false}
              className="font-extrabold text-ink"
              style={{ fontSize, lineHeight: fontSize * 1.25 }}
            >
              {text === ' ' ? '\u00a0' : text}
            </Text>
          ),
        )}
      </View>
    </MathDataCard>
  );
}
