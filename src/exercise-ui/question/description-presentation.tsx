/** Draws the data text of a question in the form that its display names. */
import { Text } from 'react-native';
import { ShapeSequence } from '../drawings/pattern-shape';
import { ColumnOperation } from '../text/column-operation';
import { hasDrawnMath } from '../text/drawn-math';
import { MathDataCard } from '../text/math-data-card';
import { MathHeroText, RadicalHero } from '../text/math-text';
import { MissingValueLayout } from '../text/missing-value-layout';
import {
  LargeCompositionLine,
  NumberComparisonLine,
  NumberSequenceLine,
  PowerOfTenLine,
  VariableExpressionLine,
} from '../text/prompt-lines';
import { keepNumbersTogether, keepNumbersWithWords } from '../text/prompt-text';
import { QuantityComposition, QuantityPresentation } from '../text/quantity-presentation';
import { RomanNumeralDisplay } from '../text/roman-numeral-display';
import { spokenProps } from '../text/spoken-picture';
import type { DescriptionDisplay } from './description-display';

/**
 * The two differ once the solution is revealed after a wrong choice: chosen still holds the
 * learner's option, while shown switches to the right one. Each drawing below takes the one that
 * suits it.
 */
export type ShownAnswers = {
  /** The text of the option that the learner chose. */
  chosen: string | undefined;
  /** The same until the solution is revealed, then the right option's text. */
  shown: string | undefined;
};

type DescriptionPresentationProps = { display: DescriptionDisplay; answers: ShownAnswers };

/**
 * Switching on the type narrows the display, so fields such as operands or longestValue can be
 * read only in their own case. A new display type without a case here fails the type check at the
 * default branch.
 */
export function DescriptionPresentation({ display, answers: { chosen, shown } }: DescriptionPresentationProps) {
  const { text } = display;
  switch (display.type) {
    case 'variable-expression':
      return (
        <MathDataCard>
          <VariableExpressionLine expression={text} />
        </MathDataCard>
      );
    // The gap takes the shown answer, so revealing the solution puts the right shape into the
    // sequence.
    case 'shape-sequence':
      return (
        <MathDataCard>
          <ShapeSequence sequence={text} value={shown} />
        </MathDataCard>
      );
    case 'math':
      return (
        <MathDataCard>{hasDrawnMath(text) ? <RadicalHero text={text} /> : <MathHeroText text={text} />}</MathDataCard>
      );
    // The longest option text goes along with the current value, so the layout knows the widest
    // candidate by character count even while nothing is chosen.
    case 'missing-value':
      return (
        <MathDataCard>
          <MissingValueLayout expression={text} longestValue={display.longestValue} value={shown} />
        </MathDataCard>
      );
    // Draws from the operands and operator that were parsed when the display was chosen; the text
    // itself is not read again.
    case 'column-operation':
      return (
        <MathDataCard>
          <ColumnOperation answer={shown} fontSize={36} operands={display.operands} operator={display.operator} />
        </MathDataCard>
      );
    case 'quantity':
      return (
        <MathDataCard>
          <QuantityPresentation text={text} />
        </MathDataCard>
      );
    case 'quantity-composition':
      return <QuantityComposition text={text} />;
    // The caption gets its colon here, so the data must come without one. The label is set for the
    // neighbour generators and is undefined for other large numbers.
    case 'large-number':
      return (
        <MathDataCard>
          {display.caption ? (
            <Text className="text-center text-base font-semibold text-secondary">{display.caption}:</Text>
          ) : null}
          <MathHeroText accessibilityLabel={display.label} text={text} />
        </MathDataCard>
      );
    case 'written-number':
      return (
        <MathDataCard align="stretch">
          <Text className="text-[22px] leading-[30px] font-semibold text-ink">{text}</Text>
        </MathDataCard>
      );
    case 'power-of-ten':
      return (
        <MathDataCard>
          <PowerOfTenLine expression={text} />
        </MathDataCard>
      );
    // Without showsChoice the choice is withheld, even if the learner has already picked an
    // option.
    case 'roman-numeral':
      return <RomanNumeralDisplay numeral={text} selectedFragment={display.showsChoice ? chosen : undefined} />;
    // Takes the chosen sign rather than the shown one, so the learner's own sign stays in place
    // after the solution is revealed.
    case 'comparison':
      return <NumberComparisonLine expression={text} selectedSign={chosen} />;
    case 'large-composition':
      return <LargeCompositionLine description={text} />;
    case 'number-sequence':
      return <NumberSequenceLine rule={display.rule} selected={shown} sequence={text} />;
    // The spoken props are built from the original text, while the visible text first has its
    // numbers kept together and then tied to their words.
    case 'paragraph':
      return (
        <Text className="text-[19px] leading-[27px] font-normal text-secondary" {...spokenProps(text)}>
          {keepNumbersWithWords(keepNumbersTogether(text))}
        </Text>
      );
    default:
      return display satisfies never;
  }
}
