/** Grade 6, pages on adding and subtracting fractions, with equal and with different denominators. */
import { Text, View } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { FractionNotationView } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { fractionText } from '@/exercises/core/numbers/fraction-math';
import { FractionConclusionCard } from '../page/fraction-conclusion-card';
import { FractionLines } from '../page/fraction-lines';
import { FractionPartsBar } from '../page/fraction-parts-bar';
import { CardLabel, ExampleCard } from '../page/lesson-frame';
import { MarkedText, Prose, Scene } from '../page/scene';
import { unlikeDenominatorExample } from '../page/unlike-denominator-example';
import { CellBar, Row, Sign, WrittenOutFraction } from './fraction-drawings';

/**
 * The keys are the signs as printed, the values the Spanish words that spoken labels use for them.
 * The minus is the typographic "−", not the keyboard hyphen, so a hyphen neither passes the type
 * nor finds a word.
 */
const spokenOperators = { '+': 'más', '−': 'menos' } as const;
/**
 * Taken from the keys, so a row or card cannot be given a sign that has no word to speak it.
 */
type Operator = keyof typeof spokenOperators;

// Equal denominators

export function AddSubtractLikeDenominators() {
  // The rows are told their results; nothing works them out from the operands: 4 + 5 = 9 and 11 −
  // 4 = 7. Whoever changes one number has to change its row to match, and keep each number within
  // 13, the cells of a bar.
  return (
    <Scene title="Suma y resta de fracciones">
      <Text className="text-lg text-secondary">
        <MarkedText text="Cuando tienen el *mismo denominador*:" />
      </Text>
      <View className="rounded-card border border-line bg-white p-4" style={{ gap: 24 }}>
        <OperationRow left={4} operator="+" result={9} right={5} title="Suma" />
        <View className="h-px bg-line" />
        <OperationRow left={11} operator="−" result={7} right={4} title="Resta" />
      </View>
      <FractionConclusionCard>
        <Text className="text-center text-lg text-balance text-ink">
          <MarkedText text="Si el *denominador* es igual, las partes tienen el mismo tamaño." />
          {'\n'}
          <Text className="text-xl font-bold">Sumamos o restamos los numeradores.</Text>
          {'\nEl denominador no cambia.'}
        </Text>
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * The three numbers are bare numerators; the row itself puts 13 under each of them.
 */
type OperationRowProps = { title: string; left: number; operator: Operator; right: number; result: number };

/** In thirteenths. */
function OperationRow({ title, left, operator, right, result }: OperationRowProps) {
  // One label speaks for the whole row, written fraction and bars together. It says "treceavos" in
  // the plural each time, which suits numbers other than 1. The list for the drawing mixes numbers
  // and signs, and the type of an item decides its shape: 4, +, 5, =, 9 becomes a bar with 4 of 13
  // cells filled, a sign, a bar with 5, a sign and a bar with 9.
  return (
    <SpokenPicture
      className="gap-3"
      label={`${title}: ${left} treceavos ${spokenOperators[operator]} ${right} treceavos es igual a ${result} treceavos.`}
    >
      <CardLabel text={title} />
      <FractionLines text={`${left}/13 ${operator} ${right}/13 = ${result}/13`} />
      <View className="flex-row items-center justify-center gap-1">
        {drawEach([left, operator, right, '=', result], (item) =>
          typeof item === 'number' ? (
            <CellBar cells={13} className="h-8 w-[70px] shrink" filled={item} />
          ) : (
            <Sign text={item} />
          ),
        )}
      </View>
    </SpokenPicture>
  );
}

// Different denominators

export function AddSubtractUnlikeDenominators() {
  // The spoken text retells the card in words of its own, so another example has to be changed
  // there as well as in the steps. Each factor is the common multiple divided by the old
  // denominator: 6 : 2 = 3 for the half, and 6 : 3 = 2 for the third.
  return (
    <Scene title="Si los denominadores son diferentes">
      <Prose text="Primero, las dos fracciones deben tener el mismo denominador." />
      <ExampleCard spoken="Para sumar una mitad y un tercio, el mínimo común múltiplo de dos y tres es seis. Una mitad es igual a tres sextos, y un tercio es igual a dos sextos. Ahora las dos fracciones tienen el mismo denominador.">
        <CardLabel text="1. Buscamos el mcm" />
        <FractionLines text="1/2 + 1/3" />
        <Text className="text-center text-xl font-bold text-ink">
          {'mcm (2; 3) = '}
          <Text className="text-2xl font-extrabold text-brand">6</Text>
        </Text>
        <Text className="text-center text-sm font-semibold text-muted">
          ▶ ¿No recuerdas el mcm? Ver video próximamente
        </Text>
        <View className="my-2 h-px bg-line" />
        <CardLabel text="2. Ampliamos hasta 6" />
        <Expansion denominator={2} factor={3} />
        <Expansion denominator={3} factor={2} />
        <Text className="text-center text-body font-semibold text-secondary">Ahora tienen el mismo denominador.</Text>
      </ExampleCard>
    </Scene>
  );
}

/**
 * For fractions with numerator 1 only. Both numbers are multiplied by the same factor, which keeps
 * the value: denominator 2 and factor 3 give 1/2 = (1 · 3)/(2 · 3) = 3/6. Because 1 · factor is
 * the factor, it stands as the new numerator without a multiplication.
 */
function Expansion({ denominator, factor }: { denominator: number; factor: number }) {
  // The middle fraction gets strings, so its products stay written out as the step to look at; the
  // last one gets the finished numbers.
  return (
    <Row gap={7}>
      <FractionNotationView fraction={{ numerator: 1, denominator }} />
      <Sign text="=" />
      <WrittenOutFraction denominator={`${denominator} · ${factor}`} numerator={`1 · ${factor}`} />
      <Sign text="=" />
      <FractionNotationView fraction={{ numerator: factor, denominator: denominator * factor }} />
    </Row>
  );
}

export function AddAfterCommonDenominator() {
  // The results come from the shared example, but the sentences below name 1/2, 3/6, 1/3, 2/6 and
  // the denominator 6 as fixed text. They have to be changed together with it.
  const { sum, difference } = unlikeDenominatorExample;
  return (
    <Scene title="Ahora sumamos o restamos">
      <Prose text="Ya convertimos *1/2 en 3/6* y *1/3 en 2/6*. Ahora las partes tienen el mismo tamaño." />
      <OperationCard operation="Suma" result={sum.numerator} symbol="+" />
      <OperationCard operation="Resta" result={difference.numerator} symbol="−" />
      <View className="gap-2 rounded-card border bg-brand-soft p-4" style={{ borderColor: '#C9E2FC' }}>
        <Text className="text-center text-body font-semibold text-ink">
          Sumamos o restamos las partes que tenemos. El denominador sigue siendo 6, porque contamos sextos.
        </Text>
        <Text className="text-center text-body font-bold text-secondary">
          Los denominadores nunca se suman ni se restan.
        </Text>
      </View>
    </Scene>
  );
}

/**
 * The operands are read from the shared example, while the result comes from the caller.
 * `operation`, `symbol` and `result` therefore have to belong together: the sum goes with "+", the
 * difference with "−".
 */
function OperationCard({ operation, symbol, result }: { operation: string; symbol: Operator; result: number }) {
  const { left, right, equivalentLeft, equivalentRight, commonDenominator } = unlikeDenominatorExample;
  const sign = spokenOperators[symbol];
  // One sixth needs the singular: 3/6 − 2/6 leaves "1 sexto", while 3/6 + 2/6 makes "5 sextos".
  // The noun is fixed and does not follow `commonDenominator`.
  const sixths = result === 1 ? 'sexto' : 'sextos';
  // The spoken sentence has its operands in words and takes only the operator and the result from
  // the props. On screen the fractions appear first as given, then over the common denominator,
  // and the bar shows the result out of that same denominator.
  return (
    <ExampleCard
      spoken={`${operation}: una mitad ${sign} un tercio es igual a tres sextos ${sign} dos sextos, que es igual a ${result} ${sixths}.`}
    >
      <CardLabel text={operation} />
      <FractionLines text={`${fractionText(left)} ${symbol} ${fractionText(right)}`} />
      <Text className="text-center text-base font-bold text-secondary">Primero los escribimos en sextos:</Text>
      <FractionLines
        text={`${fractionText(equivalentLeft)} ${symbol} ${fractionText(equivalentRight)} = ${result}/${commonDenominator}`}
      />
      <FractionPartsBar denominator={commonDenominator} label={`${result} ${sixths}`} numerator={result} />
    </ExampleCard>
  );
}
