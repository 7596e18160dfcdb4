/** What a fraction becomes when it is divided out: its decimal, whether that ends, and the period when it does not. */

import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import { type RationalDecimalCategory, rationalDecimalRules } from '../../core/checks/rational-decimal-rules';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { seededPractice, startSource, strictDraw } from '../../core/making/seeded-practice';
import { analyzeRational, rationalAnalysisParams } from '../../core/numbers/rational-decimal-analysis';
import type { GenerationContext, RandomSource } from '../../core/numbers/seeded-random';
import type { FractionValue, RationalDecimalAnalysis } from '../../core/numbers/values';
import type { Exercise, ExerciseParams, MultipleChoiceExercise } from '../../core/record/exercise';
import { periodVariant, rationalDomains, shapeOf } from './rational-domain';
import { minimalPeriodOptions, rationalDecimalOptions } from './rational-options';

export type RationalDecimalModel = keyof typeof rationalDecimalRules;

// Exercises

export function buildRationalDecimal(model: RationalDecimalModel, id: string, fraction: FractionValue): Exercise {
  const { numerator, denominator } = fraction;
  // One analysis serves the options, the stored record and the generation params, so they cannot
  // disagree about the decimal.
  const analysis = analyzeRational(fraction);
  const { answerPolicy, optionCount, correctCount } = rationalDecimalRules[model];
  // Skill, stepId and params are taken out here because they go to other places in the exercise;
  // what is left is spread into it unchanged.
  const { skill, stepId, params, ...asked } = questions[model](fraction, analysis);
  // Later spreads win over earlier ones in the params, so a model's own params have the last word.
  // Coefficient and scale are added by the finite branch: 3/4 records 75 and 2.
  const exercise: Exercise = {
    ...asked,
    id,
    type: 'multiple-choice',
    answerPolicy,
    optionLayout: 'list',
    rationalDecimalAnalysis: analysis,
    skills: [skill],
    help: { explanation: { epigraphId: decimalHelpId, stepId } },
    generation: {
      generatorId: model,
      params: {
        numerator,
        denominator,
        ...rationalAnalysisParams(analysis),
        ...(analysis.decimal.kind === 'finite' ? analysis.decimal.value : {}),
        ...params,
      },
    },
  };
  return finalizeGeneratedExercise(exercise, undefined, { optionCount, correctCount });
}

export function fractionToDecimal(id: string, fraction: FractionValue): Exercise {
  return buildRationalDecimal('fraction_to_decimal', id, fraction);
}

/**
 * The part of an exercise that differs between models. Whatever is the same for all of them is
 * added by buildRationalDecimal.
 */
type Question = Pick<
  MultipleChoiceExercise,
  'prompt' | 'options' | 'correctOptionId' | 'feedback' | 'math' | 'periodicPresentation'
> & { skill: string; stepId: string; params?: ExerciseParams };

/**
 * Keyed by model, so a model added to the rules does not compile until it has a question here.
 */
const questions: Record<
  RationalDecimalModel,
  (fraction: FractionValue, analysis: RationalDecimalAnalysis) => Question
> = {
  // The right answer can be named in advance as decimal-0, because rationalDecimalOptions puts the
  // true decimal first and numbers the options in that order.
  fraction_to_decimal: (fraction, analysis) => ({
    prompt: '¿Qué número decimal representa esta fracción?',
    math: { kind: 'fraction', fraction },
    options: rationalDecimalOptions(analysis),
    correctOptionId: 'decimal-0',
    feedback: {
      correct: '¡Correcto! Reconociste la expresión decimal exacta de la fracción.',
      incorrect:
        'La fracción indica una división. Revisa la parte entera y las cifras que obtienes al continuar dividiendo. La barra señala las cifras que se repiten.',
    },
    skill: 'math.fraction-decimal-equivalence',
    stepId: 'fraction-as-division',
  }),

  // The option ids are the classification values themselves, so the classification of the fraction
  // is also the id of the right answer. Renaming an id here would break that link.
  classify_decimal_result: (fraction, { classification }) => ({
    prompt: 'Clasifica el resultado exacto de la división indicada por esta fracción.',
    math: { kind: 'fraction', fraction },
    options: [
      { id: 'finite', text: 'Finito' },
      { id: 'periodic', text: 'Infinito periódico' },
    ],
    correctOptionId: classification,
    feedback: {
      correct: '¡Correcto! Identificaste si la expresión decimal termina o continúa repitiendo cifras.',
      incorrect:
        'Piensa en lo que sucede al continuar la división: si el resto llega a cero, termina; si un resto vuelve a aparecer, las cifras se repiten.',
    },
    skill: 'math.decimal-result-classification',
    stepId: 'finite-and-periodic',
  }),

  // The question shows digits and no fraction, so it is built from the analysis alone. For 1/6 it
  // gets the whole part 0, "1" before the period and "6" in it.
  identify_period: (_, { classification, integerPart, nonRepeatingDigits, repeatingDigits }) => {
    // A decimal that ends has no block to ask for, so this stops before any options are made.
    if (classification === 'finite') throw new Error('Identify period requires a periodic decimal');
    // Lengths are counted on digit strings, where leading zeros matter: 5/202 has "0" before
    // "2475", hence prefix 1 and period 4, recorded as "4-any".
    const [prefix, period] = [nonRepeatingDigits.length, repeatingDigits.length];
    return {
      prompt: 'Esta expresión es periódica. ¿Cuál es su período mínimo?',
      periodicPresentation: { integerPart, nonRepeatingDigits, repeatingDigits },
      options: minimalPeriodOptions(nonRepeatingDigits, repeatingDigits),
      correctOptionId: 'period-0',
      feedback: {
        correct: '¡Correcto! Encontraste el bloque más corto de cifras que se repite.',
        incorrect:
          'Busca el bloque de cifras que vuelve a aparecer en el mismo orden. El período es el bloque más corto; las cifras anteriores no siempre se repiten.',
      },
      skill: 'math.decimal-period',
      stepId: 'minimal-period',
      params: { periodLength: period, prefixLength: prefix, periodVariant: periodVariant({ prefix, period }) },
    };
  },
};

