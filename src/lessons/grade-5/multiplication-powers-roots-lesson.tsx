/** Grade 5: multiplying natural numbers, their powers and their roots. */
import { Text, View } from 'react-native';
import { Radical } from '@/exercise-ui/text/math-text';
import { classId, epigraphId } from '@/exercises/grade-5/multiplication-powers-roots/multiplication-ids';
import { explainingLesson } from '../epigraph';
import { lessonPage } from '../page/lesson-frame';

/**
 * One colour for each term of the root, shared by the drawn equation and the names under it.
 * `RootTerms` reads these values directly for the index, the radicand and the result, and
 * `rootTerms` copies them into its entries, so a change here reaches both places and the match
 * between number and name survives. Typing a colour straight into either place would break that
 * match. This constant has to stay above `rootTerms`, which reads it while the module loads. `as
 * const` makes the fields read-only for the type checker and keeps the exact strings as types; it
 * does not freeze the object at run time.
 */
const termColors = { index: '#195DB5', radicand: '#855600', root: '#137A4B' } as const;

/**
 * Entries for the row of names, shown from left to right in this order. `name` also serves as the
 * React key in the `map` call, so two entries must not share one. The numbers are strings meant
 * for display, and they repeat what `RootTerms` writes separately as `index={3}`, `radicand="8"`
 * and the text 2. To use another root, change both places together and keep index, radicand and
 * root consistent: here 2 · 2 · 2 = 8. Going to 27 would need the result 3 in the equation and in
 * the last entry, with the index still 3.
 */
const rootTerms = [
  { number: '3', name: 'índice', color: termColors.index },
  { number: '8', name: 'radicando', color: termColors.radicand },
  { number: '2', name: 'raíz', color: termColors.root },
] as const;

