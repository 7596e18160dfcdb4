/** Grade 5: fractions of a number, mixed numbers, equivalence, order, the four operations and typical problems. */
import { View } from 'react-native';
import { FractionNumberLineVisual } from '@/exercise-ui/drawings/fraction-number-line';
import { classId, epigraphId } from '@/exercises/grade-5/fractions/fractions-ids';
import { explainingLesson } from '../epigraph';
import { FractionLines } from '../page/fraction-lines';
import { lessonPage } from '../page/lesson-frame';

/**
 * One fraction as a fixed pair, numerator first. The labels inside the tuple only help the reader
 * and the editor: `[14, 4]` has the same type as `[4, 14]`, so a swapped pair compiles and is
 * printed as 14/4. The fixed length does reject a missing or a third term, and `readonly` keeps
 * the pair from being changed in place. Nothing in the type limits the range, so a zero
 * denominator is accepted too. It raises no error in `CrossCheck`, which multiplies and never
 * divides, but the rule of equal products holds just for denominators other than 0.
 */
type Terms = readonly [numerator: number, denominator: number];

/**
 * Shows both cross products so that the pupil can compare them. With a/b on the left and c/d on
 * the right, the fractions are equal exactly when a · d = b · c, provided that neither denominator
 * is 0. The component gives no verdict: whether the products match is said in the `note` of the
 * example, and the `expression` beside it repeats the same numbers by hand. Whoever changes the
 * terms in `fr-cross` must therefore update both strings as well. Its result is a `FractionLines`
 * element, so it fits the `figure` field like the figures written out directly.
 */
function CrossCheck({ left: [a, b], right: [c, d] }: { left: Terms; right: Terms }) {
  // The products are worked out here, so they cannot drift from the factors printed before them.
  // For 4/14 and 6/21 the three lines are `4/14 y 6/21`, `4 · 21 = 84` and `14 · 6 = 84`. For 2/7
  // and 5/14 the products are 28 and 35, which differ. The second product starts with the left
  // denominator, in the same order as the written `expression`, so keep `b` before `c`. Numbers
  // are inserted as they are: a product of 1000 or more would appear without the space that the
  // lessons put between thousands.
  return <FractionLines text={`${a}/${b} y ${c}/${d}\n${a} · ${d} = ${a * d}\n${b} · ${c} = ${b * c}`} />;
}

