/** Grade 6, pages on fractions of equal value: what they are, and how to expand and simplify. */
import expandingFilm from '@assets/videos/ampliacion_fracciones.mp4';
import simplifyingFilm from '@assets/videos/simplificacion_fracciones.mp4';
import { Text, View } from 'react-native';
import { FractionNotationView } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture, SpokenText } from '@/exercise-ui/text/spoken-picture';
import type { FractionValue } from '@/exercises/core/numbers/values';
import { FractionConclusionCard } from '../page/fraction-conclusion-card';
import { FractionLines } from '../page/fraction-lines';
import { ExampleCard } from '../page/lesson-frame';
import { LocalHelpVideo } from '../page/local-help-video';
import { Prose, Scene } from '../page/scene';
import {
  CodedFraction,
  EquivalentFractionCirclesVisual,
  Row,
  Sign,
  Words,
  WrittenOutFraction,
} from './fraction-drawings';

/**
 * Used on several pages, both as the start of an expansion and as the result of a simplification,
 * so the pages keep showing the same pair. The spoken labels and sentences name the value in words
 * and don't follow a change made here.
 */
const half = { numerator: 1, denominator: 2 } as const;
/**
 * One half with both terms multiplied by 2. It must stay equal to the half above, because the
 * circles are drawn with an equals sign between them.
 */
const twoQuarters = { numerator: 2, denominator: 4 } as const;

export function EquivalentFractions() {
  // The three circles have 2, 4 and 6 sectors with 1, 2 and 3 filled. Filling starts at the top
  // and goes clockwise, so the coloured area is the same half each time and the eye can compare
  // the circles directly.
  return (
    <Scene title="La misma cantidad, distintas fracciones">
      <EquivalentFractionCirclesVisual
        accessibilityLabel="Tres círculos del mismo tamaño: una mitad, dos cuartos y tres sextos. En los tres está coloreada la misma mitad."
        fractions={[half, twoQuarters, { numerator: 3, denominator: 6 }]}
      />
      <Prose text="Los círculos tienen *el mismo tamaño*." />
      <Prose text="Están divididos en *distinto número de partes*, pero la cantidad coloreada es la misma: *la mitad*." />
      <Prose text="1/2, 2/4 y 3/6 son *fracciones equivalentes*." />
    </Scene>
  );
}

// Expanding

