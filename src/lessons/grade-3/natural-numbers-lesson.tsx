/** Grade 3: the natural numbers up to 10 000, with patterns, rounding, length, money and data. */
import { DataChart } from '@/exercise-ui/drawings/data-chart-view';
import { classId, epigraphId } from '@/exercises/grade-3/natural-numbers/natural-ids';
import { explainingLesson } from '../epigraph';
import { NumberLine, ShapeExample, UnitLadder } from '../page/lesson-figures';
import { Figure, lessonPage } from '../page/lesson-frame';

/**
 * Pages with bracketed expressions also give a bracketLegend that says what the marks mean. Braces
 * make a second group: in [7]4{7} the first 7 pairs with [700] and the last with {7}. Place 7 of
 * the sequence is 35 + 6 · 20 = 155, six steps after the first. Chart rows hold real amounts, not
 * symbols: value 8 with perSymbol 2 gives the 4 drawings of the example, and with step 5 a bar of
 * 15 reaches the third line. The number line marks 9 300, three jumps of 100 from 9 000. Examples
 * may be empty, as in nat3-shapes, where children carry them.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Los números naturales hasta 10 000',
  pages: {
    'nat3-multiples': lessonPage({
      title: 'Contar con múltiplos',
      intro: 'Al contar, suma siempre lo mismo. En la recta, cuenta los saltos desde el número de la izquierda.',
      examples: [
        { label: 'De 100 en 100', expression: '9 700; 9 800; 9 900; 10 000', note: 'Cada vez sumas 100.' },
        { label: 'De 1 000 en 1 000', expression: '1 000; 2 000; 3 000', note: 'Cada vez sumas 1 000.' },
      ],
      children: (
        <Figure caption="De 9 000 a 10 000 hay 10 saltos iguales de 100. Con 3 saltos llegas a 9 300.">
          <NumberLine start={9000} end={10_000} marker={9300} />
        </Figure>
      ),
    }),
    'nat3-is-multiple': lessonPage({
      title: '¿Es múltiplo?',
      intro: 'Mira en cuántos ceros termina el número.',
      examples: [
        {
          label: 'Múltiplo de 10',
          expression: '2\u00a047[0]',
          bracketed: true,
          note: 'Termina en un cero por lo menos.',
        },
        {
          label: 'Múltiplo de 100',
          expression: '6\u00a04[00] sí · 6\u00a043[0] no',
          bracketed: true,
          note: 'Termina en dos ceros por lo menos.',
        },
        {
          label: 'Múltiplo de 1 000',
          expression: '1\u00a0[000] sí · 1\u00a05[00] no',
          bracketed: true,
          note: 'Termina en tres ceros por lo menos.',
        },
      ],
      bracketLegend: 'Ceros al final',
    }),
    'nat3-regroup': lessonPage({
      title: 'Diez forman uno del siguiente lugar',
      intro: '10 unidades forman 1 decena.\n10 decenas forman 1 centena.\n10 centenas forman 1 millar.',
      examples: [
        { label: 'Agrupar', expression: '30 unidades = 3 decenas', note: 'Haz grupos de 10: 30 : 10 = 3.' },
        { label: 'Desagrupar', expression: '5 decenas = 50 unidades', note: 'Cada decena tiene 10: 5 · 10 = 50.' },
      ],
    }),
    'nat3-compose': lessonPage({
      title: 'El valor de cada cifra',
      intro: 'Cada cifra vale según su lugar. En un lugar vacío se escribe 0.',
      examples: [
        { label: 'Componer', expression: '600 + 8 = 608', note: 'No hay decenas. En su lugar va un 0.' },
        {
          label: 'Descomponer',
          expression: '[7]4{7} = [700] + 40 + {7}',
          bracketed: true,
          note: 'El primer 7 vale 700.\nEl último 7 vale 7.',
        },
      ],
      bracketLegend: 'La cifra y lo que vale',
    }),
    'nat3-read': lessonPage({
      title: 'Escribir números con cifras',
      intro:
        'Escribe en orden los millares, las centenas, las decenas y las unidades. Pon un 0 en cada lugar que no se nombra.',
      examples: [
        {
          label: 'Sin ceros',
          expression: 'seis mil cuatrocientos doce\n= 6 412',
          note: '6 millares, 4 centenas, 1 decena y 2 unidades.',
        },
        {
          label: 'Con ceros',
          expression: 'tres mil siete\n= 3 007',
          note: 'No se nombran centenas ni decenas.\nVan dos ceros.',
        },
      ],
    }),
    'nat3-neighbors': lessonPage({
      title: 'Antecesor y sucesor',
      intro: 'El antecesor tiene 1 menos.\nEl sucesor tiene 1 más.',
      examples: [
        {
          label: 'Dentro de una decena',
          expression: '4 535 ← 4 536 → 4 537',
          note: 'Solo cambian las unidades.',
        },
        {
          label: 'Al cambiar de decena',
          expression: '2 479 ← 2 480 → 2 481',
          note: 'Justo antes de 2 480 está 2 479.',
        },
        {
          label: 'Al cambiar de millar',
          expression: '999 ← 1 000 → 1 001',
          note: 'Justo antes de 1 000 está 999.',
        },
      ],
    }),
    'nat3-compare': lessonPage({
      title: 'Comparar números',
      intro:
        'El número con más lugares es mayor. Si tienen los mismos, compara desde la izquierda: decide la primera cifra distinta.',
      examples: [
        { label: 'Distintos lugares', expression: '987 < 1 024', note: '987 tiene 3 lugares. 1 024 tiene 4.' },
        {
          label: 'Mismos lugares',
          expression: '4\u00a06[8]2 > 4\u00a06[2]8',
          bracketed: true,
          note: 'Los dos tienen 4 millares y 6 centenas.\n8 decenas son más que 2 decenas.',
        },
      ],
      bracketLegend: 'La primera cifra distinta',
    }),
    'nat3-order': lessonPage({
      title: 'Ordenar de menor a mayor',
      intro:
        'Con menos lugares, el número es menor. Con los mismos, compara desde la izquierda. Escribe cada vez el menor de los que quedan.',
      examples: [
        {
          label: 'Distintos lugares',
          expression: '806; 1 250; 589\n→ 589; 806; 1 250',
          note: '1 250 tiene 4 lugares: va al final.',
        },
        {
          label: 'Mismos lugares',
          expression: '6 418; 6 184; 6 481; 6 148\n→ 6 148; 6 184; 6 418; 6 481',
          note: 'Todos tienen 6 millares.\nPrimero van los que tienen 1 centena.',
        },
      ],
    }),
    'nat3-sequence': lessonPage({
      title: 'Secuencias numéricas',
      intro: 'La regla dice cuánto sumas o restas para llegar al número siguiente. Siempre es lo mismo.',
      examples: [
        { label: 'Sumar 20', expression: '35; 55; 75; 95; …', note: '35 + 20 = 55 y 55 + 20 = 75.' },
        { label: 'Restar 100', expression: '4 600; 4 500; 4 400; 4 300; …', note: '4 600 − 100 = 4 500.' },
        {
          label: 'Lugar 7',
          expression: '35; 55; 75; 95;\n[115]; [135]; [155]',
          bracketed: true,
          note: 'Sigue sumando 20.\nEn el lugar 7 está el 155.',
        },
      ],
      bracketLegend: 'Números que agregamos',
    }),
    'nat3-shapes': lessonPage({
      title: 'Secuencias de figuras',
      intro: 'Busca el grupo de figuras que se repite en el mismo orden. Después sigue repitiéndolo.',
      examples: [],
      children: (
        <>
          <ShapeExample
            label="Grupo de tres"
            sequence="★ ▲ ● ★ ▲ □"
            answer="●"
            note={'Se repite:\nestrella, triángulo, círculo.'}
          />
          <ShapeExample
            label="Figura repetida"
            sequence="■ ■ ▲ ■ ■ □"
            answer="▲"
            note={'Se repite:\ncuadrado, cuadrado, triángulo.'}
          />
        </>
      ),
    }),
    'nat3-round-hundred': lessonPage({
      title: 'Redondear a múltiplos de 100',
      intro:
        'Mira la cifra de las decenas. Con 0, 1, 2, 3 o 4, baja al múltiplo de 100 anterior. Con 5, 6, 7, 8 o 9, sube al siguiente.',
      examples: [
        { label: '4 decenas: hacia abajo', expression: '143 ≈ 100', note: '143 está entre 100 y 200.\nBaja a 100.' },
        {
          label: '5 decenas: hacia arriba',
          expression: '1 058 ≈ 1 100',
          note: '1 058 está entre 1 000 y 1 100.\nSube a 1 100.',
        },
        {
          label: '¿Qué números dan 1 000?',
          expression: '950 … 1 049 ≈ 1 000',
          note: 'Todos los números de 950 a 1 049.',
        },
      ],
      children: <NumberLine start={1000} end={1100} marker={1058} markerLabel={'1\u00a0058'} />,
    }),
    'nat3-round-thousand': lessonPage({
      title: 'Redondear a múltiplos de 1 000',
      intro:
        'Mira la cifra de las centenas. Con 0, 1, 2, 3 o 4, baja al múltiplo de 1 000 anterior. Con 5, 6, 7, 8 o 9, sube al siguiente.',
      examples: [
        {
          label: '4 centenas: hacia abajo',
          expression: '1 420 ≈ 1 000',
          note: '1 420 está entre 1 000 y 2 000.\nBaja a 1 000.',
        },
        {
          label: '5 centenas: hacia arriba',
          expression: '9 500 ≈ 10 000',
          note: '9 500 está entre 9 000 y 10 000.\nSube a 10 000.',
        },
        {
          label: '8 centenas: hacia arriba',
          expression: '9 800 ≈ 10 000',
          note: 'También está entre 9 000 y 10 000.\nSube a 10 000.',
        },
      ],
    }),
    'nat3-zeros': lessonPage({
      title: 'Calcular con múltiplos',
      intro: 'Quita los mismos ceros a los dos números y calcula. Después escríbelos otra vez.',
      examples: [
        { label: 'Múltiplos de 100', expression: '400 + 500 = 900', note: '4 + 5 = 9. Escribe dos ceros: 900.' },
        {
          label: 'Múltiplos de 1 000',
          expression: '10 000 − 1 000 = 9 000',
          note: '10 − 1 = 9. Escribe tres ceros: 9 000.\nResta para saber cuánto queda, cuánto falta o cuántos más hay.',
        },
        {
          label: 'Número que falta',
          expression: '500 + ? = 800',
          note: '5 + 3 = 8. Escribe dos ceros.\nFalta el 300.',
        },
      ],
    }),
    'nat3-times10': lessonPage({
      title: 'Multiplicar por 10 y por 100',
      intro: 'Por 10, escribe un cero más al final.\nPor 100, escribe dos ceros más.',
      examples: [
        { label: 'Por 10', expression: '56 · 10 = 560', note: 'Escribe 56 y un cero.' },
        { label: 'Por 100', expression: '38 · 100 = 3 800', note: 'Escribe 38 y dos ceros.' },
      ],
    }),
    'nat3-divide10': lessonPage({
      title: 'Dividir entre 10 y entre 100',
      intro:
        'Un número es divisible por 10 si su última cifra es 0, y por 100 si las dos últimas son 0. Al dividir, quita esos ceros.',
      examples: [
        { label: 'Entre 10', expression: '1 000 : 10 = 100', note: 'Quita un cero.' },
        { label: 'Entre 100', expression: '10 000 : 100 = 100', note: 'Quita dos ceros.' },
      ],
    }),
    'nat3-length': lessonPage({
      title: 'Convertir longitudes',
      intro: 'A una unidad menor: multiplica.\nA una unidad mayor: divide.',
      examples: [
        { label: 'A la unidad menor', expression: '12 m = 1 200 cm', note: '1 m son 100 cm: 12 · 100 = 1 200.' },
        { label: 'A la unidad mayor', expression: '120 mm = 12 cm', note: '10 mm son 1 cm: 120 : 10 = 12.' },
        {
          label: 'Con dos unidades',
          expression: '1 m 25 cm\n= 100 cm + 25 cm = 125 cm',
          note: 'Pasa el metro a centímetros y suma.\nAl revés: 100 cm son 1 m\ny sobran 25 cm.',
        },
        {
          label: 'Con un cero',
          expression: '1 m 5 cm = 105 cm',
          note: '100 + 5 = 105. ¡No olvides el 0!',
        },
      ],
      children: <UnitLadder />,
    }),
    'nat3-money': lessonPage({
      title: 'Pesos y centavos',
      intro: 'Un peso son 100 centavos: $1 = 100 ¢. Cada 100 ¢ forman $1 y lo que sobra son centavos.',
      examples: [
        {
          label: 'A pesos y centavos',
          expression: '1 030 ¢ = $10 y 30 ¢',
          note: '1 000 ¢ son $10. Sobran 30 ¢.',
        },
        { label: 'A centavos', expression: '$4 y 10 ¢ = 410 ¢', note: '$4 son 400 ¢. Suma los 10 ¢.' },
        {
          label: 'Comparar',
          expression: '$1 y 8 ¢ = 108 ¢ < 110 ¢',
          note: 'Pasa todo a centavos y compara.',
        },
        { label: 'Juntar dinero', expression: '80 ¢ + 30 ¢ = 110 ¢', note: 'Son $1 y 10 ¢.' },
        {
          label: 'El vuelto de un peso',
          expression: '100 ¢ − 98 ¢ = 2 ¢',
          note: 'Pagas 98 ¢ con $1, que son 100 ¢.\nResta lo que cuesta. Te devuelven 2 ¢.',
        },
      ],
    }),
    'nat3-data': lessonPage({
      title: 'Leer pictogramas y gráficos',
      intro:
        'En un pictograma, mira cuánto vale un dibujo y cuéntalos. En un gráfico de barras, mira a qué línea llega cada una.',
      examples: [
        {
          label: 'Pictograma',
          expression: '4 dibujos · 2 = 8',
          note: 'La caja A tiene 4 dibujos.\nCada uno vale 2 pelotas.',
        },
      ],
      children: (
        <>
          <Figure caption={'¿Cuántas más hay en la A? 8 − 4 = 4\n¿Cuántas hay en total? 8 + 4 = 12'}>
            <DataChart
              chart={{
                kind: 'pictogram',
                title: 'Pelotas en cada caja',
                categoryLabel: 'Caja',
                valueLabel: 'Pelotas',
                rows: [
                  { label: 'Caja A', value: 8 },
                  { label: 'Caja B', value: 4 },
                ],
                symbol: 'ball',
                perSymbol: 2,
              }}
            />
          </Figure>
          <Figure caption={'Cada línea suma 5.\nLa barra de la maceta A llega a 15.'}>
            <DataChart
              chart={{
                kind: 'bars',
                title: 'Flores en cada maceta',
                categoryLabel: 'Maceta',
                valueLabel: 'Flores',
                rows: [
                  { label: 'Maceta A', value: 15 },
                  { label: 'Maceta B', value: 20 },
                ],
                step: 5,
              }}
            />
          </Figure>
        </>
      ),
    }),
    'nat3-two-questions': lessonPage({
      title: 'Problemas con dos preguntas',
      intro: 'Haz un cálculo para cada pregunta. Después escribe cada resultado junto a su pregunta.',
      examples: [
        {
          label: 'Primer cálculo',
          expression: 'Bolígrafos: 46 − 8 = 38',
          note: 'Había 46 bolígrafos y se repartieron 8.',
        },
        { label: 'Segundo cálculo', expression: 'Reglas: 25 + 6 = 31', note: 'Había 25 reglas y llegaron 6.' },
        { label: 'Respuesta', expression: 'Bolígrafos: 38\nReglas: 31' },
      ],
    }),
  },
});