/**
 * Page keys such as `fr-cross` are plain strings that name a page. Where an example has both
 * `expression` and `figure`, the two tell the same calculation, one as compact text and one drawn,
 * and nothing keeps them in step, so edit them as a pair. On the number line, `denominator` is the
 * number of parts in one unit, while `intervalCount` covers the whole line. With 4 and 8 the line
 * runs from 0 to 2, and `markedIndex: 5` lands on 5/4. Setting `intervalCount` to 4 would end it
 * at 1, before the mark.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Fracciones numéricas',
  pages: {
    // A fraction of a number, and mixed numbers
    'fr-part-of': lessonPage({
      title: 'La fracción de un número',
      intro: 'Para hallar dos quintos de un número, divídelo entre 5 y multiplica por 2.',
      examples: [
        {
          label: 'Dos quintos de 50',
          expression: '2/5 de 50: 50 : 5 = 10 → 10 · 2 = 20',
          figure: <FractionLines text={'2/5 de 50\n50 : 5 = 10\n10 · 2 = 20'} />,
          note: 'Cada quinto de 50 es 10.\nDos quintos son 20.',
        },
        {
          label: 'Qué fracción es',
          expression: '4 de 15 → 4/15',
          note: 'La parte va arriba.\nEl total va abajo.',
        },
      ],
    }),
    'fr-improper': lessonPage({
      title: 'De fracción impropia a número mixto',
      intro: 'Divide el numerador entre el denominador. El cociente son los enteros. El resto es el nuevo numerador.',
      examples: [
        {
          label: 'Dividimos',
          expression: '23 : 4 = 5, resto 3',
          note: 'En 23 cuartos caben 5 enteros.\nSobran 3 cuartos.',
        },
        {
          label: 'Escribimos',
          expression: '23/4 = 5 3/4',
          note: 'Cinco enteros y tres cuartos.\nEl denominador no cambia.',
        },
      ],
    }),
    'fr-mixed': lessonPage({
      title: 'De número mixto a fracción impropia',
      intro: 'Multiplica el entero por el denominador y suma el numerador. El denominador no cambia.',
      examples: [
        {
          label: 'Número mixto',
          expression: '3 2/7 = (3 · 7 + 2)/7 = 23/7',
          figure: <FractionLines text={'3 2/7 = ?/7\n3 · 7 + 2 = 23\n3 2/7 = 23/7'} />,
          note: '3 enteros son 21 séptimos.\nCon 2 más, son 23 séptimos.',
        },
        {
          label: 'Un número natural',
          expression: '10 = 30/3',
          note: 'Cada entero tiene 3 tercios: 10 · 3 = 30.\nAl revés, divide: 30 : 3 = 10.',
        },
      ],
    }),

    // Equivalence
    'fr-cross': lessonPage({
      title: '¿Son equivalentes?',
      intro:
        'Multiplica en cruz: el numerador de cada fracción por el denominador de la otra. Si los productos son iguales, son equivalentes.',
      examples: [
        {
          label: 'Sí son equivalentes',
          expression: '4/14 y 6/21: 4 · 21 = 84 y 14 · 6 = 84',
          figure: <CrossCheck left={[4, 14]} right={[6, 21]} />,
          note: 'Los dos productos son iguales.',
        },
        {
          label: 'No son equivalentes',
          expression: '2/7 y 5/14: 2 · 14 = 28 y 7 · 5 = 35',
          figure: <CrossCheck left={[2, 7]} right={[5, 14]} />,
          note: 'Los productos son distintos.',
        },
      ],
    }),
    'fr-expand': lessonPage({
      title: 'Ampliamos una fracción',
      intro: 'Multiplica el numerador y el denominador por el mismo número. La fracción vale lo mismo.',
      examples: [
        {
          label: 'Por 3',
          expression: '4/11 = 12/33',
          note: 'Arriba: 4 · 3 = 12.\nAbajo: 11 · 3 = 33.',
        },
        {
          label: 'Hasta un denominador',
          expression: '3/10 = ?/40: 40 : 10 = 4 y 3 · 4 = 12, así que 3/10 = 12/40',
          figure: <FractionLines text={'3/10 = ?/40\n40 : 10 = 4\n3 · 4 = 12\n3/10 = 12/40'} />,
          note: 'El 10 se multiplicó por 4.\nMultiplica también el 3: falta el 12.',
        },
      ],
    }),
    'fr-simplify': lessonPage({
      title: 'Simplificamos una fracción',
      intro:
        'Divide el numerador y el denominador entre un número que los divida a los dos exactamente. Sigue hasta que no puedas más.',
      examples: [
        {
          label: 'Paso a paso',
          expression: '30/66 = 15/33 = 5/11',
          note: 'Primero entre 2. Después entre 3.',
        },
        {
          label: 'De una vez',
          expression: '30/66 = 5/11',
          note: 'Entre 6, el mayor número que divide a 30 y a 66: su máximo común divisor.',
        },
        {
          label: 'Ya no se puede simplificar',
          expression: '5/11',
          note: 'Solo el 1 divide a 5 y a 11.',
        },
      ],
    }),

    // Order
    'fr-compare': lessonPage({
      title: 'Comparamos fracciones',
      intro:
        'Si tienen un número igual, arriba o abajo, compara el otro. Si los dos son distintos, busca un denominador común o multiplica en cruz.',
      examples: [
        {
          label: 'Igual denominador',
          expression: '7/15 > 4/15',
          note: 'Es mayor la de mayor numerador.',
        },
        {
          label: 'Igual numerador',
          expression: '9/10 > 9/13',
          note: 'Es mayor la de menor denominador: sus partes son más grandes.',
        },
        {
          label: 'Términos distintos',
          expression: '2/3 y 3/4 → 8/12 < 9/12, así que 2/3 < 3/4',
          figure: <FractionLines text={'2/3 y 3/4\n8/12 < 9/12\n2/3 < 3/4'} />,
          note: 'Compara 8 y 9. En cruz sale igual:\n2 · 4 = 8 y 3 · 3 = 9.',
        },
        {
          label: 'Pueden ser iguales',
          expression: '3/7 = 6/14: 3 · 2 = 6 y 7 · 2 = 14',
          figure: <FractionLines text={'3/7 = 6/14\n3 · 2 = 6 y 7 · 2 = 14'} />,
          note: 'La primera, ampliada por 2, es la segunda.',
        },
      ],
    }),
    'fr-common': lessonPage({
      title: 'Reducimos a un común denominador',
      intro:
        'El menor denominador común es el mcm de los denominadores: su primer múltiplo común. Después amplía cada fracción.',
      examples: [
        {
          label: 'El denominador común',
          expression: '5/8 y 7/10: mcm (8; 10) = 40',
          figure: <FractionLines text={'5/8 y 7/10\nmcm (8; 10) = 40'} />,
          note: 'Múltiplos de 10: 10, 20, 30, 40.\nEl 40 también es múltiplo de 8.\n8 · 10 = 80 sirve, pero no es el menor.',
        },
        {
          label: 'Ampliamos',
          expression: '5/8 = 25/40 y 7/10 = 28/40',
          figure: <FractionLines text={'5/8 = 25/40\n7/10 = 28/40'} />,
          note: 'La primera por 5: 8 · 5 = 40.\nLa segunda por 4: 10 · 4 = 40.',
        },
      ],
    }),
    'fr-order': lessonPage({
      title: 'Ordenamos fracciones',
      intro: 'Escribe todas con el mismo denominador y ordena los numeradores.',
      examples: [
        {
          label: 'Al mismo denominador',
          expression: '1/2; 3/4; 5/8\n4/8; 6/8; 5/8',
          note: 'Ahora compara 4, 6 y 5.',
        },
        {
          label: 'De menor a mayor',
          expression: '1/2 < 5/8 < 3/4',
          note: 'Escribe otra vez las fracciones del principio.',
        },
      ],
    }),
    'fr-number-line': lessonPage({
      title: 'Fracciones en el rayo numérico',
      intro:
        'Cuenta los tramos iguales entre 0 y 1: es el denominador. Cuenta los saltos desde 0 hasta el punto: es el numerador.',
      examples: [
        {
          label: 'De 0 a 1 en 10 tramos',
          expression: '3 saltos → 3/10',
          figure: (
            <View style={{ gap: 10.5 }}>
              <FractionLines text="3 saltos → 3/10" />
              <FractionNumberLineVisual
                line={{ denominator: 10, intervalCount: 10, markedIndex: 3, labelMode: 'endpoints' }}
                showMarkedValue
                variant="plain"
              />
            </View>
          ),
          note: 'Cuenta los tramos, no las rayitas.\nEn el 0 todavía no hay ningún salto.',
        },
        {
          label: 'Después del 1',
          expression: '5 saltos de 1/4 → 5/4',
          figure: (
            <View style={{ gap: 10.5 }}>
              <FractionLines text="5 saltos de 1/4 → 5/4" />
              <FractionNumberLineVisual
                line={{ denominator: 4, intervalCount: 8, markedIndex: 5, labelMode: 'endpoints' }}
                showMarkedValue
                variant="plain"
              />
            </View>
          ),
          note: 'De 0 a 2 hay 8 tramos, pero de 0 a 1 hay 4.\nDespués del 1, sigue contando.',
        },
      ],
    }),

    // Adding and subtracting
    'fr-add-like': lessonPage({
      title: 'Igual denominador',
      intro: 'Las partes son del mismo tamaño. Suma o resta los numeradores. El denominador no cambia.',
      examples: [
        {
          label: 'Suma',
          expression: '2/9 + 5/9 = 7/9',
          note: '2 novenos y 5 novenos son 7 novenos.',
        },
        {
          label: 'Resta',
          expression: '7/10 − 3/10 = 4/10',
          note: 'Los denominadores no se restan.',
        },
        {
          label: 'Lo que falta',
          expression: '3/8 + ?/8 = 7/8',
          note: '7 − 3 = 4. Faltan 4 octavos.',
        },
      ],
    }),
    'fr-add-unlike': lessonPage({
      title: 'Distinto denominador',
      intro: 'Primero escribe las fracciones con su menor denominador común. Después suma o resta los numeradores.',
      examples: [
        {
          label: 'Suma',
          expression: '1/2 + 2/7\n= 7/14 + 4/14 = 11/14',
          note: 'El mcm de 2 y 7 es 14.\n14 : 2 = 7: multiplica el 1 y el 2 por 7.',
        },
        {
          label: 'Resta',
          expression: '7/8 − 3/10\n= 35/40 − 12/40 = 23/40',
          note: 'El mcm de 8 y 10 es 40, no 80.',
        },
        {
          label: 'Cuidado',
          expression: '1/2 + 2/7 ≠ 3/9',
          note: 'Los denominadores no se suman.',
        },
      ],
    }),

    // Multiplying and dividing
    'fr-multiply': lessonPage({
      title: 'Multiplicamos fracciones',
      intro:
        'Multiplica numerador por numerador y denominador por denominador. Si simplificas antes, los números son más pequeños.',
      examples: [
        {
          label: 'Por un natural',
          expression: '2 · 7/10 = 14/10\n= 7/5',
          note: 'El natural multiplica solo al numerador.\nDespués, simplifica.',
        },
        {
          label: 'Dos fracciones',
          expression: '2/5 · 4/9 = 8/45',
          note: 'Arriba: 2 · 4 = 8.\nAbajo: 5 · 9 = 45.',
        },
        {
          label: 'Simplificando antes',
          expression: '3/10 · 5/9\n= 1/2 · 1/3 = 1/6',
          note: 'El 3 y el 9, entre 3.\nEl 5 y el 10, entre 5.',
        },
      ],
    }),
    'fr-reciprocal': lessonPage({
      title: 'El recíproco',
      intro:
        'Para hallar el recíproco, cambia de lugar el numerador y el denominador. Una fracción por su recíproco da 1.',
      examples: [
        {
          label: 'De una fracción',
          expression: '3/10 → 10/3; 3/10 · 10/3 = 30/30 = 1',
          figure: <FractionLines text={'3/10 → 10/3\n3/10 · 10/3\n= 30/30 = 1'} />,
          note: 'El 3 baja y el 10 sube.',
        },
        {
          label: 'De un natural',
          expression: '15 = 15/1 → 1/15',
          note: 'Primero escribe el número como fracción.',
        },
        {
          label: 'De un número mixto',
          expression: '2 1/2 = 5/2 → 2/5',
          figure: <FractionLines text={'2 1/2 = 5/2\n5/2 → 2/5'} />,
          note: 'Primero pásalo a fracción impropia.',
        },
      ],
    }),
    'fr-divide': lessonPage({
      title: 'Dividimos fracciones',
      intro: 'Multiplica la primera fracción por el recíproco de la segunda.',
      examples: [
        {
          label: 'Entre una fracción',
          expression: '2/3 : 4/5\n= 2/3 · 5/4\n= 10/12 = 5/6',
          note: 'Solo cambia la segunda fracción.\nDespués, simplifica.',
        },
        {
          label: 'Entre un natural',
          expression: '3/8 : 2\n= 3/8 · 1/2 = 3/16',
          note: 'El recíproco de 2 es un medio.',
        },
      ],
    }),

    // Typical problems
    'frp-part': lessonPage({
      title: 'Una fracción de un número',
      intro:
        'Una fracción de un número es la fracción por ese número. Divide entre el denominador y multiplica por el numerador.',
      examples: [
        {
          label: 'Fracción propia',
          expression: '3/4 de 80 = 3/4 · 80: 80 : 4 = 20 → 20 · 3 = 60',
          figure: <FractionLines text={'3/4 de 80\n= 3/4 · 80\n80 : 4 = 20\n20 · 3 = 60'} />,
          note: 'La fracción es menor que 1.\nEl resultado es menor que 80.',
        },
        {
          label: 'Fracción impropia',
          expression: '5/4 de 40 = 5/4 · 40: 40 : 4 = 10 → 10 · 5 = 50',
          figure: <FractionLines text={'5/4 de 40\n= 5/4 · 40\n40 : 4 = 10\n10 · 5 = 50'} />,
          note: 'La fracción es mayor que 1.\nEl resultado es mayor que 40.',
        },
      ],
    }),
    'frp-what': lessonPage({
      title: '¿Qué parte es?',
      intro: 'Divide el primer número entre el segundo: escribe la división como fracción y simplifica.',
      examples: [
        {
          label: 'Menor de mayor',
          expression: '14 de 20 = 14/20 = 7/10',
          figure: <FractionLines text={'14 de 20 → 14/20\n= 7/10'} />,
          note: 'Simplifica entre 2.\n14 es menor que 20: es propia.',
        },
        {
          label: 'Mayor de menor',
          expression: '25 de 10 = 25/10 = 5/2',
          figure: <FractionLines text={'25 de 10 → 25/10\n= 5/2'} />,
          note: 'Simplifica entre 5.\n25 es mayor que 10: es impropia.',
        },
      ],
    }),
    'frp-total': lessonPage({
      title: 'Hallar el número si conoces una parte',
      intro: 'Si sabes una parte y qué fracción del número es, divide la parte entre la fracción.',
      examples: [
        {
          label: 'Conocemos una parte',
          expression: '3/10 de ? = 9: 9 : 3/10 = 9 · 10/3 = 90/3 = 30',
          figure: <FractionLines text={'3/10 de ? = 9\n9 : 3/10 = 9 · 10/3\n= 90/3 = 30'} />,
          note: 'Falta el 30. Comprueba:\n30 : 10 = 3 y 3 · 3 = 9.',
        },
      ],
    }),
  },
});
