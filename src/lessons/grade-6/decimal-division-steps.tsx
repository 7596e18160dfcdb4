/** Grade 6, pages on dividing decimals: by a natural number, by another decimal, and what a quotient says. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Heading } from '@/app/ui/ui-kit';
import { SpokenText } from '@/exercise-ui/text/spoken-picture';
import { FractionLines } from '../page/fraction-lines';
import { keepSumsTogether } from '../page/lesson-text';
import { BigMath, Panel, Prose, Scene } from '../page/scene';

// By a natural number

export function ContinueAfterRemainder() {
  // The sums behind the page: 15 · 12 = 180 leaves 3 units, which are 30 tenths, and 30 : 15 = 2
  // gives the digit after the comma. `FiniteAndPeriodic` quotes this same division and its result
  // 12,2, so change both together.
  return (
    <Scene title="¿Qué hacemos con el resto?">
      <Prose text="Al repartir 183 entre 15, a cada uno le tocan 12 y sobran 3 unidades. Son 30 décimas: también se reparten." />
      <BigMath text="183 : 15 = 12,2" />
      <Prose text="Escribe la coma en el resultado antes de repartir las décimas: 30 : 15 = 2. Cuando el resto es 0, la división termina." />
    </Scene>
  );
}

/**
 * Each remainder joins the next digit. 7 leaves 3, which with the 4 makes 34 tenths; 34 leaves 2,
 * which with the 8 makes 28 hundredths; 28 leaves nothing. The quotient digits 1, 8 and 7 must
 * match the 1,87 below. The second example covers a whole part smaller than the divisor: 2 is less
 * than 7, so the quotient opens with 0 and the comma.
 */
export function DivideDecimalByNatural() {
  return (
    <Scene title="La coma pasa al resultado">
      <Prose text="Dividimos 7,48 entre 4, cifra por cifra." />
      <Card>
        <Steps
          lines={[
            '7 : 4 = 1, resto 3',
            'Escribe la coma: 1,',
            'Baja el 4: 34 décimas : 4 = 8, resto 2',
            'Baja el 8: 28 centésimas : 4 = 7',
          ]}
        />
      </Card>
      <BigMath text="7,48 : 4 = 1,87" />
      <Prose text="Comprueba: 1,87 · 4 = 7,48." />
      <Heading>¿Y si la parte entera no alcanza?</Heading>
      <Card>
        <Steps lines={['El 2 no alcanza: pon 0 y la coma.', 'Baja el 1: 21 décimas : 7 = 3']} />
      </Card>
      <BigMath text="2,1 : 7 = 0,3" />
    </Scene>
  );
}

/**
 * The text of a line is also its React key, so no two lines of one list may be the same.
 */
function Steps({ lines }: { lines: readonly string[] }) {
  return (
    <View className="gap-2">
      {lines.map((line) => (
        <SpokenText className="text-body font-bold text-ink" key={line}>
          {keepSumsTogether(line)}
        </SpokenText>
      ))}
    </View>
  );
}

/** Fractions to divide out lead here, and decimals whose period is to be found. */
export function FiniteAndPeriodic() {
  // The examples cover three endings. 5 : 4 reaches remainder 0. 75 : 11 leaves 9, then 2, then 9
  // again, so 81 repeats. 1 : 6 leaves 4 after the 1 and 4 ever after, so only the 6 repeats. The
  // rule without dividing needs the fraction simplified first: 60 contains a 3, yet 33/60 becomes
  // 11/20 and is finite, while 14/60 becomes 7/30 and keeps the 3. Panel labels say the fractions
  // in words and must be changed along with the drawn text.
  return (
    <Scene title="¿Termina o se repite?">
      <Prose text="Una fracción es una división: el numerador entre el denominador." />
      <Panel label="5 sobre 4 = 5 : 4 = 1,25.">
        <FractionLines text="5/4 = 5 : 4 = 1,25" />
      </Panel>
      <GoOnDividing />
      <Prose text="Si el resto llega a 0, el decimal es *finito*. También lo es 12,2, el resultado de 183 : 15." />
      <BigMath text="75 : 11 = 6,8181…" />
      <Prose text="Aquí vuelve a salir el mismo resto. Las cifras 81 se repiten sin fin: son el *período*, y el decimal es *periódico*. No hace falta seguir." />
      <BigMath text="1 : 6 = 0,1666…" />
      <Prose text="Aquí el 1 no se repite. El período es solo el 6." />
      <Heading>¿Y sin dividir?</Heading>
      <Prose text="Simplifica la fracción y descompón el denominador. Si no tiene más factores que 2 y 5, el decimal es *finito*. Si tiene otro, es *periódico*." />
      <Panel label="33 sobre 60 = 11 sobre 20. 20 = 2 · 2 · 5. Es finito.">
        <FractionLines text={'33/60 = 11/20\n20 = 2 · 2 · 5: finito'} />
      </Panel>
      <Panel label="14 sobre 60 = 7 sobre 30. 30 = 2 · 3 · 5. Es periódico.">
        <FractionLines text={'14/60 = 7/30\n30 = 2 · 3 · 5: periódico'} />
      </Panel>
    </Scene>
  );
}

