/** Grade 5: decimal expressions, from the places after the comma to calculations with several operations. */
import { DecimalNumberLine } from '@/exercise-ui/drawings/decimal-number-line';
import { ColumnOperation } from '@/exercise-ui/text/column-operation';
import { classId, epigraphId } from '@/exercises/grade-5/decimals/decimals-ids';
import { explainingLesson } from '../epigraph';
import { Figure, lessonPage } from '../page/lesson-frame';

/**
 * Figures repeat their example by hand, so both must change together. In a column operation the
 * brackets mark the zero filled in to even out the places: '12,7[0]' stands for the 12,70 of the
 * expression. The number line takes a whole coefficient and a scale that counts the digits after
 * the comma: 76 with scale 1 is 7,6, and 7 with scale 0 is 7. Its marker has to agree with the
 * caption and with the first example, six jumps of 0,1 after 7. Line breaks inside expressions and
 * notes are typed as \n where a new step begins.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Expresiones decimales',
  pages: {
    // Writing and reading
    'dec-notation': lessonPage({
      title: 'Fracciones decimales',
      intro: 'Cuenta los ceros del denominador: son las cifras que van después de la coma.',
      examples: [
        {
          label: 'Décimas',
          expression: '12/10 = 1,2',
          note: 'El 10 tiene un cero: una cifra.',
        },
        {
          label: 'Centésimas',
          expression: '307/100 = 3,07',
          note: 'El 100 tiene dos ceros: dos cifras.',
        },
        {
          label: 'Milésimas',
          expression: '45/1000 = 0,045',
          note: 'Deben ser tres cifras.\nUn 0 llena el lugar vacío.',
        },
        {
          label: 'Al revés',
          expression: '2,45 = 245/100',
          note: 'Dos cifras después de la coma: denominador 100. No simplifiques.',
        },
      ],
    }),
    'dec-places': lessonPage({
      title: 'Los lugares después de la coma',
      intro:
        'Después de la coma van las décimas, las centésimas y las milésimas. Cada lugar vale diez veces menos que el anterior.',
      examples: [
        {
          label: 'En 5,284',
          expression: '2 décimas\n8 centésimas\n4 milésimas',
          note: 'El 5, antes de la coma, son unidades.',
        },
        {
          label: 'Relación entre los lugares',
          expression: '1 décima = 10 centésimas\n1 centésima = 10 milésimas',
          note: '6 décimas son 60 centésimas o 600 milésimas: 0,6 = 0,60 = 0,600.',
        },
        {
          label: 'En milésimas',
          expression: '0,15 = 150 milésimas',
          note: 'Escribe tres cifras después de la coma: 0,150.',
        },
      ],
    }),
    'dec-reading': lessonPage({
      title: 'Cómo se leen',
      intro: 'Lee como un número las cifras que van después de la coma. Di al final el nombre del último lugar.',
      examples: [
        { label: 'Sin parte entera', expression: '0,09', note: 'El 9 está en las centésimas:\n«nueve centésimas».' },
        {
          label: 'Con parte entera',
          expression: '4,6',
          note: 'Primero, la parte entera:\n«cuatro y seis décimas».',
        },
      ],
    }),

    // Order
    'dcmp-compare': lessonPage({
      title: 'Comparamos expresiones decimales',
      intro:
        'Compara primero las partes enteras. Si son iguales, compara las décimas; después, las centésimas y las milésimas.',
      examples: [
        { label: 'Distinta parte entera', expression: '12,3 > 11,8', note: '12 es mayor que 11.' },
        {
          label: 'Igual parte entera',
          expression: '10,7 > 10,65',
          note: 'Escribe las dos con dos cifras: 10,70 y 10,65.\n70 es mayor que 65.',
        },
        { label: 'Iguales', expression: '10,4 = 10,40', note: 'El 0 del final no cambia el valor.' },
      ],
    }),
    'dcmp-zeros': lessonPage({
      title: 'Ceros a la derecha',
      intro: 'Los ceros del final no cambian el valor. Un 0 entre la coma y otra cifra sí lo cambia.',
      examples: [
        { label: 'Mismo valor', expression: '12,4 = 12,40 = 12,400', note: 'El 4 sigue en las décimas.' },
        { label: 'Valor distinto', expression: '12,4 ≠ 12,04', note: 'El 4 pasó a las centésimas: ahora vale menos.' },
      ],
    }),
    'dcmp-between': lessonPage({
      title: 'Un número entre dos',
      intro: 'Entre dos expresiones decimales siempre hay otras. Agrega una cifra más después de la coma y las verás.',
      examples: [
        {
          label: 'Entre 5,6 y 5,7',
          expression: '5,60 < 5,63 < 5,70',
          note: '63 está entre 60 y 70.\nTambién sirven 5,61; 5,62; 5,64…',
        },
      ],
    }),
    'dcmp-number-line': lessonPage({
      title: 'Decimales en el rayo numérico',
      intro: 'Entre los dos números hay 10 tramos iguales. Cuenta los saltos desde el número de la izquierda.',
      examples: [
        {
          label: 'De 7 a 8',
          expression: '7 y 6 saltos de 0,1\n= 7,6',
          note: 'De 7 a 8 hay 1 unidad:\ncada salto es una décima.',
        },
        {
          label: 'De 5,4 a 5,5',
          expression: '5,4 y 3 saltos de 0,01\n= 5,43',
          note: 'De 5,4 a 5,5 hay 1 décima:\ncada salto es una centésima.',
        },
      ],
      children: (
        <Figure caption="El punto está 6 saltos después de 7: es 7,6.">
          <DecimalNumberLine
            presentation={{
              start: { coefficient: 7, scale: 0 },
              end: { coefficient: 8, scale: 0 },
              marker: { coefficient: 76, scale: 1 },
            }}
          />
        </Figure>
      ),
    }),
    'dcmp-fraction': lessonPage({
      title: 'De fracción común a expresión decimal',
      intro: 'Amplía la fracción hasta que el denominador sea 10, 100 o 1 000. Después escríbela con coma.',
      examples: [
        {
          label: 'Hasta 100',
          expression: '11/20 = 55/100 = 0,55',
          note: 'Amplía por 5: 20 · 5 = 100 y 11 · 5 = 55.',
        },
        {
          label: 'Hasta 100',
          expression: '3/50 = 6/100 = 0,06',
          note: 'Amplía por 2. Son 6 centésimas: en las décimas va un 0.',
        },
        {
          label: 'Mayor que 1',
          expression: '7/4 = 175/100 = 1,75',
          note: 'Amplía por 25: 4 · 25 = 100 y 7 · 25 = 175.',
        },
      ],
    }),

    // Adding and subtracting
    'dsum-comma': lessonPage({
      title: 'Coma debajo de coma',
      intro: 'Escribe coma debajo de coma. Llena con ceros los lugares vacíos y suma cada lugar con el suyo.',
      examples: [
        {
          label: 'Completamos',
          expression: '12,70 + 3,85 = 16,55',
          figure: <ColumnOperation operands={['12,7[0]', '3,85']} operator="+" result="16,55" />,
          note: '7 + 8 = 15 décimas.\nEscribe 5 y lleva 1 a las unidades.',
        },
        {
          label: 'Cuidado',
          expression: '3,4 + 1,25 ≠ 1,59',
          note: 'El 4 son décimas: va sobre el 2.\n3,40 + 1,25 = 4,65.',
        },
      ],
    }),
    'dsum-subtract': lessonPage({
      title: 'Restamos expresiones decimales',
      intro: 'Escribe coma debajo de coma. Si al número de arriba le faltan lugares, llénalos con ceros.',
      examples: [
        {
          label: 'Desde un natural',
          expression: '12,0 − 0,7 = 11,3',
          figure: <ColumnOperation operands={['12,[0]', '0,7']} operator="−" result="11,3" />,
          note: '12 es lo mismo que 12,0.\nToma 1 unidad: 10 − 7 = 3 décimas.',
        },
        {
          label: 'Completando',
          expression: '14,30 − 1,85 = 12,45',
          figure: <ColumnOperation operands={['14,3[0]', '1,85']} operator="−" result="12,45" />,
          note: 'Comprueba: 12,45 + 1,85 = 14,30.',
        },
        {
          label: 'Lo que falta',
          expression: '0,35 + ? = 1\n? = 1 − 0,35 = 0,65',
          note: 'Resta del total la parte que conoces.\nFalta 0,65.',
        },
      ],
    }),

    // Multiplying and dividing
    'dmul-product': lessonPage({
      title: 'Multiplicamos expresiones decimales',
      intro:
        'Multiplica sin mirar las comas. El producto tiene tantas cifras decimales, después de la coma, como los dos factores juntos.',
      examples: [
        { label: 'Por un natural', expression: '1,3 · 4 = 5,2', note: '13 · 4 = 52. Hay una cifra decimal: 5,2.' },
        {
          label: 'Dos decimales',
          expression: '1,2 · 0,3 = 0,36',
          note: '12 · 3 = 36.\nUna cifra y otra son dos: 0,36.',
        },
        {
          label: 'Ceros delante',
          expression: '0,15 · 0,3 = 0,045',
          note: '15 · 3 = 45. Deben ser tres cifras:\nescribe un 0 delante del 45.',
        },
        {
          label: 'Cero al final',
          expression: '1,5 · 0,4\n= 0,60 = 0,6',
          note: '15 · 4 = 60. Primero pon la coma.\nDespués puedes quitar el 0 del final.',
        },
      ],
    }),
    'dmul-power': lessonPage({
      title: 'Por 10, 100 y 1 000',
      intro:
        'La coma se mueve tantos lugares como ceros hay. Al multiplicar, a la derecha. Al dividir, a la izquierda.',
      examples: [
        { label: 'Multiplicar', expression: '2,305 · 100 = 230,5', note: 'Dos lugares a la derecha.' },
        {
          label: 'Completar ceros',
          expression: '0,6 · 1 000 = 600',
          note: 'Tres lugares a la derecha.\nLos lugares vacíos llevan 0.',
        },
        {
          label: 'Dividir',
          expression: '0,6 : 100 = 0,006',
          note: 'Dos lugares a la izquierda.\nLos lugares vacíos llevan 0.',
        },
      ],
    }),
    'dmul-combined': lessonPage({
      title: 'Operaciones combinadas',
      intro: 'Primero, los paréntesis. Después, la multiplicación. Al final, suma y resta en orden.',
      examples: [
        {
          label: 'Primero la multiplicación',
          expression: '1,2 · 3 + 0,5\n= 3,6 + 0,5\n= 4,1',
          note: 'Suma el 0,5 al final.',
        },
        {
          label: 'Primero el paréntesis',
          expression: '(4,2 − 0,5) · 2\n= 3,7 · 2\n= 7,4',
          note: 'Resta antes de multiplicar.',
        },
      ],
    }),
  },
});