/** A cube root whose terms have the colours of their names below. */
function RootTerms() {
  // The equation stands above its row of names. `Radical` draws the index and the radicand, while
  // the equals sign and the result are ordinary text, so the size 34 is written twice and must
  // stay equal. `allowFontScaling={false}` holds that text at its size when the reader enlarges
  // the system font; the names below do not set it and can grow, with `flex-wrap` giving them more
  // rows. The inner `Text` sets a colour alone because nested text inherits size and weight. The
  // `{' '}` after each number is needed, since JSX drops the line break that would otherwise
  // separate it from its name.
  return (
    <View className="items-center" style={{ gap: 10.5 }}>
      <View className="flex-row">
        <Radical
          fontSize={34}
          index={3}
          indexColor={termColors.index}
          radicand="8"
          radicandColor={termColors.radicand}
        />
        <Text allowFontScaling={false} className="text-[34px] leading-[42px] font-extrabold text-ink">
          {'\u00a0=\u00a0'}
          <Text style={{ color: termColors.root }}>2</Text>
        </Text>
      </View>
      <View className="flex-row flex-wrap justify-center gap-x-4 gap-y-1">
        {rootTerms.map(({ number, name, color }) => (
          <Text className="text-lg text-secondary" key={name}>
            <Text className="font-extrabold" style={{ color }}>
              {number}
            </Text>{' '}
            {name}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * Several examples contrast a right result with a tempting wrong one, so new numbers must keep the
 * two apart. √(81 + 144) is √225 = 15, while adding the separate roots gives 9 + 12 = 21. Swapping
 * base and exponent takes 4⁵ = 1 024 to 5⁴ = 625, but the note says "casi siempre" because 2⁴ and
 * 4² are both 16. In 5 000 · 40 the 0 of 20 belongs to 5 · 4, and the four zeros set aside come
 * after it, giving 200 000. `RootTerms` fills the `figure` of the last example in `root-what`,
 * whose `expression` names the same three terms in words.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Multiplicación, potenciación y radicación',
  pages: {
    // Multiplying
    'mult-properties': lessonPage({
      title: 'Propiedades de la multiplicación',
      intro: 'Cambian el orden o la forma de calcular. El resultado es el mismo.',
      examples: [
        { label: 'Conmutativa', expression: '4 · 9 = 9 · 4', note: 'Cambia el orden de los factores.' },
        { label: 'Asociativa', expression: '(5 · 2) · 7 = 5 · (2 · 7)', note: 'Cambia cómo se agrupan los factores.' },
        {
          label: 'Distributiva',
          expression: '6 · (4 + 2) = 6 · 4 + 6 · 2',
          note: 'El 6 multiplica a cada sumando.',
        },
        { label: 'Elemento neutro', expression: '58 · 1 = 58', note: 'Por 1, el número no cambia.' },
      ],
    }),
    'mult-zeros': lessonPage({
      title: 'Multiplicamos con ceros',
      intro: 'Multiplica sin los ceros del final. Después escribe todos esos ceros.',
      examples: [
        { label: 'Ejercicio básico', expression: '5 · 4 = 20', note: 'Para 5 000 · 40, empieza por 5 · 4.' },
        {
          label: 'Agregamos los ceros',
          expression: '5 000 · 40 = 200 000',
          note: 'Al 20 le agregas 4 ceros: 3 del 5 000 y 1 del 40. El cero de 20 se queda.',
        },
      ],
    }),
    'mult-estimate': lessonPage({
      title: 'Estimamos el producto',
      intro:
        'Redondea cada factor según sus lugares: con 2, a la decena; con 3, a la centena; con 4, al millar. Después multiplica.',
      examples: [
        {
          label: 'Redondeamos los factores',
          expression: '4 386 ≈ 4 000\n53 ≈ 50',
          note: 'Un factor de un solo lugar no se redondea.',
        },
        {
          label: 'Multiplicamos',
          expression: '4 000 · 50 = 200 000',
          note: 'El producto 4 386 · 53 está cerca de 200 000.',
        },
      ],
    }),
    'mult-distributive': lessonPage({
      title: 'Descomponemos un factor',
      intro: 'Separa un factor en partes fáciles. Multiplica cada parte y junta los resultados.',
      examples: [
        { label: 'Con una suma', expression: '16 · 13\n= 16 · 10 + 16 · 3\n= 160 + 48 = 208', note: '13 es 10 + 3.' },
        {
          label: 'Con una resta',
          expression: '49 · 11\n= 50 · 11 − 1 · 11\n= 550 − 11 = 539',
          note: '49 es casi 50. Quita el 11 que sobra.',
        },
      ],
    }),
    'mult-order': lessonPage({
      title: 'El orden de las operaciones',
      intro: 'Primero, los paréntesis. Después, la multiplicación. Al final, suma y resta de izquierda a derecha.',
      examples: [
        {
          label: 'Primero la multiplicación',
          expression: '165 − 15 · 8\n= 165 − 120 = 45',
          note: 'No restes 165 − 15 antes de multiplicar.',
        },
        {
          label: 'Primero el paréntesis',
          expression: '(35 + 65) · 4\n= 100 · 4 = 400',
          note: 'El paréntesis manda: primero se suma.',
        },
      ],
    }),
    'mult-multiples': lessonPage({
      title: 'Duplo, triplo, cuádruplo…',
      intro:
        'Cada palabra dice por cuánto multiplicas.\nDuplo: 2. Triplo: 3. Cuádruplo: 4.\nQuíntuplo: 5. Séxtuplo: 6. Séptuplo: 7.',
      examples: [
        {
          label: 'Duplo y triplo',
          expression: '50 · 2 = 100\n50 · 3 = 150',
          note: 'El duplo de 50 es 100.\nEl triplo de 50 es 150.',
        },
        {
          label: 'Cuádruplo y quíntuplo',
          expression: '30 · 4 = 120\n30 · 5 = 150',
          note: 'El cuádruplo de 30 es 120.\nEl quíntuplo de 30 es 150.',
        },
        {
          label: 'Séxtuplo y séptuplo',
          expression: '10 · 6 = 60\n10 · 7 = 70',
          note: 'El séxtuplo de 10 es 60.\nEl séptuplo de 10 es 70.',
        },
      ],
    }),

    // Powers
    'pow-what': lessonPage({
      title: '¿Qué es una potencia?',
      intro: 'Es una forma corta de escribir un producto de factores iguales.',
      examples: [
        {
          label: 'Escribimos la potencia',
          expression: '12 · 12 · 12 = 12³',
          note: 'El 12 es factor 3 veces.\nSe lee «doce al cubo».',
        },
        {
          label: 'Base y exponente',
          expression: '12³ = 1 728',
          note: '12 es la base. 3 es el exponente.\n1 728 es la potencia.',
        },
        {
          label: 'Al cuadrado y al cubo',
          expression: '10² = 10 · 10\n10³ = 10 · 10 · 10',
          note: 'Exponente 2: «al cuadrado».\nExponente 3: «al cubo».',
        },
      ],
    }),
    'pow-compute': lessonPage({
      title: 'Calculamos la potencia',
      intro: 'El exponente dice cuántas veces escribes la base como factor. Después multiplica.',
      examples: [
        { label: 'Multiplicamos', expression: '4⁵ = 4 · 4 · 4 · 4 · 4\n= 1 024', note: 'No es 4 · 5 = 20.' },
        {
          label: 'No se pueden intercambiar',
          expression: '4⁵ = 1 024\n5⁴ = 625',
          note: 'Al cambiar de lugar base y exponente, casi siempre sale otro número. Para comparar, calcula las dos potencias.',
        },
      ],
    }),
    'pow-perfect': lessonPage({
      title: 'Cuadrados y cubos perfectos',
      intro:
        'Si elevas un número natural al cuadrado, sale un cuadrado perfecto. Si lo elevas al cubo, sale un cubo perfecto.',
      examples: [
        {
          label: 'Cuadrados perfectos',
          expression: '1, 4, 9, 16\n25, 36, 49, 64\n81, 100, 121, 144',
          note: 'Son 1², 2², 3² y así hasta 12².',
        },
        {
          label: 'Cubos perfectos',
          expression: '1, 8, 27, 64\n125, 216, 343\n512, 729, 1 000',
          note: 'Son 1³, 2³, 3³ y así hasta 10³.',
        },
      ],
    }),
    'pow-order': lessonPage({
      title: 'Potencias en las operaciones',
      intro: 'Calcula primero la potencia. Si hay un paréntesis, empieza por él.',
      examples: [
        {
          label: 'Primero la potencia',
          expression: '10 · 3² = 10 · 9 = 90',
          note: 'No multipliques 10 · 3 antes de elevar.',
        },
        {
          label: 'Con paréntesis',
          expression: '(7 + 6)² = 13² = 169',
          note: 'Primero suma: 7 + 6 = 13. Después eleva.',
        },
      ],
    }),

    // Roots
    'root-what': lessonPage({
      title: 'La raíz',
      intro: 'Si conoces la potencia y el exponente, la raíz te da la base.',
      examples: [
        {
          label: 'Raíz cuadrada',
          expression: '√49 = 7',
          note: 'Porque 7² = 49.\nEl índice 2 no se escribe.',
        },
        { label: 'Raíz cúbica', expression: '∛8 = 2', note: 'Porque 2³ = 8.' },
        {
          label: 'Sus términos',
          expression: '∛8 = 2: 3 es el índice, 8 es el radicando y 2 es la raíz',
          figure: <RootTerms />,
        },
      ],
    }),
    'root-table': lessonPage({
      title: 'Raíces que conviene recordar',
      intro: 'Los cuadrados perfectos tienen raíz cuadrada exacta. Los cubos perfectos tienen raíz cúbica exacta.',
      examples: [
        {
          label: 'Raíz cuadrada',
          expression: '√16 = 4\nporque 4 · 4 = 16',
          note: '¿Qué número por sí mismo da 16?',
        },
        {
          label: 'Raíz cúbica',
          expression: '∛8 = 2\nporque 2 · 2 · 2 = 8',
          note: '¿Qué número, 3 veces como factor, da 8?',
        },
        {
          label: 'Decenas exactas',
          expression: '√3 600 = 60\nporque 60 · 60 = 3 600',
          note: 'Piensa en 6 · 6 = 36.',
        },
      ],
    }),
    'root-order': lessonPage({
      title: 'Raíces en las operaciones',
      intro:
        'Primero, los paréntesis. Después, potencias y raíces. Luego, multiplicación y división. Al final, suma y resta.',
      examples: [
        {
          label: 'Primero la raíz',
          expression: '10 · √64\n= 10 · 8 = 80',
          note: 'Calcula la raíz antes de multiplicar.',
        },
        {
          label: 'Lo de dentro de la raíz, primero',
          expression: '√(81 + 144)\n= √225 = 15',
          note: 'Suma antes de sacar la raíz.\nNo es 9 + 12 = 21.',
        },
      ],
    }),
  },
});
