/** Grade 4: what a fraction is, fractions of an amount, improper fractions and mixed numbers, comparing and equivalence. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { FractionVisualView } from '@/exercise-ui/drawings/fraction-pictures';
import { MixedNumberVisualView } from '@/exercise-ui/drawings/mixed-number-visual';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { FractionNotationView } from '@/exercise-ui/text/fraction-notation';
import { wholeNumbers } from '@/exercises/core/numbers/integers';
import type { PartitionVisual } from '@/exercises/core/record/presentations';
import { fractionName } from '@/exercises/fractions/builders/fraction-names';
import { classId, epigraphId } from '@/exercises/grade-4/fractions/fractions-ids';
import { explainingLesson } from '../epigraph';
import { FractionLines } from '../page/fraction-lines';
import { BracketedExpression, ExampleCard, lessonPage, Note } from '../page/lesson-frame';
import { Prose } from '../page/scene';

// Pictures

/** A bar in equal parts, the first of them coloured. */
function bar(parts: number, coloured: number): PartitionVisual {
  // A single row cut into as many columns as there are parts, so part index and position along the
  // bar are the same thing. Nothing here checks that coloured stays within parts. A fraction above
  // 1 therefore has to be split over several bars by the caller: 9/7 is drawn as bar(7, 7) next to
  // bar(7, 2).
  return { kind: 'rectangle', rows: 1, columns: parts, highlightedPartIndexes: first(coloured) };
}

/**
 * Part indexes start at 0, so the last one wanted is count - 1: first(3) asks for 0 to 2. This
 * counts on wholeNumbers including both ends. Callers here pass at least 1; a count of 0 would ask
 * for the range 0 to -1. As a constant, it must be set before anything calls it while the module
 * loads.
 */
const first = (count: number) => wholeNumbers(0, count - 1);

/**
 * Two rows of two columns make four quarters, and all four indexes, 0 to 3, are coloured, so one
 * of these stands for exactly one whole. Two side by side picture 8/4 = 2. The initialiser calls
 * first straight away, so this line has to stay below it.
 */
const fullSquare: PartitionVisual = { kind: 'square', rows: 2, columns: 2, highlightedPartIndexes: first(4) };

/**
 * Puts several pictures in one band, so that a value above 1 or a comparison can be seen at once.
 * The order of the list is the order on screen, and it has to match the line written under it: 2/9
 * < 2/5 needs the ninths first.
 */
function PictureBand({ pictures }: { pictures: readonly PartitionVisual[] }) {
  // The row may wrap, so a second picture that doesn't fit moves below the first. The callback
  // puts no key on its element; replacing drawEach with a plain map would mean adding one.
  return (
    <View className="flex-row flex-wrap justify-center rounded-card bg-brand-soft p-3" style={{ gap: 10.5 }}>
      {drawEach(pictures, (visual) => (
        <FractionVisualView presentation="small" visual={visual} />
      ))}
    </View>
  );
}

/** A worked line under the picture that shows it. */
function Drawn({ children, lines }: { children: ReactNode; lines: string }) {
  // The picture comes first and the written line follows it. In each use on this page the text
  // repeats the expression of the same example, so the two strings have to be changed together,
  // along with the picture: 9/7 > 1 goes with seven sevenths and then two more.
  return (
    <View style={{ gap: 14 }}>
      {children}
      <FractionLines text={lines} />
    </View>
  );
}

/**
 * The pair is ordered numerator, then denominator, while bar takes the number of parts first and
 * the coloured ones second. Three quarters is therefore bar(4, 3) beside [3, 4]. The type can't
 * tell the two orders apart, since both are plain numbers.
 */
type PictureWithFractionProps = { visual: PartitionVisual; fraction: readonly [number, number]; note: string };

/**
 * The picture and the fraction arrive separately and are never checked against each other, so the
 * caller keeps them in step. The bar with 3 of 4 parts coloured goes with [3, 4], and the set of 8
 * items goes with [3, 8] because its index list has three entries. Which indexes are coloured
 * doesn't matter, only how many.
 */
