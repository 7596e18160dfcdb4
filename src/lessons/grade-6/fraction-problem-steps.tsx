/** Grade 6, pages on the three fraction problems: the part, the fraction and the total, on 3/4 of 8 and 15 of 18. */
import { Text, View } from 'react-native';
import { GroupedSetVisualView } from '@/exercise-ui/drawings/grouped-set-view';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import type { GroupedSetVisual } from '@/exercises/core/record/presentations';
import { FractionConclusionCard } from '../page/fraction-conclusion-card';
import { FractionLines } from '../page/fraction-lines';
import { Panel, Scene } from '../page/scene';
import { Caption } from './fraction-drawings';
import { CodedTerms, Equation, questionLook, StepCard, spokenTerms, WithFractions } from './fraction-problem-pieces';

/**
 * Of the line that states the answer of a page; centred and one size smaller than `questionLook`.
 * The sentence about the reciprocal uses it too.
 */
const closingLook = 'text-center text-xl font-bold text-ink';

// The part

export function FindPart() {
  // The same 8 counters are drawn three times, so groups times items has to stay 8: 8 · 1 loose,
  // then 4 · 2 grouped, then 4 · 2 with 3 groups highlighted, which are the 6 of the answer. The
  // arrows between them say what changed. In the captions {4} and [3] mark the denominator and the
  // numerator for colouring.
  return (
    <Scene title="Hallar una fracción de una cantidad">
      <WithFractions className={questionLook} text="¿Cuánto es 3/4 de 8?" />
      <Counters
        caption="Hay 8 fichas."
        visual={{ groupCount: 8, itemsPerGroup: 1, highlightedGroupCount: 0, layout: 'loose' }}
      />
      <DownArrow label="Las mismas 8 fichas se dividen en 4 grupos." />
      <Counters
        caption="{4} es el denominador: divide las 8 fichas en 4 grupos iguales de 2."
        visual={{ groupCount: 4, itemsPerGroup: 2, highlightedGroupCount: 0 }}
      />
      <DownArrow label="Tomamos 3 de los 4 grupos." />
      <Counters
        caption="[3] es el numerador: tomamos 3 grupos, 6 fichas en total."
        visual={{ groupCount: 4, itemsPerGroup: 2, highlightedGroupCount: 3 }}
      />
      <FractionConclusionCard>
        <WithFractions className={closingLook} text="3/4 de 8 es 6." />
      </FractionConclusionCard>
    </Scene>
  );
}

/**
 * The caption goes through `CodedTerms`, so it may hold marks such as {4} or [3], which lose their
 * brackets on screen. Only digits count as a mark; brackets around anything else would be shown as
 * they are.
 */
function Counters({ visual, caption }: { visual: GroupedSetVisual; caption: string }) {
  return (
    <View className="gap-2">
      <GroupedSetVisualView compact emphasizeNeutralDots visual={visual} />
      <Text className="text-center text-body text-balance text-secondary">
        <CodedTerms text={caption} />
      </Text>
    </View>
  );
}

/**
 * The arrow alone carries no words, so the label has to tell what happens from the drawing above
 * it to the one below.
 */
function DownArrow({ label }: { label: string }) {
  return (
    <SpokenPicture className="items-center" label={label}>
      <Text className="text-4xl font-extrabold text-brand">↓</Text>
    </SpokenPicture>
  );
}

export function CalculatePart() {
  // The two steps and the single calculation are the same work. 8 : 4 = 2 gives one part, 2 · 3 =
  // 6 gives three, and 8 : 4 · 3 is read from left to right, so it also ends at 6. The braces
  // colour the 4 as the denominator in the first step and again in the single calculation, so that
  // it can be recognised.
  return (
    <Scene title="Cómo calcular una fracción de una cantidad">
      <WithFractions className={questionLook} text="¿Cuánto es 3/4 de 8?" />
      <StepCard number={1} title="Divide entre el denominador">
        <Text className="text-body text-secondary">El 4 dice en cuántas partes iguales se divide.</Text>
        <Chip text="8 : {4} = 2" />
      </StepCard>
      <StepCard number={2} title="Multiplica por el numerador" tone="green">
        <Text className="text-body text-secondary">El 3 dice cuántas partes se toman.</Text>
        <Chip text="2 · 3 = 6" />
      </StepCard>
      <Panel>
        <Text className="text-center text-lg font-bold text-ink">Todo en un solo cálculo:</Text>
        <Equation text="8 : {4} · 3 = 6" />
      </Panel>
    </Scene>
  );
}

