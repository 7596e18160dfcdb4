/** The data line of whole-number questions: comparisons, sequences, powers of ten, variables and compositions. */
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import { Text, View } from 'react-native';
import { FittingText } from '@/platform/fitting-text';
import { drawEach } from './draw-each';
import { ChoiceBox } from './gap-box';
import { MathDataCard } from './math-data-card';
import { MathHeroText, useMathHeroFontSize } from './math-text';
import { heroTextStyle } from './math-text-sizing';
import {
  type ComparisonDisplay,
  comparisonDisplay,
  comparisonLabel,
  expressionBelowInstruction,
  expressionRuns,
  parseSequence,
  powerOfTenParts,
  sequenceFontSize,
} from './prompt-expressions';
import { SpokenPicture } from './spoken-picture';

/** A text whose form none of the drawings below can read. */
function PlainData({ text }: { text: string }) {
  // Shows the text as it came, so a question whose data cannot be parsed still displays it.
  return <Text className="text-lg leading-[27px] text-secondary">{text}</Text>;
}

/** Two numbers around a sign box, their deciding digits underlined. */
export function NumberComparisonLine({
  expression,
  selectedSign,
}: {
  expression: string;
  selectedSign?: string | undefined;
}) {
  // Undefined when the expression does not parse as a comparison; the row below therefore needs no
  // checks of its own.
  const comparison = comparisonDisplay(expression);
  return comparison ? (
    <ComparisonRow comparison={comparison} selectedSign={selectedSign} />
  ) : (
    <PlainData text={expression} />
  );
}

/**
 * Width set aside for the 42-pixel sign box and the gaps beside it when the numbers are sized; it
 * has to grow if the box does.
 */
const SIGN_BOX_ROOM = 72;

function ComparisonRow({
  comparison,
  selectedSign,
}: {
  comparison: ComparisonDisplay;
  selectedSign: string | undefined;
}) {
  const { left, right, highlighted } = comparison;
  // Both numbers are measured as one joined text, so they get the same size and share what the
  // sign box leaves of the row.
  const size = useMathHeroFontSize(left + right, SIGN_BOX_ROOM);
  return (
    <MathDataCard label={comparisonLabel(comparison)}>
      <View className="w-full flex-row items-center justify-center gap-2">
        <ComparedNumber highlighted={highlighted?.left} size={size} text={left} />
        <ChoiceBox chosen={selectedSign} className="size-[42px]" textClassName="text-[28px] leading-[34px]" />
        <ComparedNumber highlighted={highlighted?.right} size={size} text={right} />
      </View>
    </MathDataCard>
  );
}

/**
 * `highlighted` is an index into the text with its spaces: 3 in "4 567" gives "4 5", the marked
 * "6" and "7". It is compared with undefined because 0 is a valid position, as when 5 000 meets 4
 * 000 and the first digit decides.
 */
function ComparedNumber({ text, highlighted, size }: { text: string; highlighted: number | undefined; size: number }) {
  return (
    // The size is the one at which both numbers fit: the letters of the phone do not change it.
    <FittingText
      allowFontScaling={false}
      className="shrink font-extrabold text-ink"
      minimumFontScale={0.75}
      style={heroTextStyle(size)}
    >
      {highlighted === undefined ? (
        text
      ) : (
        <>
          {text.slice(0, highlighted)}
          <Text className="text-brand underline">{text[highlighted]}</Text>
          {text.slice(highlighted + 1)}
        </>
      )}
    </FittingText>
  );
}

type NumberSequenceProps = { sequence: string; rule?: string | undefined; selected?: string | undefined };