// By a decimal

export function MakeDivisorNatural() {
  // Only the divisor has to become a natural number; the dividend may keep a comma, as 787,2 does.
  // The page stops before the quotient, 24,6, which `CheckDecimalDivision` uses for the same
  // numbers.
  return (
    <Scene title="Quitamos la coma del divisor">
      <Prose text="Multiplica los dos números por 10. El divisor 3,2 se convierte en 32 y el resultado no cambia." />
      <BigMath text={'78,72 : 3,2\n= 787,2 : 32'} />
      <Prose text="Si el divisor tiene dos cifras después de la coma, multiplica los dos números por 100. Si tiene tres, por 1 000." />
      <Prose text="Si faltan cifras, pon ceros: 4,5 · 100 = 450." />
      <Prose text="Los ceros del final no cuentan: 8,050 es igual que 8,05." />
    </Scene>
  );
}

/**
 * Both numbers times 10 turn 7,5 : 0,3 into 75 : 3 = 25. `WordProblems`, shown at the end of the
 * page, uses the same numbers for its bottles, so the story repeats a sum already worked out.
 */
export function CalculateDecimalDivision() {
  return (
    <Scene title="Dividir entre un decimal">
      <Prose text="En 7,5 : 0,3 el divisor tiene una cifra después de la coma. Multiplica los dos números por 10: el cociente no cambia. Con dos cifras, por 100. Con tres, por 1 000." />
      <BigMath text={'7,5 : 0,3\n= 75 : 3\n= 25'} />
      <Prose text="Si faltan cifras, pon ceros: 4,5 · 100 = 450." />
      <Prose text="Comprueba: 25 · 0,3 = 7,5." />
      <GoOnDividing />
      <WordProblems />
    </Scene>
  );
}

/** Stories lead here, so the page also says what to divide by what. */
export function CheckDecimalDivision() {
  // Multiplying back, 24,6 · 3,2 = 78,72, proves the quotient. The word problems come before the
  // help with remainders here, the reverse of `CalculateDecimalDivision`.
  return (
    <Scene title="¿Tiene sentido el resultado?">
      <Prose text={'Comprueba la división con una multiplicación:\ncociente · divisor = dividendo.'} />
      <BigMath text="24,6 · 3,2 = 78,72" />
      <Prose text="Así sabes que 78,72 : 3,2 = 24,6 está bien. En un problema, mira también la unidad: si cortas una cinta, el resultado es una cantidad de trozos." />
      <WordProblems />
      <GoOnDividing />
    </Scene>
  );
}

/**
 * The cases come from products read backwards: price per kilogram times kilograms is what you pay,
 * so dividing by either one gives the other, and litres per minute work the same way.
 */
function WordProblems() {
  return (
    <Card title="¿Qué divido en un problema?">
      <Prose text="El total entre lo que mide cada parte da *el número de partes*." />
      <Prose text="Lo que pagas entre los kilogramos da *el precio de 1 kg*. Entre el precio de 1 kg, da *los kilogramos*." />
      <Prose text="Los litros entre los minutos dan *los litros por minuto*. Entre los litros por minuto, dan *los minutos*." />
      <Prose text="Con 7,5 L de jugo llenamos botellas de 0,3 L. Multiplica antes los dos números por 10:" />
      <Result text={'7,5 : 0,3 = 75 : 3\n= 25 botellas'} />
    </Card>
  );
}

/** What to do with a remainder, wherever a page leads to divisions that leave one. */
function GoOnDividing() {
  // 13 leaves 1 unit, or 10 tenths; these leave 2 tenths, or 20 hundredths, which divide exactly:
  // 3,25. Three pages show this card, so its wording must not lean on the example of any one of
  // them.
  return (
    <Card title="¿Sobra algo? Sigue.">
      <Steps
        lines={[
          '13 : 4 = 3, resto 1',
          'Escribe la coma: 3,',
          'Añade un 0: 10 décimas : 4 = 2, resto 2',
          'Añade otro 0: 20 centésimas : 4 = 5',
        ]}
      />
      <Result text="13 : 4 = 3,25" />
      <Prose text="Si el número no alcanza, empieza con 0 y la coma: 3 : 4 = 0,75." />
    </Card>
  );
}

/**
 * Without a title the ternary gives null. `title && …` would hand an empty title straight to the
 * `View`, and React Native accepts strings only inside `Text`.
 */
function Card({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View className="gap-3 rounded-card border border-line bg-white p-4">
      {title ? <Text className="text-xl font-bold text-ink">{title}</Text> : null}
      {children}
    </View>
  );
}

/**
 * The text may hold its own line break, as the bottle sum does before "= 25 botellas".
 */
function Result({ text }: { text: string }) {
  return <SpokenText className="text-center text-xl font-bold text-ink">{keepSumsTogether(text)}</SpokenText>;
}
