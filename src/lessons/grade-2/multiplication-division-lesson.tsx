/** Grade 2: multiplying and dividing up to 100, and what it is good for: lengths, clocks and calendars. */
import { EarlyVisualView } from '@/exercise-ui/drawings/early-visual';
import { classId, epigraphId } from '@/exercises/grade-2/multiplication-division/multiply-divide-ids';
import { explainingLesson } from '../epigraph';
import { Figure, lessonPage } from '../page/lesson-frame';

/**
 * Drawings take plain numbers that must fit the text. In md2-calendar, firstWeekday 3 counts from
 * Sunday as 0, so June 1 is a Wednesday; the 22nd is three weeks later, and the marked 23rd falls
 * on Thursday, as the example says. Changing either number changes the answer. In md2-week-later
 * the month needs its 31 days, because 17 + 14 = 31 is an example. On the clocks the long hand
 * points to the minutes divided by 5: 15 is at the 3 and 20 at the 4. The clock in md2-clock goes
 * in children because its label speaks of the clock below.
 */
export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Multiplicación y división hasta 100',
  pages: {
    'md2-groups': lessonPage({
      title: 'Grupos iguales',
      intro: 'Multiplicar es sumar grupos iguales. Dividir es repartir en partes iguales.',
      examples: [
        {
          label: 'Multiplicar',
          expression: '4 · 2 = 2 + 2 + 2 + 2 = 8',
          note: 'Hay 4 platos.\nCada uno tiene 2 manzanas.',
        },
        {
          label: 'Dividir',
          expression: '8 : 4 = 2',
          note: 'Repartes 8 manzanas en 4 platos.\nVan 2 en cada plato.',
        },
      ],
      children: <EarlyVisualView visual={{ kind: 'groups', groups: 4, perGroup: 2, object: 'apple' }} />,
    }),
    'md2-tables': lessonPage({
      title: 'Multiplicar y dividir',
      intro: 'La división deshace la multiplicación. Si sabes la tabla, ya sabes dividir.',
      examples: [
        { label: 'Multiplicar', expression: '4 · 6 = 24', note: 'Cuenta 4 grupos de 6:\n6, 12, 18, 24.' },
        { label: 'Dividir', expression: '24 : 4 = 6', note: 'Piensa: ¿4 por cuánto da 24?\n4 · 6 = 24.' },
        {
          label: 'Por 0 y por 1',
          expression: '25 · 0 = 0\n25 · 1 = 25',
          note: 'Por 0, el resultado es 0.\nPor 1, el número no cambia.',
        },
        { label: 'Repartir 0', expression: '0 : 25 = 0', note: 'Si no hay nada que repartir, a cada uno le toca 0.' },
      ],
    }),
    'md2-missing': lessonPage({
      title: 'El número que falta',
      intro: 'La tabla de multiplicar te dice qué número falta.',
      examples: [
        { label: 'Al multiplicar', expression: '4 · □ = 24', note: 'En la tabla del 4: 4 · 6 = 24.\nFalta el 6.' },
        { label: 'Al dividir', expression: '□ : 4 = 6', note: 'Multiplica: 4 · 6 = 24.\nFalta el 24.' },
      ],
    }),
    'md2-divisible': lessonPage({
      title: '¿Es divisible?',
      intro: 'Un número es divisible por otro si está en su tabla.',
      examples: [
        {
          label: 'Por 7',
          expression: '7 · 6 = 42',
          note: '42 está en la tabla del 7: es divisible.\n43 no está.',
        },
        { label: 'Por 10', expression: '100', note: 'Termina en 0: es divisible por 10.' },
        { label: 'Por 5', expression: '75', note: 'Termina en 5: es divisible por 5.\nTambién si termina en 0.' },
        {
          label: 'Por 2',
          expression: '96',
          note: 'Termina en 6: es divisible por 2.\nTambién si termina en 0, 2, 4 u 8.',
        },
        {
          label: 'Por 3 y por 4',
          expression: '3 · 8 = 24\n4 · 6 = 24',
          note: 'Busca en las tablas.\n24 está en la del 3 y en la del 4.',
        },
      ],
    }),
    'md2-order': lessonPage({
      title: '¿Qué calculo primero?',
      intro: 'Primero multiplica o divide, aunque esté al final. Después suma o resta.',
      examples: [
        {
          label: 'Multiplicar y sumar',
          expression: '4 + 2 · 7\n= 4 + 14 = 18',
          note: 'Primero 2 · 7 = 14. No es 6 · 7.',
        },
        { label: 'Dividir y restar', expression: '16 : 2 − 3\n= 8 − 3 = 5', note: 'Primero 16 : 2 = 8.' },
        {
          label: 'Multiplicar y restar',
          expression: '35 − 2 · 9\n= 35 − 18 = 17',
          note: 'Primero 2 · 9 = 18.\nDe 18 a 20 van 2, y de 20 a 35 van 15: quedan 17.',
        },
      ],
    }),
    'md2-problems': lessonPage({
      title: '¿Multiplicar o dividir?',
      intro:
        'Si sabes cuántos grupos hay y cuántos van en cada uno, multiplica. Si sabes el total y haces grupos iguales, divide.',
      examples: [
        {
          label: '¿Cuántas hay en total?',
          expression: '10 · 6 = 60',
          note: 'Hay 10 bolsas.\nCada una tiene 6 naranjas.',
        },
        {
          label: '¿Cuántas van en cada bolsa?',
          expression: '60 : 10 = 6',
          note: 'Repartes 60 naranjas en 10 bolsas.',
        },
        { label: '¿Cuántas bolsas llenas?', expression: '60 : 6 = 10', note: 'Pones 60 naranjas de 6 en 6.' },
      ],
    }),
    'md2-length': lessonPage({
      title: 'Medir longitudes',
      intro: 'Mira en qué número empieza la línea negra y en cuál termina. Resta los dos números.',
      afterIntro: (
        <Figure caption={'La línea negra va del 7 al 10.\nMide 10 − 7 = 3 cm.'}>
          <EarlyVisualView visual={{ kind: 'ruler', start: 7, end: 10 }} />
        </Figure>
      ),
      examples: [
        {
          label: 'Las unidades',
          expression: '1 m = 10 dm\n1 dm = 10 cm\n1 m = 100 cm',
          note: 'Metros (m), decímetros (dm) y centímetros (cm).\nLa unidad más larga es el metro.',
        },
        { label: 'De dm a cm', expression: '3 dm = 30 cm', note: 'Multiplica: 3 · 10 = 30.' },
        { label: 'De cm a dm', expression: '30 cm = 3 dm', note: 'Divide: 30 : 10 = 3.' },
      ],
    }),
    'md2-clock': lessonPage({
      title: 'Leer el reloj',
      intro:
        'La aguja corta y roja marca la hora.\nLa larga y azul marca los minutos.\nDe un número al siguiente: 5 minutos.',
      examples: [
        {
          label: 'El reloj de abajo marca',
          expression: 'Las 4 y 15 minutos',
          note: 'La aguja corta ya pasó el 4.\nLa larga está en el 3: cuenta 5, 10, 15.',
        },
      ],
      children: <EarlyVisualView visual={{ kind: 'clock', clocks: [{ hour: 4, minute: 15 }] }} />,
    }),
    'md2-hour-later': lessonPage({
      title: 'Una hora después',
      intro: 'En una hora, la aguja corta avanza un número. La larga da una vuelta y vuelve a su lugar.',
      examples: [
        {
          label: 'Pasa una hora',
          expression: 'Las 8 y 20 minutos\n→ las 9 y 20 minutos',
          note: 'La aguja larga está otra vez en el 4.',
        },
        {
          label: 'Después de las 12',
          expression: 'Las 12 y 20 minutos\n→ la 1 y 20 minutos',
          note: 'Después del 12 viene el 1.',
        },
      ],
      children: (
        <EarlyVisualView
          visual={{
            kind: 'clock',
            clocks: [
              { hour: 8, minute: 20 },
              { hour: 9, minute: 20 },
            ],
          }}
        />
      ),
    }),
    'md2-hours-passed': lessonPage({
      title: '¿Cuántas horas pasaron?',
      intro: 'Cuenta los números que avanza la aguja corta. Cada número es una hora.',
      examples: [
        { label: 'De las 8 a las 11', expression: '9, 10, 11 → 3 horas', note: 'También puedes restar: 11 − 8 = 3.' },
      ],
      children: (
        <Figure caption={'La aguja larga no cambió de lugar.\nPor eso solo miras la corta.'}>
          <EarlyVisualView
            visual={{
              kind: 'clock',
              clocks: [
                { hour: 8, minute: 0 },
                { hour: 11, minute: 0 },
              ],
            }}
          />
        </Figure>
      ),
    }),
    'md2-calendar': lessonPage({
      title: '¿Qué día de la semana es?',
      intro: 'Cada fila es una semana de 7 días. Busca el número y sube por su columna hasta el nombre del día.',
      examples: [
        {
          label: 'El 23 de junio',
          expression: '23 de junio → jueves',
          note: 'El 23 está en la columna «Jue».',
        },
      ],
      children: (
        <Figure
          caption={'Dom: domingo · Lun: lunes\nMar: martes · Mié: miércoles\nJue: jueves · Vie: viernes\nSáb: sábado'}
        >
          <EarlyVisualView visual={{ kind: 'calendar', title: 'Junio', firstWeekday: 3, days: 30, marked: 23 }} />
        </Figure>
      ),
    }),
    'md2-days-until': lessonPage({
      title: '¿Cuántos días faltan?',
      intro: 'Empieza a contar en el día que sigue a hoy. Hoy no se cuenta.',
      examples: [
        {
          label: 'Del 20 al 24',
          expression: '21, 22, 23, 24 → 4 días',
          note: 'Hoy es el 20, en el círculo azul.\nPara el 24 faltan 4 días.',
        },
      ],
      children: (
        <EarlyVisualView
          visual={{ kind: 'calendar', title: 'Junio', firstWeekday: 2, days: 30, today: 20, marked: 24 }}
        />
      ),
    }),
    'md2-week-later': lessonPage({
      title: 'Semanas en el calendario',
      intro: 'Una semana tiene 7 días. En el calendario es una fila.',
      examples: [
        { label: 'Dentro de una semana', expression: '20 + 7 = 27', note: 'Baja una fila: del 20 llegas al 27.' },
        { label: 'Hace una semana', expression: '31 − 7 = 24', note: 'Sube una fila: del 31 llegas al 24.' },
        {
          label: 'Dentro de dos semanas',
          expression: '17 + 14 = 31',
          note: 'Dos semanas son 14 días: 7 + 7 = 14.\nBaja dos filas: del 17 llegas al 31.',
        },
      ],
      children: (
        <EarlyVisualView
          visual={{ kind: 'calendar', title: 'Julio', firstWeekday: 4, days: 31, today: 20, marked: 27 }}
        />
      ),
    }),
  },
});