function Chip({ text }: { text: string }) {
  // The text is used twice: `spokenTerms` takes the brackets out for the spoken form, and
  // `CodedTerms` turns them into colour. "8 : {4} = 2" is spoken as "8 : 4 = 2" and shown with a
  // coloured 4. Unlike `Equation`, the chip has a fixed text size and is as wide as its content.
  return (
    <View className="self-center rounded-control bg-brand-soft px-5 py-2">
      <Text className="text-[26px] leading-[34px] font-extrabold text-brand" {...spokenTerms(text)}>
        <CodedTerms text={text} />
      </Text>
    </View>
  );
}

// The fraction

export function FindFractionOfNumber() {
  // Part over total comes first, simplifying second: 15 : 18 is written as 15/18, then both
  // numbers are divided by 3, which gives 5/6. The pictures get labels in words, and these repeat
  // the numbers, so an example is changed in both places.
  return (
    <Scene title="Hallar qué parte es un número de otro">
      <Text className={questionLook}>¿Qué parte es 15 de 18?</Text>
      <StepCard number={1} title="Dividimos">
        <SpokenPicture label="15 entre 18 es igual a 15 sobre 18.">
          <FractionLines text="15 : 18 = 15/18" />
        </SpokenPicture>
        <Caption text="La parte va arriba. El total va abajo." />
      </StepCard>
      <StepCard number={2} title="Simplificamos entre 3" tone="green">
        <SpokenPicture label="15 sobre 18 es igual a cinco sextos.">
          <FractionLines text="15/18 = 5/6" />
        </SpokenPicture>
        <Caption text="Simplifica siempre que se pueda." />
      </StepCard>
      <WithFractions className={closingLook} text="15 es 5/6 de 18." />
    </Scene>
  );
}

// The total

export function FindWholeVisual() {
  // The bar passes through its three stages down the page: one part unknown, each known part worth
  // 2, then all four filled. The open bracket and its text are three quarters wide inside the same
  // box as the first bar, so they end under the third of its four equal cells. The numbers follow
  // the bars: 6 : 3 = 2 for one part, 2 · 4 = 8 for the whole.
  return (
    <Scene title="Hallar el número completo">
      <WholeQuestion />
      <View className="w-full max-w-[350px] self-center">
        <WholePartsBar stage="known" />
        <View className="mt-2 h-3 w-3/4 rounded-b-[10px] border-2 border-t-0 border-brand" />
        <Text className="w-3/4 pt-1 text-center text-lg font-bold text-brand">3 partes = 6</Text>
      </View>
      <StepCard title="Si 3 partes son 6, ¿cuánto es una parte?">
        <Equation text="6 : 3 = 2" />
        <WholePartsBar stage="each" />
      </StepCard>
      <StepCard title="El número completo tiene 4 partes." tone="green">
        <Equation text="2 · 4 = 8" />
        <WholePartsBar stage="whole" />
      </StepCard>
      <Text className={closingLook}>El número es 8.</Text>
    </Scene>
  );
}

/**
 * Shared by the picture page and the procedure page, so both start from the same question. One
 * label covers both lines, with the fraction put into words.
 */
function WholeQuestion() {
  return (
    <SpokenPicture label="6 es tres cuartos de un número. ¿Cuál es el número?">
      <WithFractions className={questionLook} fontSize={20} text="6 es 3/4 de un número." />
      <Text className={questionLook}>¿Cuál es el número?</Text>
    </SpokenPicture>
  );
}

/**
 * `part` is written in each of the first three cells and `last` in the fourth. A "?" also makes
 * its cell look missing, while an empty text leaves a cell blank but still coloured as known.
 * `spoken` has to describe the same state, since it is the label of the whole bar.
 */
const barStages = {
  known: { part: '', last: '?', spoken: 'Tres partes conocidas son 6. Falta una parte.' },
  each: { part: '2', last: '?', spoken: 'Cada una de las tres partes conocidas es 2. Falta una parte.' },
  whole: { part: '2', last: '2', spoken: 'La barra completa tiene cuatro partes iguales. Cada una es 2.' },
} as const;