// Practice

const draw = strictDraw('Invalid rational generation random/domain');

/** 1 to 20 exercises of one model, whose categories take turns. */
export function generateRationalDecimalPractice(
  model: RationalDecimalModel,
  count: number,
  context: GenerationContext,
): Exercise[] {
  const { categories, optionCount, correctCount } = rationalDecimalRules[model];
  // One draw settles where the turns begin, and both ends of the range can come up. With six
  // categories and a start of 4, the questions take categories 4, 5, 0, 1 and so on.
  const start = draw(startSource(context, model), 0, categories.length - 1);
  const categoryOf = (index: number) => categories[(start + index) % categories.length]!;
  // The learner classifies a fraction as written: 2/4 may come after 1/2. Each is listed once.
  const asWritten = model === 'classify_decimal_result';
  // The written form is compared by object identity, which works because draws and fallbacks hand
  // out the very objects of the domain lists. A copied fraction would not be recognised as asked.
  // The other models compare values, so 2/4 would count as a repeat of 1/2.
  const isAmong = (asked: readonly FractionValue[], fraction: FractionValue) =>
    asWritten ? asked.includes(fraction) : asked.some((other) => fractionsEqual(other, fraction));
  return seededPractice<FractionValue>(
    {
      model,
      idStart: 'rational-practice',
      plural: 'rational decimal exercises',
      repeated: 'Repeated rational exercise',
      contract: { optionCount, correctCount },
      asksTheSame: (one, other) => isAmong([one], other),
      // Fractions already asked are removed before the draw, so a repeat cannot be picked. An
      // empty remainder throws, since there would be no valid index to draw.
      draw: (random, index, asked) => {
        const group = drawnGroup(model, categoryOf(index), random);
        const fractions = group.filter((fraction) => !isAmong(asked, fraction));
        if (fractions.length === 0) throw new Error('Exhausted rational category');
        return fractions[draw(random, 0, fractions.length - 1)]!;
      },
      build: (id, fraction) => buildRationalDecimal(model, id, fraction),
      // Searches the whole domain, on both sides of one, and takes the first fraction not yet
      // asked. For identify_period the fraction must still have the variant whose turn it is; the
      // other models accept any category here.
      fallback: (_, index, asked) => {
        const fits = (fraction: FractionValue) =>
          model !== 'identify_period' || periodVariant(shapeOf(fraction)) === categoryOf(index);
        const spare = rationalDomains[model]().all.find((fraction) => fits(fraction) && !isAmong(asked, fraction));
        if (!spare) throw new Error('Exhausted fallback domain');
        return spare;
      },
      fallbackSeed: (seed = 'rational-fallback') => seed,
    },
    count,
    context,
  );
}

/** Fractions of one category, all below one or none of them. */
function drawnGroup(
  model: RationalDecimalModel,
  category: RationalDecimalCategory,
  random: RandomSource,
): readonly FractionValue[] {
  // Side 0 holds the fractions below one and side 1 the others, in the order in which the domain
  // stores them.
  const side = draw(random, 0, 1) as 0 | 1;
  // The extra draw happens only for finite fractions to classify. About half of those then come
  // from the group like 6/24, whose denominator has a factor that must cancel before the division
  // can end. Adding or moving a draw changes what a given seed produces.
  const cancels = model === 'classify_decimal_result' && category === 'finite' && draw(random, 0, 1) === 0;
  // A category without a group gives an empty list, which the caller turns into its "Exhausted"
  // error.
  return rationalDomains[model]().groups.get(cancels ? 'cancel' : category)?.[side] ?? [];
}

/** Quick enough for thousands of them: the terms are small and known to be valid. */
function fractionsEqual(one: FractionValue, other: FractionValue): boolean {
  // Cross products avoid rounding: 1/2 and 2/4 give 1 · 4 and 2 · 2.
  return one.numerator * other.denominator === other.numerator * one.denominator;
}
