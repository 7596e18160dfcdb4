/** Grade 6: Roman years, powers of ten, the number line, numbers between two others, and sequences. */
import { Text, View } from 'react-native';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { formatNumber } from '@/exercises/core/making/generator-helpers';
import { romanSymbols } from '@/exercises/core/numbers/roman-numerals';
import { classId, epigraphId } from '@/exercises/grade-6/natural-numbers/naturals-ids';
import { explainingLesson } from '../epigraph';
import { NumberLine } from '../page/lesson-figures';
import { lessonPage } from '../page/lesson-frame';

/**
 * Spreading into a new array comes first because reverse() works in place and would otherwise turn
 * round the imported list for everyone who shares it. The result runs from the largest value down
 * only as long as romanSymbols itself runs from the smallest up.
 */
const largestFirst = [...romanSymbols].reverse();

/**
 * The spoken label and the visible columns are both built from largestFirst, so what is read aloud
 * keeps the order of what is seen. The flex-1 columns share the width evenly, however many symbols
 * there are.
 */
function SymbolValues() {
  // Makes one running sentence of the pairs: M with 1000 becomes "M es 1000", and commas join it
  // to the next. The value goes in as it is, while the text on screen passes through formatNumber.
  // The closing full stop is added in the label.
  const spoken = largestFirst.map(({ symbol, value }) => `${symbol} es ${value}`).join(', ');
  return (
    <SpokenPicture className="flex-row rounded-card bg-brand-soft px-2 py-3" label={`${spoken}.`}>
      {largestFirst.map(({ symbol, value }) => (
        <View className="flex-1 items-center" key={symbol}>
          <Text className="text-2xl font-extrabold text-brand">{symbol}</Text>
          <Text className="text-sm font-bold text-secondary">{formatNumber(value)}</Text>
        </View>
      ))}
    </SpokenPicture>
  );
}

/**
 * The keys under pages are the ids by which exercises open a page, and the same five stand in
 * narratedPages, so a renamed page has to be renamed there too. The texts are also read by
 * learning-content.test.ts: an expression with a "?" needs a note that names the number after
 * "falta" or "faltan", as "Falta el 23 434" does. The number line has to agree with its example:
 * 1200 plus 7 jumps of 10 is the marker, 1270.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Los números naturales',
  pages: {
    'nat6-roman': lessonPage({
      title: 'Años en números romanos',
      intro:
        'Suma los valores de izquierda a derecha. Pero un símbolo menor delante de uno mayor se resta:\nCM = 900, XC = 90, IX = 9.',
      afterIntro: <SymbolValues />,
      examples: [
        {
          label: 'Leemos',
          expression: 'MCCCXCIV =\n1 000 + 300 + 90 + 4\n= 1394',
          note: 'M es 1 000, CCC es 300, XC es 90 e IV es 4.',
        },
        {
          label: 'Escribimos',
          expression: '1349 =\nM + CCC + XL + IX\n= MCCCXLIX',
          note: 'Separa 1 000, 300, 40 y 9.\nEscribe cada parte.',
        },
      ],
    }),
    'nat6-powers': lessonPage({
      title: 'Cada lugar es una potencia de diez',
      intro:
        'Multiplica cada cifra por el valor de su lugar y suma. El exponente dice cuántas cifras hay a la derecha.',
      examples: [
        {
          label: 'Descomponemos',
          expression: '6 080 245 =\n6 · 10⁶ + 8 · 10⁴ +\n2 · 10² + 4 · 10 + 5',
          note: 'A la derecha del 8 hay 4 cifras: 10⁴.\nLos ceros no se escriben.',
        },
        {
          label: 'Componemos',
          expression: '4 · 10⁵ + 7 · 10³ +\n9 · 10 + 2\n= 407 092',
          note: 'En los lugares que faltan, 10⁴ y 10², van ceros.',
        },
      ],
    }),
    'nat6-line': lessonPage({
      title: 'Leemos la recta numérica',
      intro:
        'Resta los extremos y divide entre el número de saltos: eso vale cada salto. Después cuenta los saltos desde la izquierda.',
      examples: [
        {
          label: 'De 1 200 a 1 300 en 10 saltos',
          expression: 'cada salto: 10\n7 saltos → 1 270',
          note: '1 300 − 1 200 = 100 y 100 : 10 = 10.\nCuenta los saltos, no las rayitas.',
        },
      ],
      children: <NumberLine start={1200} end={1300} marker={1270} />,
    }),
    'nat6-between': lessonPage({
      title: '¿Cuántos números hay entre dos?',
      intro: 'Los extremos no se cuentan. Resta los dos números y quita 1.',
      examples: [
        {
          label: 'Entre 1 097 y 1 105',
          expression: '1 098 … 1 104\n1 105 − 1 097 − 1 = 7',
          note: 'El primero es 1 098 y el último, 1 104.',
        },
        {
          label: 'Entre 15 y 16',
          expression: 'ninguno\n16 − 15 − 1 = 0',
          note: 'Están seguidos: en medio no cabe otro.',
        },
      ],
    }),
    'nat6-sequence': lessonPage({
      title: 'Secuencias de números',
      intro: 'Mira cuánto cambia de un término al siguiente. Comprueba que siempre cambia lo mismo y sigue igual.',
      examples: [
        {
          label: 'Restamos 8 cada vez',
          expression: '23 450; 23 442;\n?; 23 426\n? = 23 434',
          note: '23 442 − 8 = 23 434. Falta el 23 434.',
        },
        {
          label: 'Faltan dos números',
          expression: '50; ?; 44; ?; 38',
          note: 'De 50 a 44 hay dos saltos y se restan 6.\nCada salto resta 3: faltan el 47 y el 41.',
        },
        {
          label: '¿Está el 4 000?',
          expression: '1 250; 2 000;\n2 750; …',
          note: 'Sumamos 750. Siguen 3 500 y 4 250.\nEl 4 000 no está.',
        },
      ],
    }),
  },
});