/** Four parts of a number of which three are 6. */
function WholePartsBar({ stage }: { stage: keyof typeof barStages }) {
  const { part, last, spoken } = barStages[stage];
  return (
    <SpokenPicture
      className="h-14 w-full max-w-[350px] flex-row self-center overflow-hidden rounded-[10px] border-[3px] border-ink"
      label={spoken}
    >
      {drawTimes(4, (cell) => {
        // Cells are numbered from 0, so 0, 1 and 2 are the known three quarters and 3 is the rest.
        // The stage `each` gives 2, 2, 2, ?.
        const text = cell < 3 ? part : last;
        // Read from the text, not from the stage. In `known` the first three cells are empty but
        // not missing, so they keep their tint and only the fourth turns white.
        const missing = text === '?';
        // The frame around the bar draws the outer edges. A cell adds only a line on its left, and
        // the first one none, which leaves three dividing lines between four cells.
        return (
          <View
            className={`flex-1 items-center justify-center ${cell > 0 ? 'border-l-[3px] border-ink' : ''} ${missing ? 'bg-white' : 'bg-brand-tint'}`}
          >
            <Text className={`text-2xl font-extrabold ${missing ? 'text-muted' : 'text-brand'}`}>{text}</Text>
          </View>
        );
      })}
    </SpokenPicture>
  );
}

export function FindWholeProcedure() {
  // The two steps and the single calculation give the same number: 6 : 3 · 4 is 2 · 4 = 8, and 6 ·
  // 4/3 is 24/3 = 8. Dividing by the numerator and multiplying by the denominator is multiplying
  // by the fraction turned over, which is why the reciprocal is named here.
  return (
    <Scene title="Cómo hallar el número completo">
      <WholeQuestion />
      <StepCard title="3 partes son 6. Una parte es:">
        <Equation text="6 : 3 = 2" />
        <Text className="text-lg font-bold text-ink">El número tiene 4 partes:</Text>
        <Equation text="2 · 4 = 8" />
        <WholePartsBar stage="whole" />
      </StepCard>
      <Panel>
        <Text className="text-center text-lg font-bold text-ink">Es lo mismo en un solo cálculo:</Text>
        <SpokenPicture label="6 por cuatro tercios es igual a 8.">
          <FractionLines text="6 · 4/3 = 8" />
        </SpokenPicture>
        <SpokenPicture label="Cuatro tercios es el recíproco de tres cuartos.">
          <WithFractions className={closingLook} text="4/3 es el recíproco de 3/4." />
        </SpokenPicture>
        <Caption text="El numerador y el denominador cambian de lugar." />
      </Panel>
      <Text className={closingLook}>El número es 8.</Text>
    </Scene>
  );
}

// Which of the three?

export function WhatAmILookingFor() {
  // One example is seen from three sides: 3/4, 8 and 6 belong together, and each card gives two of
  // them and works out the third. Other numbers would have to fit all three cards at once.
  return (
    <Scene title="¿Qué estoy buscando?">
      <View className="gap-7">
        <CaseCard known="Conozco la fracción (3/4) y el total (8)." result="3/4 de 8 = 6" target="PARTE" />
        <CaseCard known="Conozco la parte (6) y el total (8)." result="6/8 = 3/4" target="FRACCIÓN" />
        <CaseCard known="Conozco la fracción (3/4) y la parte (6)." result="6 · 4/3 = 8" target="TOTAL" />
      </View>
      <Panel>
        <Text className="text-center text-lg font-bold text-balance text-ink">
          Antes de calcular, decide si buscas la parte, la fracción o el total.
        </Text>
      </Panel>
    </Scene>
  );
}

/**
 * A closed set, because the article in front of the word is chosen by comparing with it.
 */
type CaseCardProps = { known: string; result: string; target: 'PARTE' | 'FRACCIÓN' | 'TOTAL' };

function CaseCard({ known, result, target }: CaseCardProps) {
  // "Total" is masculine and takes "el"; "parte" and "fracción" are feminine and take "la", so a
  // further target needs its gender considered here. Fractions in the smaller upper text are set
  // at 15 to match it, and those in the result keep the default 21. A `known` text without a
  // fraction, as on the second card, gets no extra line height.
  return (
    <View className="gap-1 rounded-card border border-line bg-white p-4">
      <WithFractions className="text-body text-secondary" fontSize={15} text={known} />
      <Text className="text-xl font-bold text-brand">{`Busco ${target === 'TOTAL' ? 'el' : 'la'} ${target}`}</Text>
      <WithFractions className="text-2xl font-bold text-ink" text={result} />
    </View>
  );
}
