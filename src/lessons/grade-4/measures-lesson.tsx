/** Grade 4: units of length, mass, time and money. */
import { Text, View } from 'react-native';
import { Copy } from '@/app/ui/ui-kit';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { SpokenPicture, SpokenText } from '@/exercise-ui/text/spoken-picture';
import { measureGuidedExercise } from '@/exercises/grade-4/measures/measures';
import { epigraphId, type MeasureClassId, measureClasses } from '@/exercises/grade-4/measures/measures-ids';
import { type ExplanationView, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { CardLabel, ExampleCard, PageTitle } from '../page/lesson-frame';
import { keepSumsTogether } from '../page/lesson-text';

/**
 * The whole content of one page as plain data, so the four measure pages share one layout and
 * differ only in what they pass.
 */
type UnitsPageProps = {
  title: string;
  /**
   * Goes through keepSumsTogether before it is shown, unlike the facts, which are handed to
   * SpokenText as they are.
   */
  intro: string;
  /** What each unit is worth. */
  facts: readonly string[];
  /**
   * Titles are used as React keys and so must differ within a page. A single entry in lines may
   * hold several rows separated by line breaks; separate entries become separate texts.
   */
  examples: readonly { title: string; lines: readonly string[] }[];
  /**
   * Left out, it counts as false. Only the time page turns it on.
   */
  timeline?: boolean;
};

/**
 * Inside this function timeline is the yes-or-no prop and hides the module constant of the same
 * name. The list of times is read by the Timeline component, which is why it isn't passed on here.
 */
function UnitsPage({ title, intro, facts, examples, timeline = false }: UnitsPageProps) {
  // An example's title is renamed to label because title already means the page's own. The spoken
  // text of a card is its label, a full stop and the raw lines; keepSumsTogether is applied only
  // to what is shown.
  return (
    <View style={{ gap: 14 }}>
      <PageTitle>{title}</PageTitle>
      <Copy>{keepSumsTogether(intro)}</Copy>
      <View className="rounded-card bg-brand-soft p-3.5" style={{ gap: 7 }}>
        {drawEach(facts, (fact) => (
          <SpokenText className="text-center text-xl font-extrabold text-ink">{fact}</SpokenText>
        ))}
      </View>
      {timeline ? <Timeline /> : null}
      {examples.map(({ title: label, lines }) => (
        <ExampleCard key={label} spoken={`${label}. ${lines.join('\n')}`}>
          <CardLabel text={label} />
          {drawEach(lines, (line) => (
            <Text className="text-body font-semibold text-ink">{keepSumsTogether(line)}</Text>
          ))}
        </ExampleCard>
      ))}
    </View>
  );
}

/** What goes by from one time of day to the next. */
const timeline = ['2:00', '→ 1 hora →', '3:00', '→ 30 minutos →', '3:30'] as const;

/**
 * Takes no props, since it always shows the same stretch from 2:00 to 3:30: one hour to 3:00, then
 * 30 minutes more.
 */
function Timeline() {
  // A leading arrow marks an entry as a duration and gives it the small style; the others are
  // clock times and are drawn large. The label is written separately, so it must be changed
  // together with the list.
  return (
    <SpokenPicture
      className="flex-row flex-wrap items-center justify-center gap-2"
      label="De las dos a las tres pasa una hora; de las tres a las tres y media pasan treinta minutos."
    >
      {drawEach(timeline, (text) => (
        <Text className={text.startsWith('→') ? 'text-sm font-bold text-brand' : 'text-xl font-extrabold text-ink'}>
          {text}
        </Text>
      ))}
    </SpokenPicture>
  );
}

/**
 * Turns page data into a component. It is called once for each page while the module loads, so the
 * lesson step and the help screen get the very same component.
 */
function unitsPage(page: UnitsPageProps): ExplanationView {
  // Calling unitsPage during a render would make a new component type each time, and React would
  // then rebuild the page instead of updating it.
  return () => <UnitsPage {...page} />;
}

/**
 * The Record type asks for a page for each measure class, so adding an id without a page fails to
 * compile, and the lookups by id below need no fallback.
 */
const pages: Readonly<Record<MeasureClassId, ExplanationView>> = {
  length: unitsPage({
    title: 'Medimos longitudes',
    intro: 'La longitud dice cuánto mide algo o qué distancia hay entre dos lugares.',
    facts: ['10 mm = 1 cm', '100 cm = 1 m', '1\u00a0000 m = 1 km'],
    examples: [
      { title: 'Convertir', lines: ['Cada metro tiene 100 cm.\n3 m = 300 cm.'] },
      { title: 'Comparar', lines: ['¿3 m o 250 cm? Pasa a centímetros.\n300 cm > 250 cm: 3 m es mayor.'] },
      { title: 'Restar', lines: ['¿1 m − 20 cm? 1 m son 100 cm.\n100 cm − 20 cm = 80 cm.'] },
      {
        title: 'Elegir la unidad',
        lines: [
          'El grosor de una moneda se mide en milímetros; el ancho de un cuaderno, en centímetros; el largo de un patio, en metros; la distancia entre dos pueblos, en kilómetros.',
        ],
      },
    ],
  }),
  mass: unitsPage({
    title: 'Medimos la masa',
    intro:
      'La masa dice cuánto pesa algo en una balanza. Lo liviano se mide en gramos; lo mediano, en kilogramos; lo muy pesado, en toneladas.',
    facts: ['1\u00a0000 mg = 1 g', '1\u00a0000 g = 1 kg', '1\u00a0000 kg = 1 tonelada (t)'],
    examples: [
      { title: 'Convertir', lines: ['Cada tonelada tiene 1 000 kg.\n8 t = 8 000 kg.'] },
      {
        title: 'Comparar',
        lines: ['¿6 kg o 5 500 g? Pasa a gramos.\n6 kg = 6 000 g.', '6 000 g > 5 500 g: 6 kg es mayor.'],
      },
      {
        title: 'Balanza',
        lines: [
          'Si está equilibrada, los dos lados pesan lo mismo: 1 kg y 800 g + ?',
          '1 kg son 1 000 g. Resta los 800 g.\n1 000 g − 800 g = 200 g.',
        ],
      },
    ],
  }),
  time: unitsPage({
    title: 'Medimos el tiempo',
    intro: 'Usamos distintas unidades para decir cuánto dura algo. Media hora son 30 minutos.',
    facts: [
      '60 segundos = 1 minuto',
      '60 minutos = 1 hora',
      '24 horas = 1 día',
      '7 días = 1 semana',
      '12 meses = 1 año',
    ],
    timeline: true,
    examples: [
      {
        title: 'Convertir',
        lines: [
          'Cada minuto tiene 60 segundos.\n2 minutos = 120 segundos.',
          'Cada semana tiene 7 días.\n3 semanas = 21 días.',
        ],
      },
      {
        title: 'Elegir la unidad',
        lines: ['Un estornudo dura segundos; el recreo, minutos; un juego de pelota, horas; las vacaciones, semanas.'],
      },
    ],
  }),
  money: unitsPage({
    title: 'Pesos y centavos',
    intro: 'Un peso son 100 centavos. Para juntar precios o billetes, suma. Para saber el cambio, resta.',
    facts: ['1 peso = 100 centavos', 'medio peso = 50 centavos'],
    examples: [
      { title: 'Convertir', lines: ['Cada peso tiene 100 centavos.\n2 pesos = 200 centavos.'] },
      {
        title: 'Comparar',
        lines: ['¿2 pesos o 150 centavos?\n200 centavos > 150 centavos.\n2 pesos es más dinero.'],
      },
      { title: 'Cambio', lines: ['Algo cuesta 6 pesos. Pagas con 10.\n10 − 6 = 4. Recibes 4 pesos.'] },
    ],
  }),
};

/**
 * Classes, step ids and help ids all grow from measureClasses, in its order: the id length gives
 * length-explanation, length-guided and length-help. Renaming an id therefore renames all three.
 * The guided exercise sits behind an arrow function, so it is made when the step asks for it and
 * not while the lesson is being set up.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Medidas y tiempo',
  classes: measureClasses.map(({ id, title }) => ({
    id,
    title,
    steps: [
      explanationStep(`${id}-explanation`, pages[id]),
      guidedStep(`${id}-guided`, () => measureGuidedExercise(id)),
    ],
    completeWithoutCheck: true,
  })),
  helpScreens: Object.fromEntries(measureClasses.map(({ id }) => [`${id}-help`, pages[id]])),
});
