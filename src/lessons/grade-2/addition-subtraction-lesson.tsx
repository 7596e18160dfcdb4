/** Grade 2: adding and subtracting up to 100, from making ten to stories. */
import { EarlyVisualView } from '@/exercise-ui/drawings/early-visual';
import { TenBars } from '@/exercise-ui/drawings/ten-bars';
import { classId, epigraphId } from '@/exercises/grade-2/addition-subtraction/add-subtract-ids';
import { explainingLesson } from '../epigraph';
import { Figure, lessonPage } from '../page/lesson-frame';

export const epigraph = explainingLesson({
  id: epigraphId,
  classId,
  title: 'Adición y sustracción hasta 100',
  pages: {
    'as2-make-ten': lessonPage({
      title: 'Formar el 10',
      intro:
        'La barra tiene 10 casillas. Las vacías son las que faltan para 10. Si a 10 le quitas una parte, esa parte y lo que queda también forman 10.',
      afterIntro: (
        <Figure caption={'Azules: las 6 que tienes.\nBlancas: las 4 que faltan para 10.'}>
          <TenBars first={6} />
        </Figure>
      ),
      examples: [
        { label: 'Quitar de 10', expression: '10 − 6 = 4', note: '6 y 4 forman 10. Si quitas 6, quedan 4.' },
        { label: 'Con tres números', expression: '5 + 3 + 2 = 10', note: '5 + 3 = 8.\n8 + 2 = 10.' },
      ],
    }),
    'as2-within-ten': lessonPage({
      title: 'Sumar y restar hasta 10',
      intro:
        'Sumar es juntar y restar es quitar. Si en una suma falta un número, resta. En una resta, mira cuál falta.',
      examples: [
        { label: 'Sumar', expression: '1 + 2 = 3', note: 'Tienes 1 y juntas 2 más. Ahora hay 3.' },
        { label: 'Restar', expression: '3 − 2 = 1', note: 'Tienes 3 y quitas 2. Queda 1.' },
        { label: 'En una suma', expression: '1 + ? = 3\n3 = 1 + ?', note: 'Resta: 3 − 1 = 2. Falta el 2.' },
        {
          label: 'Falta lo que se quita',
          expression: '3 − ? = 1',
          note: 'Resta también: 3 − 1 = 2. Falta el 2.\nComprueba: 3 − 2 = 1.',
        },
        {
          label: 'Falta el primero de una resta',
          expression: '? − 1 = 2',
          note: 'Suma: 2 + 1 = 3. Falta el 3.\nComprueba: 3 − 1 = 2.',
        },
        {
          label: 'Pasar de 10',
          expression: '6 + 4 + 1 = 11',
          note: 'Primero forma 10: 6 + 4 = 10.\nLuego suma 1: 10 + 1 = 11.',
        },
      ],
    }),
    'as2-numbers': lessonPage({
      title: 'Decenas y unidades',
      intro: 'Una tira de 10 cuadraditos es una decena. Cada cuadradito suelto es una unidad.',
      afterIntro: <EarlyVisualView visual={{ kind: 'tens-units', tens: 3, units: 6 }} />,
      examples: [
        {
          label: 'Contar el dibujo',
          expression: '30 + 6 = 36',
          note: 'Tiras: 10, 20, 30.\nSueltos: 31, 32, 33, 34, 35, 36.',
        },
        {
          label: 'Escribir el número',
          expression: '6 unidades y 3 decenas = 36',
          note: 'Las decenas se escriben primero, aunque las leas después.',
        },
      ],
    }),
    'as2-neighbors': lessonPage({
      title: 'Antecesor y sucesor',
      intro: 'Antecesor: va justo antes y tiene 1 menos.\nSucesor: va justo después y tiene 1 más.',
      examples: [
        { label: 'Los vecinos del 31', expression: '30; 31; 32', note: 'Antes del 31 va el 30. Después va el 32.' },
        { label: 'Al cambiar de decena', expression: '99; 100', note: 'Después del 99 va el 100.' },
      ],
    }),
    'as2-compare': lessonPage({
      title: 'Comparar números',
      intro: 'Mira primero las decenas. Si son iguales, mira las unidades.',
      examples: [
        { label: 'Distintas decenas', expression: '9 < 12', note: 'El 9 no tiene decenas. El 12 tiene 1.' },
        {
          label: 'Las mismas decenas',
          expression: '64 < 68',
          note: 'Los dos tienen 6 decenas.\n4 unidades son menos que 8.',
        },
        {
          label: 'Los signos',
          expression: '<\u2003>\u2003=',
          note: 'La punta señala el menor: 3 < 5 y 5 > 3.\nSi son iguales: 5 = 5.',
        },
      ],
    }),
    'as2-tens': lessonPage({
      title: 'Contar de 10 en 10',
      intro: 'Si sumas 10, hay una decena más. Si restas 10, hay una decena menos. Las unidades no cambian.',
      examples: [
        { label: 'Hacia adelante', expression: '7; 17; 27; 37', note: 'Cada vez hay una decena más.\nEl 7 no cambia.' },
        { label: 'Hacia atrás', expression: '40; 30; 20; 10', note: 'Cada vez hay una decena menos.\nEl 0 no cambia.' },
      ],
    }),
    'as2-no-cross': lessonPage({
      title: 'Sumar y restar unidades',
      intro: 'Cuando no pasas de decena, solo cambian las unidades.',
      examples: [
        { label: 'Sumar', expression: '30 + 9 = 39', note: 'Unidades: 0 + 9 = 9.\nLas 3 decenas no cambian.' },
        { label: 'Restar', expression: '49 − 9 = 40', note: 'Unidades: 9 − 9 = 0.\nLas 4 decenas no cambian.' },
        {
          label: 'Cambiar el orden',
          expression: '30 + 9 = 9 + 30',
          note: 'Al sumar, el orden no importa.\nEl resultado es el mismo.',
        },
      ],
    }),
    'as2-no-cross-missing': lessonPage({
      title: 'Buscar en las unidades',
      intro: 'Las decenas no cambian. Mira las unidades.',
      examples: [
        { label: 'En una suma', expression: '30 + ? = 39', note: 'De 0 a 9 unidades van 9.\nFalta el 9.' },
        { label: 'En una resta', expression: '39 − ? = 30', note: 'Había 9 unidades y quedan 0.\nFalta el 9.' },
        {
          label: 'Falta el primero',
          expression: '? − 9 = 30',
          note: 'Suma: 30 + 9 = 39. Falta el 39.\nComprueba: 39 − 9 = 30.',
        },
      ],
    }),
    'as2-cross-add': lessonPage({
      title: 'Sumar pasando el 10',
      intro: 'Llena la barra hasta 10. Después suma lo que sobra.',
      afterIntro: (
        <Figure caption={'3 azules y 7 amarillas llenan una barra: 10.\nSobra 1 amarilla. En total hay 11.'}>
          <TenBars first={3} second={8} />
        </Figure>
      ),
      examples: [
        {
          label: 'Primero hasta 10',
          expression: '3 + 8 = 3 + 7 + 1 = 11',
          note: 'El 8 se separa en 7 y 1.\n3 + 7 = 10 y 10 + 1 = 11.',
        },
        {
          label: 'Con tres números',
          expression: '3 + 1 + 7 = 3 + 7 + 1 = 11',
          note: 'Busca dos que formen 10: 3 + 7.\nAl final suma el 1.',
        },
      ],
    }),
    'as2-cross-add-missing': lessonPage({
      title: '¿Cuánto falta para el total?',
      intro: 'Cuenta primero hasta 10. Después cuenta de 10 hasta el total.',
      examples: [
        {
          label: 'Falta el segundo',
          expression: '3 + ? = 11',
          note: 'De 3 a 10 van 7. De 10 a 11 va 1.\n7 + 1 = 8. Falta el 8.',
        },
        {
          label: 'Falta el primero',
          expression: '? + 8 = 11',
          note: 'Resta: 11 − 8 = 3. Falta el 3.\nComprueba: 3 + 8 = 11.',
        },
      ],
    }),
    'as2-cross-subtract': lessonPage({
      title: 'Restar pasando el 10',
      intro: 'Quita hasta llegar a 10. Después quita el resto.',
      afterIntro: (
        <Figure caption={'Hay 11 y quitas las 2 rojas.\nQuitas 1: quedan 10.\nQuitas otra: quedan 9.'}>
          <TenBars first={11} taken={2} />
        </Figure>
      ),
      examples: [
        {
          label: 'Primero hasta 10',
          expression: '11 − 2 = 11 − 1 − 1 = 9',
          note: 'El 2 se separa en 1 y 1.\n11 − 1 = 10 y 10 − 1 = 9.',
        },
        {
          label: 'Con tres números',
          expression: '11 − 1 − 2 = 10 − 2 = 8',
          note: '11 − 1 = 10.\n10 − 2 = 8.',
        },
      ],
    }),
    'as2-cross-subtract-missing': lessonPage({
      title: '¿Cuánto se quitó?',
      intro: 'Lo que queda y lo que se quitó forman juntos el primer número.',
      examples: [
        {
          label: 'Falta lo que se quitó',
          expression: '11 − ? = 9',
          note: 'De 11 a 10 quitas 1. De 10 a 9 quitas 1.\n1 + 1 = 2. Falta el 2.',
        },
        {
          label: 'Falta el primero',
          expression: '? − 2 = 9',
          note: 'Suma: 9 + 2 = 11. Falta el 11.\nComprueba: 11 − 2 = 9.',
        },
      ],
    }),
    'as2-two-digit': lessonPage({
      title: 'Pasar la decena',
      intro: 'Llega primero a la decena: 82 + 8 = 90 y 92 − 2 = 90. Después suma o resta lo que falta.',
      examples: [
        {
          label: 'Sumar',
          expression: '82 + 9 = 82 + 8 + 1 = 91',
          note: 'El 9 se separa en 8 y 1.\n82 + 8 = 90 y 90 + 1 = 91.',
        },
        {
          label: 'Restar',
          expression: '92 − 7 = 92 − 2 − 5 = 85',
          note: 'El 7 se separa en 2 y 5.\n92 − 2 = 90 y 90 − 5 = 85.',
        },
        {
          label: 'Restar de una decena',
          expression: '90 − 4 = 86',
          note: 'El 90 se separa en 80 y 10.\n10 − 4 = 6 y 80 + 6 = 86.',
        },
      ],
    }),
    'as2-two-digit-missing': lessonPage({
      title: '¿Qué número falta?',
      intro: 'Ve primero hasta la decena. Después sigue hasta el otro número.',
      examples: [
        {
          label: 'En una suma',
          expression: '82 + ? = 91',
          note: 'De 82 a 90 van 8. De 90 a 91 va 1.\n8 + 1 = 9. Falta el 9.',
        },
        {
          label: 'En una resta',
          expression: '92 − ? = 85',
          note: 'De 92 a 90 quitas 2. De 90 a 85 quitas 5.\n2 + 5 = 7. Falta el 7.',
        },
      ],
    }),
    'as2-problems': lessonPage({
      title: '¿Sumar o restar?',
      intro:
        'Si se juntan o llegan más, suma. Si se quitan, se rompen o se comen, resta. Para saber cuántos más hay, resta.',
      examples: [
        { label: 'Llegan más', expression: '70 + 5 = 75', note: 'Hay 70 personas y llegan 5 más.\nAhora hay 75.' },
        { label: 'Se quitan', expression: '95 − 4 = 91', note: 'Hay 95 caramelos y sacas 4.\nQuedan 91.' },
        {
          label: '¿Cuántos más?',
          expression: '52 − 38 = 14',
          note: 'Ana tiene 52 lápices y Luis tiene 38.\nDe 38 a 40 van 2, y de 40 a 52 van 12: Ana tiene 14 más.',
        },
      ],
    }),
  },
});