/** Four terms in boxes, one of them to be found, and the rule where the question gives it. */
export function NumberSequenceLine({ sequence, rule, selected }: NumberSequenceProps) {
  // Needs exactly four terms parted by " · ", one of them "?"; otherwise the sequence is shown as
  // plain text, and the rule is left out with it.
  const terms = parseSequence(sequence);
  if (!terms) return <PlainData text={sequence} />;
  // The chosen value counts towards the longest text, so a choice can resize all four terms: 1, 2,
  // ? and 4 are drawn at 32, but choosing "1 000" brings them to 24.
  const fontSize = sequenceFontSize(terms, selected);
  // The spoken label is built from the original terms, so it goes on saying "?" for the gap after
  // a value is chosen.
  return (
    <View className="gap-3">
      <SpokenPicture
        className="w-full flex-row items-center gap-1"
        label={`Secuencia: ${terms.join(', después ')}. Falta un término.`}
      >
        {drawEach(terms, (term, index) => {
          // Tests the term, not the selection, so the box keeps its brand colours once it is
          // filled.
          const gap = term === '?';
          // The fragment makes arrow and box direct children of the row, where the boxes share the
          // free width equally. The first term has no arrow, which leaves three arrows between
          // four boxes.
          return (
            <>
              {index > 0 ? <Text className="text-base font-extrabold text-brand">→</Text> : null}
              <View
                className={`min-w-0 flex-1 items-center rounded-control border px-1 py-4 ${gap ? 'border-brand bg-brand-soft' : 'border-line bg-white'}`}
              >
                <FittingText
                  // The size follows from the room that four terms leave each other.
                  allowFontScaling={false}
                  className={`w-full text-center font-extrabold ${gap ? 'text-brand' : 'text-ink'}`}
                  minimumFontScale={0.75}
                  style={{ fontSize, lineHeight: Math.round(fontSize * 1.2) }}
                >
                  {gap ? (selected ?? term) : term}
                </FittingText>
              </View>
            </>
          );
        })}
      </SpokenPicture>
      {rule ? (
        <View className="flex-row items-center justify-center gap-2">
          <Lightbulb aria-hidden color={RULE_ICON} size={20} strokeWidth={2.2} />
          <Text className="shrink text-base text-secondary">Regla: {rule}.</Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Declared below the component that reads it, which works because the component runs only when
 * rendered, after the module has loaded.
 */
const RULE_ICON = '#D99A17';

export function PowerOfTenLine({ expression }: { expression: string }) {
  // An exponent comes back only for 10⁴, 10⁵ and 10⁶ standing alone, which is why the base can be
  // written as a literal 10 below. Other texts arrive without one and are drawn in a single tone.
  const { text, exponent } = powerOfTenParts(expression);
  return (
    <MathHeroText text={text} tone="brand">
      {exponent ? (
        <Text>
          10<Text className="text-warning">{exponent}</Text>
        </Text>
      ) : (
        text
      )}
    </MathHeroText>
  );
}

/**
 * The keys match the kinds that expressionRuns gives; a new kind needs its look here.
 */
const runLooks = { variable: 'text-brand italic', operator: 'text-black', other: 'text-ink' } as const;

export function VariableExpressionLine({ expression }: { expression: string }) {
  const runs = expressionRuns(expression);
  // Joined from the runs instead of taken from the expression, because a capital X has become "x":
  // the text passed on has to match the letters drawn.
  const text = runs.map((run) => run.text).join('');
  // The start position serves as key: runs do not overlap, so it is unique even where the same
  // operator occurs twice.
  return (
    <MathHeroText text={text}>
      {runs.map((run) => (
        <Text className={runLooks[run.kind]} key={run.start}>
          {run.text}
        </Text>
      ))}
    </MathHeroText>
  );
}

/** Only the expression: the line above it repeats what the question already says. */
export function LargeCompositionLine({ description }: { description: string }) {
  // "Compón el número:\n500 000 + 40" gives "500 000 + 40"; with no line break, or a blank line on
  // either side of it, the whole description is shown plain.
  const expression = expressionBelowInstruction(description);
  return expression ? (
    <MathDataCard>
      <MathHeroText text={expression} />
    </MathDataCard>
  ) : (
    <PlainData text={description} />
  );
}
