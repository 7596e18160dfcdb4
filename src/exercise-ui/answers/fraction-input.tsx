/** A fraction to be written with number tiles: alone, after what it is to equal, or as the result of an operation. */
import { Text, View } from 'react-native';
import { displayDecimal } from '@/exercises/core/numbers/exact-decimal';
import type { ExactDecimal, FractionValue } from '@/exercises/core/numbers/values';
import type { FractionMathPresentation } from '@/exercises/core/record/presentations';
import { DENOMINATOR_COLOR, FractionNotationView, NUMERATOR_COLOR } from '../text/fraction-notation';
import { useLowPage } from '../text/page-width';
import { SpokenText } from '../text/spoken-picture';
import type { AnswerInputProps, DraggingProps } from './answer-input';
import { DraggableNumberBank } from './number-bank';
import { NumberSlot, SlotBar } from './number-slot';
import { useSlots } from './use-slots';

/**
 * The two optional sources are each drawn before the boxes and followed by an equals sign; with
 * neither, and no operation, the boxes stand alone.
 */
type FractionInputProps = AnswerInputProps<'fraction-input'> &
  DraggingProps & {
    /** A fraction that the answer is to equal. */
    transformationSource?: FractionValue | undefined;
    /** A decimal that the answer is to equal. */
    decimalSource?: ExactDecimal | undefined;
    /**
     * Extract narrows the presentation to the operation kind, so its two fractions and its
     * operation can be read below without testing the kind again.
     */
    inlineOperation?: Extract<FractionMathPresentation, { kind: 'fraction-operation' }> | undefined;
  };

/**
 * Top to bottom as on screen. The same two names key the labels, the colours and the answer, so a
 * new term would need an entry in each of them.
 */
const terms = ['numerator', 'denominator'] as const;
const termLabels = { numerator: 'Numerador', denominator: 'Denominador' } as const;
/**
 * Carries the article because it is put inside a Spanish sentence; the mixed number input spreads
 * it into its own names.
 */
export const spokenTerms = { numerator: 'el numerador', denominator: 'el denominador' } as const;
const termColors = { numerator: NUMERATOR_COLOR, denominator: DENOMINATOR_COLOR } as const;

const regularSlot = { width: 84, height: 56, fontSize: 26.25 };
/**
 * Each box is 8 lower than the regular one, which saves 16 over the pair while the digits keep
 * their size.
 */
const lowSlot = { width: 84, height: 48, fontSize: 26.25 };
const compactSlot = { width: 56, height: 42, fontSize: 21 };

/**
 * Keeps no answer of its own: useSlots turns the current value into props for the boxes and the
 * bank, and a new answer leaves through onChange.
 */
export function FractionInput({
  exercise: { numberBank = [], support, hints },
  value,
  disabled,
  answerState,
  onChange,
  onDraggingChange,
  transformationSource,
  decimalSource,
  inlineOperation,
}: FractionInputProps) {
  // Before the first answer, value is undefined and passes through as such. Otherwise just the two
  // terms are handed over, without the response's type.
  const { dropArea, slotProps, bankProps } = useSlots({
    order: terms,
    names: spokenTerms,
    answer: value && { numerator: value.numerator, denominator: value.denominator },
    disabled,
    // Puts back the type that was left out above, so that the caller gets a complete response.
    onAnswer: (fraction) => onChange({ type: 'fraction-input', ...fraction }),
  });

  const low = useLowPage();
  // An operation is tested first, so its boxes stay 56 by 42 on a low page too: two fractions and
  // two signs share the row with them.
  const size = inlineOperation ? compactSlot : low ? lowSlot : regularSlot;
  // Called as a function and not used as a component: a component defined here would be a new type
  // at each render, and React would mount the boxes afresh.
  const slot = (term: (typeof terms)[number]) => (
    <NumberSlot
      {...slotProps(term)}
      answerState={answerState}
      color={termColors[term]}
      emphasis="flat"
      label={termLabels[term]}
      size={size}
    />
  );
  // Gives the row its card and its equals sign. An operation doesn't count, since its branch below
  // draws its own sign.
  const hasSource = transformationSource !== undefined || decimalSource !== undefined;
  // Six tiles under an operation make two rows of three. In the other cases columns stays
  // undefined and the bank works out its own row width.
  const inThrees = decimalSource !== undefined || (inlineOperation !== undefined && numberBank.length === 6);
  // Here the low page is tested before the operation, so it gets the narrowest gap, 10.5, in
  // either case. The view that holds dropArea sets collapsable to false because Android may
  // otherwise flatten a view that only does layout, leaving the ref without a native view.
  return (
    <View className="items-center" style={{ gap: low ? 10.5 : inlineOperation ? 14 : 17.5 }}>
      <View
        className={`flex-row items-center justify-center ${hasSource ? 'rounded-card bg-brand-soft px-5 py-3.5' : ''}`}
        style={{ gap: inlineOperation ? 7 : 10.5 }}
      >
        {inlineOperation ? (
          <>
            <FractionNotationView fraction={inlineOperation.left} size="inline" />
            <SpokenText className="text-2xl font-extrabold text-ink">
              {inlineOperation.operation === 'add' ? '+' : '−'}
            </SpokenText>
            <FractionNotationView fraction={inlineOperation.right} size="inline" />
            <Text className="text-2xl font-extrabold text-ink">=</Text>
          </>
        ) : null}
        {decimalSource ? (
          <Text className="text-3xl font-extrabold text-ink">{displayDecimal(decimalSource)}</Text>
        ) : null}
        {transformationSource ? <FractionNotationView fraction={transformationSource} /> : null}
        {hasSource ? <Text className="text-3xl font-extrabold text-ink">=</Text> : null}
        <View className="items-center" collapsable={false} ref={dropArea} style={{ gap: 3.5 }}>
          {slot('numerator')}
          <SlotBar width={size.width} />
          {slot('denominator')}
        </View>
      </View>
      {hints && support !== 'low' ? (
        <View>
          <Text className="text-center text-base font-bold" style={{ color: NUMERATOR_COLOR }}>
            {hints.numerator}
          </Text>
          <Text className="text-center text-base font-bold" style={{ color: DENOMINATOR_COLOR }}>
            {hints.denominator}
          </Text>
        </View>
      ) : null}
      <DraggableNumberBank
        {...bankProps}
        columns={inThrees ? 3 : undefined}
        dropLayout="fraction"
        numberBank={numberBank}
        onDraggingChange={onDraggingChange}
      />
      {disabled ? null : <TileHint />}
    </View>
  );
}

/**
 * Shared with the mixed number input; both leave it out once the input is disabled and tiles can
 * no longer be placed.
 */
export function TileHint() {
  return (
    <Text className="text-center text-sm font-semibold text-muted">Toca una ficha o arrástrala hasta una casilla.</Text>
  );
}