export function ExpandingFractions() {
  // Goes from the picture to the calculation: first 1/2 and 2/4 as circles, then the film, then
  // the written steps. The factor 2 comes first because it leads to the 2/4 that the circles have
  // just shown; the factor 3 then gives 3/6.
  return (
    <Scene title="Ampliar una fracción">
      <Prose text="Multiplicamos el numerador y el denominador por el mismo número." />
      <EquivalentFractionCirclesVisual
        accessibilityLabel="Una mitad y dos cuartos tienen la misma cantidad coloreada: la mitad del mismo círculo."
        fractions={[half, twoQuarters]}
      />
      <Prose text="La cantidad no cambia: la mitad ahora se cuenta como *dos cuartos*." />
      <LocalHelpVideo source={expandingFilm} title="Cómo ampliar una fracción" />
      <ExpansionExample factor={2} />
      <ExpansionExample factor={3} />
      <FractionConclusionCard>
        <Words
          className="text-body font-bold text-ink"
          text="Si multiplicamos arriba y abajo por el mismo número, la cantidad es la misma."
        />
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * Always starts from one half. With a factor of 3 it shows 1/2 = (1 · 3)/(2 · 3) = 3/6. The factor
 * should be a whole number above 0, as 0 would produce 0/0.
 */
function ExpansionExample({ factor }: { factor: number }) {
  // Only the denominator needs calculating: the new numerator is 1 times the factor, which is the
  // factor itself.
  const denominator = 2 * factor;
  // The visible calculation and the spoken sentence are both built from the factor, so another
  // example needs nothing but another number.
  return (
    <ExampleCard
      spoken={`Una mitad ampliada por ${factor}: 1 por ${factor} sobre 2 por ${factor} es igual a ${factor} sobre ${denominator}.`}
    >
      <Text className="text-center text-lg font-bold text-secondary">
        {'Ampliamos por '}
        <Text className="text-2xl font-extrabold text-brand">{factor}</Text>
      </Text>
      <Row gap={7}>
        <FractionNotationView fraction={half} />
        <Sign text="=" />
        <WrittenOutFraction denominator={`2 · ${factor}`} numerator={`1 · ${factor}`} />
        <Sign text="=" />
        <FractionNotationView fraction={{ numerator: factor, denominator }} />
      </Row>
    </ExampleCard>
  );
}

// Simplifying

export function SimplifyingFractions() {
  // Both terms share the factors 2 and 3, so it takes two divisions to reach the lowest terms: 30
  // : 2 = 15 and 42 : 2 = 21, then 15 : 3 = 5 and 21 : 3 = 7.
  const source = { numerator: 30, denominator: 42 };
  // The result of the first step and the start of the second. Using one value for both keeps the
  // chain unbroken.
  const halfway = { numerator: 15, denominator: 21 };
  // The closing line of equalities repeats the results of the two steps, which have already been
  // spoken by their cards, so it is hidden from screen readers. It is a fixed string and has to
  // follow the fractions used in the steps.
  return (
    <Scene title="¿Cómo simplificar una fracción?">
      <Prose text="Dividimos el numerador y el denominador entre *el mismo número*. Las dos divisiones deben ser exactas." />
      <Prose text="Buscamos un divisor común: un número que divide exactamente al numerador y al denominador." />
      <LocalHelpVideo source={simplifyingFilm} title="Cómo simplificar una fracción" />
      <SimplificationStep divisor={2} from={source} label="Ejemplo: dividimos entre 2" to={halfway} />
      <SimplificationStep
        divisor={3}
        from={halfway}
        label="Dividimos otra vez, entre 3"
        to={{ numerator: 5, denominator: 7 }}
      />
      <FractionConclusionCard>
        <View className="gap-3">
          <View aria-hidden>
            <FractionLines text="30/42 = 15/21 = 5/7" />
          </View>
          <Words
            className="text-body text-ink"
            text="Todas representan la misma cantidad. 5 y 7 no tienen otro divisor común que el 1: ya no se puede simplificar más."
          />
        </View>
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * The divisor is only printed. Nothing divides by it, so from, to and divisor must agree: 15/21
 * with 3 has to be given 5/7.
 */
type SimplificationStepProps = { divisor: number; from: FractionValue; to: FractionValue; label: string };

/**
 * The label serves twice, as the visible heading and as the opening of the spoken sentence, so it
 * has to name the divisor in words that sound right aloud.
 */
function SimplificationStep({ divisor, from, to, label }: SimplificationStepProps) {
  return (
    <ExampleCard
      spoken={`${label}: ${from.numerator} sobre ${from.denominator} es igual a ${to.numerator} sobre ${to.denominator}.`}
    >
      <Text className="text-center text-lg font-bold text-secondary">{label}</Text>
      <ChangeOfForm from={from} operation={`: ${divisor}`} to={to} />
    </ExampleCard>
  );
}

/**
 * The operation is a ready-made text, such as ": 2" or "· 2", and stands for what happens to both
 * terms alike. That lets one drawing serve expansion and simplification.
 */
type ChangeOfFormProps = { from: FractionValue; to: FractionValue; operation: string };

/**
 * Has no spoken text for the change as a whole. Each caller wraps it in a card or picture that
 * says it, and a new use needs the same.
 */
function ChangeOfForm({ from, to, operation }: ChangeOfFormProps) {
  // The arrow's line height is kept tight and its negative margin pulls it up by 8, so operation
  // and arrow read as one sign between the fractions.
  return (
    <Row gap={14}>
      <FractionNotationView fraction={from} />
      <View className="items-center">
        <Text className="text-xl font-extrabold text-secondary">{operation}</Text>
        <Text className="text-4xl text-brand" style={{ lineHeight: 36, marginTop: -8 }}>
          →
        </Text>
      </View>
      <FractionNotationView fraction={to} />
    </Row>
  );
}

export function CommonDivisor() {
  // The two divisions are written as a string in braces because JSX would turn a line break in
  // plain text into a space and run them together.
  return (
    <Scene title="¿Cómo encontrar un divisor común?">
      <Prose text="Un divisor común divide exactamente a dos números." />
      <Prose text="Por ejemplo, *3* es un divisor común de 12 y 18, porque:" />
      <ExampleCard spoken="Doce entre tres es cuatro. Dieciocho entre tres es seis. Las dos divisiones son exactas.">
        <Text className="text-center text-2xl font-extrabold text-ink">{'12 : 3 = 4\n18 : 3 = 6'}</Text>
      </ExampleCard>
    </Scene>
  );
}

export function ThreeFourthsCannotSimplify() {
  // Finds out whether 3/4 can go further by listing the divisors of both terms. The lists {1, 3}
  // and {1, 2, 4} share only the 1, and dividing by 1 changes nothing, so the fraction is
  // irreducible. Another fraction here would need new lists as well as a new conclusion.
  return (
    <Scene title="¿Y podemos seguir simplificando?">
      <View className="items-center">
        <CodedFraction label="Tres cuartos" of={[3, 4]} size="xl" />
      </View>
      <Prose text="Para seguir, necesitamos un número *mayor que 1* que divida *exactamente* a 3 y a 4." />
      <View className="gap-2 rounded-card border border-line bg-white p-4">
        <Text className="text-base font-semibold text-ink">Divisores de 3: 1 y 3.</Text>
        <Text className="text-base font-semibold text-ink">Divisores de 4: 1, 2 y 4.</Text>
        <Text className="text-base font-bold text-brand">Solo comparten el 1.</Text>
      </View>
      <FractionConclusionCard>
        <SpokenText className="text-center text-2xl font-extrabold text-ink">
          3/4 ya no se puede simplificar.
        </SpokenText>
      </FractionConclusionCard>
      <Words className="text-xl text-secondary" text="*3/4* es una fracción *irreducible*." />
    </Scene>
  );
}

// Both

export function EquivalentFractionsSummary() {
  // The two cards go there and back with the same pair: 1/2 times 2 above and below is 2/4, and
  // 2/4 divided by 2 is 1/2 again. Swapping from and to is what shows that each method undoes the
  // other.
  return (
    <Scene title="Dos formas de encontrar fracciones equivalentes">
      <Prose text="Ya conoces dos formas de encontrar fracciones equivalentes: ampliar y simplificar." />
      <MethodCard
        accessibilityLabel="Una mitad, ampliada por 2, es igual a dos cuartos."
        action="Multiplica el numerador y el denominador por el mismo número."
        from={half}
        operation="· 2"
        title="Ampliar"
        to={twoQuarters}
      />
      <MethodCard
        accessibilityLabel="Dos cuartos, simplificado por 2, es igual a una mitad."
        action="Divide el numerador y el denominador entre el mismo número."
        from={twoQuarters}
        operation=": 2"
        title="Simplificar"
        to={half}
      />
      <FractionConclusionCard>
        <Words
          className="text-body text-ink"
          text="Al ampliar o simplificar cambian los números de la fracción, pero la cantidad es la misma."
        />
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * Builds on the props of the drawing, so that whatever the drawing requires is also required of
 * each card.
 */
type MethodCardProps = ChangeOfFormProps & { title: string; action: string; accessibilityLabel: string };

/**
 * Takes out its own three props and passes the rest on to the drawing. A prop added for the card
 * alone has to be taken out here too, or it would be handed on with the others.
 */
function MethodCard({ title, action, accessibilityLabel, ...change }: MethodCardProps) {
  // Only the drawing is wrapped in a spoken picture. Title and action stay outside it as ordinary
  // text, so the label describes just the change and need not repeat them.
  return (
    <View className="gap-3 rounded-card border border-line bg-white p-4">
      <Text className="text-xl font-extrabold text-ink">{title}</Text>
      <Text className="text-body text-secondary">{action}</Text>
      <SpokenPicture label={accessibilityLabel}>
        <ChangeOfForm {...change} />
      </SpokenPicture>
    </View>
  );
}