function PictureWithFraction({ visual, fraction: [numerator, denominator], note }: PictureWithFractionProps) {
  // Worked out once and used twice, for the spoken sentence and for the words beside the notation,
  // so what is heard and what is read can't drift apart.
  const name = fractionName(numerator, denominator);
  // The card gets one spoken sentence for its whole content: for [3, 4] it starts with "3 sobre
  // 4", then gives the name and ends with the note. A line break inside the note goes into that
  // sentence unchanged. The spoken text is put together by hand, so anything new shown in the card
  // has to be added to it too.
  return (
    <ExampleCard spoken={`${numerator} sobre ${denominator}, ${name}. ${note}`}>
      <FractionVisualView presentation="compact" visual={visual} />
      <View className="flex-row items-center justify-center" style={{ gap: 10.5 }}>
        <FractionNotationView fraction={{ numerator, denominator }} />
        <Text className="text-xl font-extrabold text-ink">{name}</Text>
      </View>
      <Note text={note} />
    </ExampleCard>
  );
}

/**
 * Each row is numerator, then denominator. With as const the rows stay pairs of known length, so
 * taking them apart gives two numbers; without it they would widen to plain number arrays. 5/12 is
 * the only row with a denominator from 11 to 99, so it alone illustrates the -avos rule in the
 * page's intro and shouldn't be dropped.
 */
const namedFractions = [
  [1, 2],
  [2, 3],
  [3, 4],
  [5, 8],
  [7, 10],
  [5, 12],
] as const;

/**
 * Takes no props: everything comes from the table above, so a new row there shows up both on
 * screen and in the spoken list without a change here.
 */
function FractionNames() {
  // One name for each row, in the same order. The drawing below looks names up by row index, so
  // this list must not be filtered or sorted on its own.
  const names = namedFractions.map(([numerator, denominator]) => fractionName(numerator, denominator));
  // The spoken version is only the names, joined by commas and closed with a full stop, because
  // the page teaches how a fraction is read aloud. On screen, the minimum width of 140 gives
  // shorter names the same room, which keeps the centred rows lined up instead of shifting with
  // the length of each name.
  return (
    <ExampleCard spoken={`${names.join(', ')}.`}>
      {drawEach(namedFractions, ([numerator, denominator], index) => (
        <View className="flex-row items-center justify-center" style={{ gap: 10.5 }}>
          <FractionNotationView fraction={{ numerator, denominator }} size="compact" />
          <Text className="text-xl font-extrabold text-ink" style={{ minWidth: 140 }}>
            {names[index]}
          </Text>
        </View>
      ))}
    </ExampleCard>
  );
}

