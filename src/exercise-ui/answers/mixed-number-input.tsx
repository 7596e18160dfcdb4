/** A mixed number to be written with number tiles, where asked for after the fraction that it is to equal. */
import { Text, View } from 'react-native';
import { DENOMINATOR_COLOR, FractionNotationView, NUMERATOR_COLOR } from '../text/fraction-notation';
import { unbroken } from '../text/prompt-text';
import type { AnswerInputProps, DraggingProps } from './answer-input';
import { spokenTerms, TileHint } from './fraction-input';
import { DraggableNumberBank } from './number-bank';
import { NumberSlot, SlotBar } from './number-slot';
import { useSlots } from './use-slots';

/**
 * Passed to useSlots as the order of the boxes, and the source of the Part type, which makes the
 * compiler ask for a look for each part.
 */
const parts = ['whole', 'numerator', 'denominator'] as const;
type Part = (typeof parts)[number];

/**
 * Shared by the three boxes and the bar, so that the bar is exactly as wide as the numerator and
 * denominator it separates.
 */
const WIDTH = 70;
const small = { width: WIDTH, height: 49, fontSize: 26.25 };
/**
 * Each entry is spread whole into its NumberSlot, so the keys must be that component's prop names.
 * The box for the wholes is 70 high against 49, with larger digits, as it stands beside the other
 * two stacked.
 */
const looks: Record<Part, { label: string; color: string; size: typeof small }> = {
  whole: { label: 'Todos completos', color: '#17324D', size: { width: WIDTH, height: 70, fontSize: 31.5 } },
  numerator: { label: 'Numerador', color: NUMERATOR_COLOR, size: small },
  denominator: { label: 'Denominador', color: DENOMINATOR_COLOR, size: small },
};
/**
 * Takes the two fraction terms from the fraction input, so that both inputs name these boxes
 * alike.
 */
const spokenParts = { whole: 'los todos completos', ...spokenTerms } as const;

/** A line ends between its three parts, never inside one. */
const CAPTION = ['Todos completos', 'parte que sobra', 'tamaño de las partes'].map(unbroken).join('\u00a0· ');

/**
 * Works like the fraction input with a third box: useSlots links boxes and bank, and the answer
 * lives in the parent. The box sizes do not depend on the page height here.
 */
export function MixedNumberInput({
  exercise: { numberBank = [], support, sourceFraction },
  value,
  disabled,
  answerState,
  onChange,
  onDraggingChange,
}: AnswerInputProps<'mixed-number-input'> & DraggingProps) {
  // An absent value stays undefined; a present one is reduced to its three numbers, without the
  // response's type.
  const { dropArea, slotProps, bankProps } = useSlots({
    order: parts,
    names: spokenParts,
    answer: value && { whole: value.whole, numerator: value.numerator, denominator: value.denominator },
    disabled,
    // The type is added again here, since useSlots deals with the named parts alone.
    onAnswer: (number) => onChange({ type: 'mixed-number-input', ...number }),
  });

  // The look is spread after the slot props, so its label, colour and size would win over props of
  // the same name.
  const slot = (part: Part) => (
    <NumberSlot {...slotProps(part)} {...looks[part]} answerState={answerState} emphasis="raised" />
  );
  // The card and the equals sign appear only with a source fraction, and the caption only with
  // high support. dropArea surrounds all three boxes, the bar included, and must not be collapsed,
  // or Android could remove the native view behind the ref.
  return (
    <View className="items-center" style={{ gap: 17.5 }}>
      <View
        className={`flex-row items-center ${sourceFraction ? 'rounded-card bg-brand-soft px-5 py-3.5' : ''}`}
        style={{ gap: 14 }}
      >
        {sourceFraction ? (
          <>
            <FractionNotationView fraction={sourceFraction} />
            <Text className="text-4xl font-extrabold text-ink">=</Text>
          </>
        ) : null}
        <View className="flex-row items-center" collapsable={false} ref={dropArea} style={{ gap: 7 }}>
          {slot('whole')}
          <View className="items-center" style={{ gap: 3.5 }}>
            {slot('numerator')}
            <SlotBar width={WIDTH} />
            {slot('denominator')}
          </View>
        </View>
      </View>
      {support === 'high' ? (
        <Text className="text-center text-base font-semibold text-balance text-secondary">{CAPTION}</Text>
      ) : null}
      <DraggableNumberBank
        {...bankProps}
        dropLayout="mixed-number"
        numberBank={numberBank}
        onDraggingChange={onDraggingChange}
      />
      {disabled ? null : <TileHint />}
    </View>
  );
}
