/** The mathematical line of a fraction exercise; its answer box shows the learner's choice. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { FractionValue } from '@/exercises/core/numbers/values';
import type { FractionExpressionTerm, FractionMathPresentation } from '@/exercises/core/record/presentations';
import { drawEach, drawTimes } from '../text/draw-each';
import { DENOMINATOR_COLOR, FractionNotationView } from '../text/fraction-notation';
import { ChoiceBox, useLabelWithChoice } from '../text/gap-box';
import { MathDataCard } from '../text/math-data-card';
import { MixedNumberNotationView } from '../text/mixed-number-notation';
import { SpokenPicture } from '../text/spoken-picture';
import { fractionMathLabel } from './fraction-math-label';

type FractionMathProps = {
  presentation: FractionMathPresentation;
  /** The text of the chosen option. */
  selectedSign?: string | undefined;
};

/**
 * The drawing and the spoken label come from the same presentation and the same choice, so they
 * change together. A comparison is stretched because its cross products share the full width of
 * the card; the other kinds are centred.
 */
export function FractionMathPresentationView({ presentation, selectedSign }: FractionMathProps) {
  return (
    <MathDataCard
      align={presentation.kind === 'fraction-comparison' ? 'stretch' : 'center'}
      label={useLabelWithChoice((chosen) => fractionMathLabel(presentation, chosen), selectedSign)}
    >
      {drawnMath(presentation, selectedSign)}
    </MathDataCard>
  );
}

/**
 * A plain function rather than a component: it picks the row for each kind. `chosen` reaches just
 * the kinds with a box to fill, which are the missing number, the two missing numerators and the
 * comparison of fractions. A new kind needs a case here and another in `fractionMathLabel`.
 */
function drawnMath(math: FractionMathPresentation, chosen: string | undefined): ReactNode {
  switch (math.kind) {
    case 'fraction':
      return <FractionNotationView fraction={math.fraction} />;
    case 'mixed-number':
      return <MixedNumberNotationView value={math.value} />;
    case 'fraction-expression':
      return (
        <MathRow>
          <TermView term={math.left} />
          <Sign>{math.operator}</Sign>
          <TermView term={math.right} />
          <Sign>=</Sign>
          <QuestionMark />
        </MathRow>
      );
    case 'fraction-pair':
      return (
        <MathRow gap={17.5}>
          <FractionNotationView fraction={math.left} />
          <Sign>y</Sign>
          <FractionNotationView fraction={math.right} />
        </MathRow>
      );
    // The separator is drawn before each fraction except the first, so three fractions get two
    // semicolons and none trails at the end.
    case 'fraction-list':
      return (
        <MathRow>
          {drawEach(math.fractions, (fraction, index) => (
            <>
              {index > 0 ? <Sign>;</Sign> : null}
              <FractionNotationView fraction={fraction} />
            </>
          ))}
        </MathRow>
      );
    case 'fraction-of-number':
      return (
        <MathRow>
          <FractionNotationView fraction={math.fraction} />
          <Sign>de</Sign>
          <TermView term={math.number} />
        </MathRow>
      );
    // The box has a minimum width, not a fixed one, so a longer choice can widen it and the row
    // may wrap.
    case 'fraction-of-missing':
      return (
        <MathRow>
          <FractionNotationView fraction={math.fraction} />
          <Sign>de</Sign>
          <ChoiceBox chosen={chosen} className="h-[42px] min-w-[49px] px-2" textClassName="text-3xl" />
          <Sign>=</Sign>
          <TermView term={math.part} />
        </MathRow>
      );
    case 'missing-numerator-equality':
      return (
        <MathRow>
          <FractionNotationView fraction={math.left} />
          <Sign>=</Sign>
          <MissingNumeratorFraction denominator={math.denominator} value={chosen} />
        </MathRow>
      );
    // The second fraction has no denominator of its own and takes that of `left`: with 1/5 and a
    // total of 3/5 the row reads 1/5 + ▢/5 = 3/5.
    case 'missing-numerator-sum':
      return (
        <MathRow>
          <FractionNotationView fraction={math.left} />
          <Sign>+</Sign>
          <MissingNumeratorFraction denominator={math.left.denominator} value={chosen} />
          <Sign>=</Sign>
          <FractionNotationView fraction={math.total} />
        </MathRow>
      );
    case 'number-comparison':
      return (
        <MathRow gap={21}>
          <Text allowFontScaling={false} className="text-5xl font-extrabold text-brand">
            {math.left}
          </Text>
          <QuestionMark />
          <Text allowFontScaling={false} className="text-5xl font-extrabold text-brand">
            {math.right}
          </Text>
        </MathRow>
      );
    // The fields of the presentation are spread as props, so what this kind carries, such as
    // `crossProducts`, reaches `Comparison` without being listed here.
    case 'fraction-comparison':
      return <Comparison chosen={chosen} {...math} />;
    case 'fraction-operation':
      return <Operation {...math} />;
    // The row ends at the equals sign, while the spoken label adds in words that a fraction is to
    // be completed.
    case 'fraction-transformation':
      return (
        <MathRow>
          <FractionNotationView fraction={math.source} />
          <Sign>=</Sign>
        </MathRow>
      );
    // Each kind has returned by now, so `math` has the type never; a kind without a case makes
    // this line fail the type check.
    default:
      return math satisfies never;
  }
}

/**
 * `gap` also separates the lines when a long row wraps on a narrow page, not just the items side
 * by side.
 */
function MathRow({ gap = 10.5, children }: { gap?: number; children: ReactNode }) {
  return (
    <View className="flex-row flex-wrap items-center justify-center" style={{ gap }}>
      {children}
    </View>
  );
}