/**
 * The JSX in these pages is built while the module loads, so bar, first and fullSquare are used
 * right here and must be ready by then. Numbers are written out by hand and have to agree across
 * expression, figure and note. For 17/5, three wholes use 15 fifths and 2 are left, giving 3 2/5;
 * for 11/4, 2 · 4 + 3 = 11. Where a figure splits its text with a line break, the expression keeps
 * the same content on one line. Pages without worked examples still pass an empty list and put
 * their content in children.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Fracciones',
  pages: {
    // What a fraction is
    'frac-parts': lessonPage({
      title: 'Partes iguales de un todo',
      intro:
        'Abajo, el denominador dice en cuántas partes iguales se divide el todo. Arriba, el numerador dice cuántas se colorean.',
      examples: [],
      children: (
        <>
          <PictureWithFraction
            visual={bar(4, 3)}
            fraction={[3, 4]}
            note={'La barra tiene 4 partes iguales.\n3 están coloreadas.'}
          />
          <Prose text="Cuenta todas las partes, también las que no están coloreadas." />
        </>
      ),
    }),
    'frac-set': lessonPage({
      title: 'Fracción de un conjunto',
      intro: 'Un conjunto también puede ser el todo. Cada objeto es una parte.',
      examples: [],
      children: (
        <PictureWithFraction
          visual={{ kind: 'set', totalItems: 8, highlightedPartIndexes: [0, 2, 4] }}
          fraction={[3, 8]}
          note={'Hay 8 objetos y 3 están coloreados.\nNo importa si están juntos o no.'}
        />
      ),
    }),
    'frac-read': lessonPage({
      title: 'Cómo se leen las fracciones',
      intro: 'Lee el numerador y después el nombre de las partes. De 11 a 99 partes, el nombre termina en -avos.',
      examples: [],
      children: <FractionNames />,
    }),
    'frac-quotient': lessonPage({
      title: 'La fracción es una división',
      intro: 'La raya de la fracción quiere decir «dividido entre». El primer número va arriba.',
      examples: [
        {
          label: 'Escribimos la división',
          expression: '3 : 4 = 3/4',
          note: 'Tres dividido entre cuatro es tres cuartos.',
        },
        {
          label: 'Repartimos',
          story: '2 panetelas entre 5 primos.',
          expression: '2 : 5 = 2/5',
          note: 'A cada primo le tocan dos quintos.',
        },
      ],
    }),

    // Fractions of an amount
    'frac-part-of': lessonPage({
      title: 'Hallar una fracción de un número',
      intro: 'Divide el número entre el denominador. Después multiplica por el numerador.',
      examples: [
        {
          label: 'Un tercio de 15',
          expression: '1/3 de 15: 15 : 3 = 5',
          figure: <FractionLines text={'1/3 de 15\n15 : 3 = 5'} />,
          note: 'Reparte 15 mangos en 3 partes iguales.\nEn cada parte hay 5.',
        },
        {
          label: 'Dos tercios de 15',
          expression: '2/3 de 15: 5 · 2 = 10',
          figure: <FractionLines text={'2/3 de 15\n5 · 2 = 10'} />,
          note: 'Cada tercio son 5.\nToma dos tercios.',
        },
        {
          label: 'Los que quedan',
          expression: '15 − 10 = 5',
          note: 'Resta la parte del total.\nQuedan 5 mangos.',
        },
      ],
    }),
    'frac-what-part': lessonPage({
      title: '¿Qué fracción es una parte?',
      intro: 'La parte va arriba. El total va abajo.',
      examples: [
        {
          label: '2 de 5',
          expression: '2/5',
          note: 'Hay 5 globos y 2 son verdes.',
        },
        {
          label: 'Primero el total',
          expression: '4 + 7 = 11 → 7/11',
          note: 'Hay 4 peces rojos y 7 amarillos.\nSon amarillos 7 de 11.',
        },
      ],
    }),
    'frac-find-total': lessonPage({
      title: 'Hallar el total',
      intro: 'Busca cuánto vale una parte. Repítela tantas veces como dice el denominador.',
      examples: [
        {
          label: 'Un tercio son 4',
          expression: '4 · 3 = 12',
          note: '4 galletas son un tercio del paquete.\nEl paquete entero tiene 3 tercios.',
        },
        {
          label: 'Dos tercios son 8',
          expression: '8 : 2 = 4  →  4 · 3 = 12',
          note: 'Cada tercio son 4.\nEl todo tiene 3 tercios.',
        },
      ],
    }),

    // Improper fractions and mixed numbers
    'frac-proper': lessonPage({
      title: 'Fracciones propias e impropias',
      intro: 'Compara el numerador con el denominador.',
      examples: [
        {
          label: 'Propia',
          expression: '3/5 < 1',
          note: 'Arriba hay menos que abajo.\nEs menos que un entero.',
        },
        {
          label: 'Impropia',
          expression: '7/4 > 1',
          note: 'Arriba hay más que abajo.\nEs más que un entero.',
        },
        {
          label: 'También impropia',
          expression: '6/6 = 1',
          note: 'Arriba y abajo hay lo mismo.\nEs un entero.',
        },
      ],
    }),
    'frac-mixed': lessonPage({
      title: 'Enteros y número mixto',
      intro: 'Cada figura llena es un entero. La que no está llena da la fracción.',
      examples: [
        {
          label: 'Solo enteros',
          expression: '8/4 = 2',
          figure: (
            <Drawn lines="8/4 = 2">
              <PictureBand pictures={[fullSquare, fullSquare]} />
            </Drawn>
          ),
          note: '8 cuartos llenan 2 cuadrados.\nTambién puedes dividir: 8 : 4 = 2.',
        },
        {
          label: 'Número mixto',
          expression: '11/4 = 2 3/4',
          figure: (
            <Drawn lines="11/4 = 2 3/4">
              <MixedNumberVisualView
                presentation="small"
                visual={{ shape: 'square', wholeCount: 2, remainderNumerator: 3, denominator: 4 }}
              />
            </Drawn>
          ),
          note: 'Se lee: dos enteros y tres cuartos.',
        },
      ],
    }),
    'frac-improper-to-mixed': lessonPage({
      title: 'Usamos la división con resto',
      intro:
        'Divide el número de arriba entre el de abajo. El cociente son los enteros. El resto es el nuevo numerador.',
      examples: [
        {
          label: 'Dividimos',
          expression: '17 entre 5 es 3, resto 2',
          figure: <BracketedExpression expression="17 : 5 = [3], resto [2]" />,
          note: 'En 17 quintos caben 3 enteros.\nSobran 2 quintos.',
        },
        {
          label: 'Escribimos el número mixto',
          expression: '17/5 = 3 2/5',
          note: 'El denominador no cambia.',
        },
        {
          label: 'Sin resto',
          expression: '18 : 6 = 3 → 18/6 = 3',
          figure: <FractionLines text={'18 : 6 = 3\n18/6 = 3'} />,
          note: 'Si el resto es 0, la fracción es un número natural.',
        },
      ],
    }),

    // Comparing, and equivalence
    'frac-compare-one': lessonPage({
      title: 'Comparamos con 1',
      intro: 'El 1 es la barra entera. Compara el número de arriba con el de abajo.',
      examples: [
        {
          label: 'Arriba menos que abajo',
          expression: '3/5 < 1',
          figure: (
            <Drawn lines="3/5 < 1">
              <PictureBand pictures={[bar(5, 3)]} />
            </Drawn>
          ),
          note: 'Tres quintos no llenan la barra.',
        },
        {
          label: 'Arriba igual que abajo',
          expression: '4/4 = 1',
          figure: (
            <Drawn lines="4/4 = 1">
              <PictureBand pictures={[bar(4, 4)]} />
            </Drawn>
          ),
          note: 'Cuatro cuartos llenan la barra.',
        },
        {
          label: 'Arriba más que abajo',
          expression: '9/7 > 1',
          figure: (
            <Drawn lines="9/7 > 1">
              <PictureBand pictures={[bar(7, 7), bar(7, 2)]} />
            </Drawn>
          ),
          note: 'Nueve séptimos llenan una barra y sobran dos.',
        },
        {
          label: 'Dos fracciones',
          expression: '3/4 < 7/5',
          note: 'La primera es menor que 1.\nLa segunda es mayor que 1.',
        },
      ],
    }),
    'frac-compare-same': lessonPage({
      title: 'Igual denominador o igual numerador',
      intro: 'Mira qué número se repite y compara los otros dos.',
      examples: [
        {
          label: 'Igual denominador',
          expression: '3/7 < 5/7',
          note: 'Las partes son del mismo tamaño.\n3 partes son menos que 5.',
        },
        {
          label: 'Igual numerador',
          expression: '2/9 < 2/5',
          figure: (
            <Drawn lines="2/9 < 2/5">
              <PictureBand pictures={[bar(9, 2), bar(5, 2)]} />
            </Drawn>
          ),
          note: 'Con más partes en la barra, cada parte es más pequeña.',
        },
      ],
    }),
    'frac-equivalent': lessonPage({
      title: 'Fracciones equivalentes',
      intro: 'Representan la misma parte. Multiplica arriba y abajo por el mismo número.',
      afterIntro: (
        <>
          <PictureWithFraction visual={bar(2, 1)} fraction={[1, 2]} note="La mitad de la barra." />
          <PictureWithFraction visual={bar(10, 5)} fraction={[5, 10]} note="Es la misma parte de la barra." />
        </>
      ),
      examples: [
        {
          label: 'Multiplicamos por 5',
          expression: '1/2 = 5/10',
          note: 'Arriba: 1 · 5 = 5.\nAbajo: 2 · 5 = 10.',
        },
      ],
    }),
  },
});
