/** Grade 6, pages on which of two numbers is greater: whole numbers, fractions with an equal term, and any fractions. */
import { Text, View } from 'react-native';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { FractionConclusionCard } from '../page/fraction-conclusion-card';
import { CardLabel, ExampleCard } from '../page/lesson-frame';
import { MarkedText, Prose, Scene } from '../page/scene';
import { CodedFraction, Row, Sign } from './fraction-drawings';

// The signs

export function ComparisonSymbols() {
  // The two examples go in opposite directions, 3 < 5 and 8 > 2, so that the conclusion below
  // holds for both signs: the open side faces the 5 in one and the 8 in the other. With a single
  // example it could pass for a rule about left and right.
  return (
    <Scene title="Los signos de comparación">
      <Prose text="Estos signos dicen qué número es mayor o menor." />
      <ComparisonExample
        accessibilityLabel="Tres es menor que cinco. La punta del signo mira al tres."
        left={3}
        meaning="significa «menor que»"
        operator="<"
        reading="3 es menor que 5"
        right={5}
      />
      <ComparisonExample
        accessibilityLabel="Ocho es mayor que dos. El signo se abre hacia el ocho."
        left={8}
        meaning="significa «mayor que»"
        operator=">"
        reading="8 es mayor que 2"
        right={2}
      />
      <FractionConclusionCard>
        <Text className="text-center text-xl font-bold text-ink">La abertura mira al número mayor.</Text>
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * The values are shown as given and nothing compares left with right, so whoever fills these in
 * must make the operator, the reading and the spoken label tell the same story.
 */
type ComparisonExampleProps = {
  left: number;
  /**
   * Equality is left out of the type, so a pair of equal numbers can't be stated with this
   * component.
   */
  operator: '<' | '>';
  right: number;
  /**
   * A complete sentence, printed on its own line under the large numbers.
   */
  reading: string;
  /**
   * Follows a second copy of the operator on the same line, so it has to read on from the sign:
   * "<" and then "significa «menor que»".
   */
  meaning: string;
  /**
   * Goes to the card as its spoken text. It is written separately from the reading because it also
   * puts into words what the eye sees, such as where the point of the sign is.
   */
  accessibilityLabel: string;
};

/**
 * Prints the operator twice from one prop, large between the numbers and again before its meaning,
 * so the two signs can't differ.
 */
function ComparisonExample(shown: ComparisonExampleProps) {
  const { left, operator, right, reading, meaning, accessibilityLabel } = shown;
  // The gap after the second operator sits inside a template string because JSX drops plain spaces
  // at the start of a line of text.
  return (
    <ExampleCard spoken={accessibilityLabel}>
      <Row gap={20}>
        <Text className="text-[42px] leading-[50px] font-extrabold text-ink">{left}</Text>
        <Text className="text-[46px] leading-[50px] font-extrabold text-brand">{operator}</Text>
        <Text className="text-[42px] leading-[50px] font-extrabold text-ink">{right}</Text>
      </Row>
      <Text className="text-center text-lg font-bold text-ink">{reading}</Text>
      <Text className="text-center text-lg font-bold text-secondary">
        <Text className="text-2xl font-bold text-brand">{operator}</Text>
        {`\u00a0 ${meaning}`}
      </Text>
    </ExampleCard>
  );
}

// Fractions with an equal term

export function BasicFractionComparison() {
  // The number line belongs to the first rule and repeats its pair, 5/13 and 8/13, so it stays
  // directly below it and changes with it. The second rule turns the direction round: with 9 on
  // top in both, the smaller denominator gives the greater fraction, as 9/10 = 0.9 while 9/14 is
  // about 0.64.
  return (
    <Scene title="Cómo comparar fracciones">
      <ComparisonRule
        accessibilityLabel="Con el mismo denominador, cinco treceavos es menor que ocho treceavos. La fracción de mayor numerador es mayor."
        left={[5, 13]}
        operator="<"
        reading="cinco treceavos es menor que ocho treceavos."
        right={[8, 13]}
        ruleColor={NUMERATOR_COLOR}
        ruleLead="Mayor numerador"
        title="Mismo denominador"
      />
      <FractionComparisonNumberLine />
      <ComparisonRule
        accessibilityLabel="Con el mismo numerador, nueve décimos es mayor que nueve catorceavos. Si dividimos el mismo todo en menos partes, cada parte es más grande."
        left={[9, 10]}
        operator=">"
        reading="nueve décimos es mayor que nueve catorceavos. En diez partes, cada parte es más grande que en catorce."
        right={[9, 14]}
        ruleColor={DENOMINATOR_COLOR}
        ruleLead="Menor denominador"
        title="Mismo numerador"
      />
    </Scene>
  );
}

/**
 * The position carries the meaning: [5, 13] is five thirteenths. Both entries are plain numbers,
 * so the compiler accepts them swapped.
 */
type Terms = readonly [numerator: number, denominator: number];

type ComparisonRuleProps = {
  title: string;
  left: Terms;
  /**
   * Not worked out from the two fractions. It must fit them: 5/13 and 8/13 take "<", 9/10 and 9/14
   * take ">".
   */
  operator: '<' | '>';
  right: Terms;
  /**
   * The component puts this between asterisks to make it stand out, so the text itself should
   * contain none.
   */
  reading: string;
  /**
   * The first half of a conclusion whose second half is fixed in the component: "Mayor numerador"
   * is followed by "→ mayor fracción". It therefore has to name a property of the greater
   * fraction, not of the smaller one.
   */
  ruleLead: string;
  /** That of the term that decides. */
  ruleColor: string;
  /**
   * Carries the rule and its reason as well as the comparison, since it is the text handed to the
   * card for the whole example.
   */
  accessibilityLabel: string;
};

/**
 * Lays out one rule in a fixed order: what the fractions share, the pair, how to read it, and
 * which term decides. The label of each fraction is built from its terms, so [5, 13] becomes "5
 * sobre 13" without a separate prop.
 */
function ComparisonRule(shown: ComparisonRuleProps) {
  const { title, left, operator, right, reading, ruleLead, ruleColor, accessibilityLabel } = shown;
  return (
    <ExampleCard spoken={accessibilityLabel}>
      <View style={{ gap: 16 }}>
        <CardLabel text={title} />
        <Row gap={20}>
          <CodedFraction label={left.join(' sobre ')} of={left} />
          <Sign size={42} text={operator} />
          <CodedFraction label={right.join(' sobre ')} of={right} />
        </Row>
        <Text className="text-center text-body text-balance text-secondary">
          <MarkedText text={`Se lee: *${reading}*`} />
        </Text>
        <View>
          <Text className="text-center text-xl font-extrabold" style={{ color: ruleColor }}>
            {ruleLead}
          </Text>
          <Text className="text-center text-xl font-bold text-ink">→ mayor fracción</Text>
        </View>
      </View>
    </ExampleCard>
  );
}

/**
 * The numerator also serves as the React key further down, so two points with the same numerator
 * would clash. Dot and text have separate colours because the small digits of 8/13 use a darker
 * green than its dot. The constant tuples let each fraction be taken apart into exactly two
 * numbers.
 */
const marked = [
  { fraction: [5, 13], dot: '#195DB5', color: '#195DB5' },
  { fraction: [8, 13], dot: '#2FA46F', color: '#21754F' },
] as const;

/**
 * Places each point by its value as a share of the line's width: 5/13 lands at about 38.5 % and
 * 8/13 at about 61.5 %. The vertical measures belong together: the line starts at 13 and is 4
 * high, the dot starts at 5 and is 20 high, so both have their middle at 15. Moving one means
 * moving the other.
 */
function FractionComparisonNumberLine() {
  // The line runs from 0 to 1, so a fraction above 1 would land past its right end. The side
  // margin of 10 is half a dot, which leaves room for a point at either end. Below the dot, the
  // fraction ends at 5 + 20 + 8 + 18 + 1 + 18 = 70, within the height of 84. The spoken sentence
  // names both fractions itself and doesn't follow the list of points.
  return (
    <ExampleCard spoken="En un rayo de cero a uno, cinco treceavos está antes que ocho treceavos. La fracción que está más a la derecha es mayor.">
      <CardLabel text="También podemos mirar el rayo" />
      <View style={{ height: 84, marginHorizontal: 10 }}>
        <View className="absolute inset-x-0 rounded-full bg-ink" style={{ top: 13, height: 4 }} />
        <View className="absolute inset-x-0 flex-row justify-between" style={{ top: 32 }}>
          <Text className="text-sm font-semibold text-secondary">0</Text>
          <Text className="text-sm font-semibold text-secondary">1</Text>
        </View>
        {marked.map(({ fraction: [numerator, denominator], dot, color }) => (
          // A column of no width at the point itself: what it holds is centred on it.
          <View
            className="absolute items-center"
            key={numerator}
            style={{ left: `${(100 * numerator) / denominator}%`, top: 5, width: 0 }}
          >
            <View
              className="rounded-full border-2 border-white"
              style={{ width: 20, height: 20, backgroundColor: dot }}
            />
            <View className="items-center" style={{ width: 24, marginTop: 8 }}>
              <Text className="text-sm leading-[18px] font-bold" style={{ color }}>
                {numerator}
              </Text>
              <View style={{ height: 1, width: 20, backgroundColor: color }} />
              <Text className="text-sm leading-[18px] font-bold" style={{ color }}>
                {denominator}
              </Text>
            </View>
          </View>
        ))}
      </View>
      <Text className="text-center text-sm font-semibold text-secondary">Más a la derecha, mayor cantidad.</Text>
    </ExampleCard>
  );
}

// Any fractions

export function CrossProductsComparison() {
  // The conclusion depends on the working above it, where 2/3 and 9/14 become 28/42 and 27/42. Its
  // two fractions have empty labels because the picture around them already says the whole
  // sentence. The last line covers the case that the example can't show: for 1/2 and 2/4 the
  // products are 1 · 4 = 4 and 2 · 2 = 4.
  return (
    <Scene title="Cuando los dos son diferentes">
      <Prose text="Si son diferentes los numeradores y también los denominadores, primero escribimos las fracciones con el mismo denominador." />
      <CrossProductsVisual />
      <FractionConclusionCard>
        <SpokenPicture label="Por lo tanto, dos tercios es mayor que nueve catorceavos.">
          <Row>
            <Text className="text-xl font-bold text-ink">Por lo tanto:</Text>
            <CodedFraction label="" of={[2, 3]} size="small" />
            <Sign text=">" />
            <CodedFraction label="" of={[9, 14]} size="small" />
          </Row>
        </SpokenPicture>
      </FractionConclusionCard>
      <Prose text="Si los dos productos son iguales, las fracciones son iguales." />
    </Scene>
  );
}

/**
 * Shows why the cross products work before giving them as a shortcut. Over the common denominator
 * 3 · 14 = 42, the new numerators are 2 · 14 = 28 and 9 · 3 = 27, exactly the two products. Here
 * the two term colours tell the products apart: the first goes with the left fraction and the
 * second with the right one, and the same colours return in 28 > 27.
 */
function CrossProductsVisual() {
  // The spoken text goes through the same steps in the same order as the drawing, so a change to
  // the numbers has to be made in both.
  return (
    <ExampleCard spoken="Comparamos dos tercios y nueve catorceavos. 2 sobre 3 es igual a 28 sobre 42, y 9 sobre 14 es igual a 27 sobre 42. Con el mismo denominador comparamos los numeradores: 28 es mayor que 27. Los productos cruzados dan esos numeradores: 2 por 14 es 28, y 9 por 3 es 27.">
      <View className="gap-3">
        <Row gap={20}>
          <CodedFraction label="Dos tercios" of={[2, 3]} />
          <Text className="text-4xl font-extrabold text-secondary">?</Text>
          <CodedFraction label="Nueve catorceavos" of={[9, 14]} />
        </Row>
        <Text className={line}>Las escribimos con denominador 42:</Text>
        <Row gap={24}>
          <Equality left={[2, 3]} right={[28, 42]} />
          <Equality left={[9, 14]} right={[27, 42]} />
        </Row>
        <Text className={line}>Ahora comparamos los numeradores: 28 es mayor que 27.</Text>
        <View className="gap-1 rounded-control bg-brand-soft p-3">
          <Text className="text-center text-sm text-secondary">
            Los productos cruzados dan esos numeradores sin escribir las fracciones nuevas:
          </Text>
          <Text className="text-center text-lg font-extrabold" style={{ color: NUMERATOR_COLOR }}>
            2 · 14 = 28
          </Text>
          <Text className="text-center text-lg font-extrabold" style={{ color: DENOMINATOR_COLOR }}>
            9 · 3 = 27
          </Text>
        </View>
        <Text className="text-center text-3xl font-extrabold text-ink">
          <Text style={{ color: NUMERATOR_COLOR }}>28</Text>
          {' > '}
          <Text style={{ color: DENOMINATOR_COLOR }}>27</Text>
        </Text>
      </View>
    </ExampleCard>
  );
}

/**
 * Declared below the component that uses it. This works because the component reads it only when
 * it renders, after the whole module has been evaluated.
 */
const line = 'text-center text-body text-secondary';

/**
 * Draws an equality without testing it, so the caller must pass equal fractions: 2/3 and 28/42 are
 * equal because both terms are multiplied by 14. The empty labels leave the speaking to the card
 * around it.
 */
function Equality({ left, right }: { left: Terms; right: Terms }) {
  // This row does not wrap, unlike the one that holds both equalities. On a narrow screen a whole
  // equality moves to the next line and is never split at its sign.
  return (
    <View className="flex-row items-center gap-2">
      <CodedFraction label="" of={left} size="small" />
      <Sign text="=" />
      <CodedFraction label="" of={right} size="small" />
    </View>
  );
}