/**
 * The size ignores the font setting of the phone, as that of the other numerals here does, so the
 * signs keep their proportion to the fractions beside them.
 */
function Sign({ children }: { children: string }) {
  return (
    <Text allowFontScaling={false} className="text-3xl font-extrabold text-ink">
      {children}
    </Text>
  );
}

function QuestionMark() {
  return (
    <Text allowFontScaling={false} className="text-4xl font-extrabold text-muted">
      ?
    </Text>
  );
}

function TermView({ term }: { term: FractionExpressionTerm }) {
  // The number is sorted out before `in` is used, which throws on a primitive. `termLabel` sorts
  // terms in the same order.
  if (typeof term === 'number')
    return (
      <Text allowFontScaling={false} className="text-4xl font-extrabold text-ink">
        {term}
      </Text>
    );
  return 'whole' in term ? <MixedNumberNotationView value={term} /> : <FractionNotationView fraction={term} />;
}

/** A fraction whose numerator is still to be found. */
export function MissingNumeratorFraction({ denominator, value }: { denominator: number; value?: string | undefined }) {
  // The box stands where the numerator would be, above a bar of fixed width. With no choice yet,
  // `ChoiceBox` receives undefined. The minimum widths keep the column steady while short choices
  // come and go.
  return (
    <View className="min-w-[49px] items-center gap-1">
      <ChoiceBox chosen={value} className="h-[35px] min-w-[38.5px] px-1" textClassName="text-2xl leading-[28px]" />
      <View className="rounded-full bg-interactive" style={{ height: 3, width: 42 }} />
      <Text
        allowFontScaling={false}
        className="text-[28px] leading-[28px] font-extrabold"
        style={{ color: DENOMINATOR_COLOR }}
      >
        {denominator}
      </Text>
    </View>
  );
}

// Comparisons

type MathOf<Kind extends FractionMathPresentation['kind']> = Extract<FractionMathPresentation, { kind: Kind }>;

/**
 * The sign box always stands between the two fractions; the row of cross products appears only
 * when the presentation brings them.
 */
function Comparison({
  left,
  right,
  crossProducts,
  chosen,
}: MathOf<'fraction-comparison'> & { chosen: string | undefined }) {
  // Each side multiplies its own numerator by the other side's denominator. For 2/3 and 3/4 the
  // left cell shows 2 · 4 = 8 and the right one 3 · 3 = 9, so the larger product stands on the
  // side of the larger fraction. The products are taken from the presentation and not worked out
  // here, so they have to agree with the terms.
  return (
    <View className="gap-4">
      <MathRow gap={21}>
        <FractionNotationView fraction={left} />
        <ChoiceBox chosen={chosen} className="size-[42px] shrink-0" textClassName="text-2xl" />
        <FractionNotationView fraction={right} />
      </MathRow>
      {crossProducts ? (
        <View className="flex-row gap-3">
          <CrossProduct label="IZQUIERDA" product={crossProducts.left} terms={[left.numerator, right.denominator]} />
          <CrossProduct label="DERECHA" product={crossProducts.right} terms={[right.numerator, left.denominator]} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * `product` is shown as given; nothing here checks it against `terms`.
 */
type CrossProductProps = { label: string; terms: readonly [number, number]; product: number };

function CrossProduct({ label, terms, product }: CrossProductProps) {
  // Both cells grow equally, so they stay the same width even when one product has more digits.
  return (
    <View className="flex-1 items-center rounded-[10.5px] bg-white p-2">
      <Text allowFontScaling={false} className="text-xs font-bold tracking-wider text-muted">
        {label}
      </Text>
      <Text
        allowFontScaling={false}
        className="text-lg font-extrabold text-ink"
      >{`${terms.join(' · ')} = ${product}`}</Text>
    </View>
  );
}

// Operations

function Operation({ left, operation, right, showBars = false }: MathOf<'fraction-operation'>) {
  // Whatever is not an addition gets the minus sign, a character of its own and wider than a
  // hyphen. The same sign stands between the bars.
  const sign = operation === 'add' ? '+' : '−';
  // Bars need two conditions: the presentation asks for them, and the denominators are equal. Both
  // bars have the same width, so only equal denominators give cells of equal size that can be
  // added or taken away by eye. For 1/4 and 2/3 no bars appear even when asked for.
  return (
    <View className="items-center gap-4">
      <MathRow>
        <FractionNotationView fraction={left} />
        <Sign>{sign}</Sign>
        <FractionNotationView fraction={right} />
        <Sign>=</Sign>
        <QuestionMark />
      </MathRow>
      {showBars && left.denominator === right.denominator ? (
        <MathRow>
          <FractionBar fraction={left} />
          <Text allowFontScaling={false} className="text-2xl font-extrabold text-ink">
            {sign}
          </Text>
          <FractionBar fraction={right} />
        </MathRow>
      ) : null}
    </View>
  );
}

/**
 * Cells are counted from 0 and filled while below the numerator: 3/5 fills cells 0, 1 and 2 and
 * leaves 3 and 4 white. A numerator equal to the denominator or above it fills the whole bar. The
 * first cell has no left border, since the frame already draws that edge.
 */
function FractionBar({ fraction: { numerator, denominator } }: { fraction: FractionValue }) {
  return (
    <SpokenPicture
      className="h-[35px] w-[98px] flex-row overflow-hidden rounded-[7px] border-2 border-brand"
      label={`${numerator} de ${denominator} partes coloreadas`}
    >
      {drawTimes(denominator, (cell) => (
        <View
          className={`flex-1 border-brand ${cell > 0 ? 'border-l' : ''} ${cell < numerator ? 'bg-brand' : 'bg-white'}`}
        />
      ))}
    </SpokenPicture>
  );
}
