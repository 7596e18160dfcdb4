/** The exercises that the lesson on dividing decimals works through, always with the same numbers. */
import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import { applyEditorialConfig } from '../../core/editorial/editorial-config';
import { placedExercise } from '../../core/making/practice-unit';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseParams, MultipleChoiceExercise } from '../../core/record/exercise';
import type { DecimalNumberLinePresentation } from '../../core/record/presentations';
import { buildDecimalDivision } from './decimal-division';
import { epigraphId } from './decimal-division-ids';

/**
 * The coefficient counts hundredths, without a comma: 127 stands for 1,27. Whole coefficients keep
 * the value exact, which 1.27 as a floating point number would not be.
 */
const hundredths = (coefficient: number): ExactDecimal => ({ coefficient, scale: 2 });
const tenths = (coefficient: number): ExactDecimal => ({ coefficient, scale: 1 });

/** For the explanation: 1,27 lies before 1,30. */
export const decimalNumberLineTeachingPresentation: DecimalNumberLinePresentation = {
  start: tenths(12),
  end: tenths(13),
  marker: hundredths(127),
  markerLabel: '1,27',
  additionalMarkers: [{ value: tenths(13), label: '1,30', color: 'purple' }],
  zoomable: false,
};

/**
 * Two exercises share this line. The marker lies halfway between 0,3 and 0,4, and its label is a
 * question mark because one of them asks for its value. The comparison replaces only the label.
 */
export const guidedDecimalNumberLinePresentation: DecimalNumberLinePresentation = {
  start: tenths(3),
  end: tenths(4),
  marker: hundredths(35),
  markerLabel: '?',
};

/** 9,36 : 3. */
export function guidedNaturalDivision(): Exercise {
  // 936 hundredths divided by 3 are 312 hundredths, so the expected answer is 3,12. Other numbers
  // must also have a finite quotient, or building throws.
  const division = { dividend: hundredths(936), divisor: { coefficient: 3, scale: 0 } };
  const exercise = buildDecimalDivision('divide_decimal_by_natural', `${epigraphId}/guided/natural`, division);
  return withScreen(exercise, 'decimal-by-natural');
}

/** 4,8 : 0,6, whose options keep their order. */
export function guidedEquivalentDivision(): Exercise {
  // The right choice is 48 : 6, with both commas moved one place. It stands first, because nothing
  // here shuffles what the builder returns.
  const division = { dividend: tenths(48), divisor: tenths(6) };
  const exercise = buildDecimalDivision('transform_decimal_division', `${epigraphId}/guided/equivalent`, division);
  return withScreen(exercise, 'make-divisor-natural');
}

/**
 * Replaces the help that the builder set, so the explanation has to be given again next to the
 * screen. The helpId serves for both: as a step of the general decimal help and as a screen of
 * this lesson. It must therefore be known in both places.
 */
function withScreen(exercise: Exercise, helpId: string): Exercise {
  const explanation = { epigraphId: decimalHelpId, stepId: helpId };
  return applyEditorialConfig({ ...exercise, help: { explanation, screen: { epigraphId, helpId } } });
}

/**
 * Thousandths need three places, so 28 is filled up to 028. The wrong texts have the zero missing
 * (0,28), one zero too many (0,0028) or the zero between the digits (0,208).
 */
export function guidedDecimalFractionChoice(): Exercise {
  return guidedChoice('fraction-to-decimal', 'guided_decimal_fraction_to_notation', {
    prompt: '¿Qué expresión decimal representa 28/1000?',
    math: { kind: 'fraction', fraction: { numerator: 28, denominator: 1000 } },
    texts: { correct: '0,028', 'decimal-shift': '0,28', 'extra-zero': '0,0028', 'misplaced-zero': '0,208' },
    correctOptionId: 'correct',
    feedback: {
      correct: '¡Correcto! El denominador 1 000 pide tres lugares después de la coma.',
      incorrect: 'Cuenta los tres lugares de las milésimas y conserva con ceros los lugares vacíos.',
    },
    skill: 'math.decimal-fraction-notation',
    stepId: 'decimal-fraction-worked-example',
    params: { numerator: 28, denominator: 1000 },
  });
}

/**
 * The digits 2, 0, 5 and 8 appear in the description, the presentation, the texts and the
 * parameters, where 2058 with scale 3 is 2,058. None is derived from another, so a change of
 * number has to be made in all four.
 */
export function guidedDecimalPlaceValueBuild(): Exercise {
  return guidedChoice('place-value-build', 'guided_decimal_place_value_build', {
    prompt: '¿Qué número forman estas cifras en sus columnas?',
    description: 'Unidades: 2 · Décimas: 0 · Centésimas: 5 · Milésimas: 8',
    decimalPlaceValuePresentation: { digits: ['2', '0', '5', '8'] },
    texts: { correct: '2,058', 'zero-removed': '2,58', 'zero-shifted': '2,508', 'comma-shifted': '20,58' },
    correctOptionId: 'correct',
    feedback: {
      correct: '¡Correcto! El cero conserva el lugar de las décimas.',
      incorrect: 'Lee las columnas de izquierda a derecha y conserva también el cero.',
    },
    skill: 'math.decimal-place-value',
    stepId: 'decimal-place-value',
    params: { coefficient: 2058, scale: 3 },
  });
}

/**
 * The wrong answers are the two ends of the segment and 0,45, which lies beyond it. The right one,
 * 35/100, follows from the shared marker, so moving that marker means changing the texts and
 * parameters here.
 */
export function guidedDecimalLocation(): Exercise {
  return guidedChoice('number-line-location', 'guided_decimal_number_line_location', {
    prompt: '¿Qué número señala el punto azul?',
    decimalNumberLinePresentation: guidedDecimalNumberLinePresentation,
    texts: { correct: '0,35', 'left-endpoint': '0,3', 'right-endpoint': '0,4', outside: '0,45' },
    correctOptionId: 'correct',
    feedback: {
      correct: '¡Correcto! El punto queda a mitad del tramo entre 0,3 y 0,4.',
      incorrect: 'Mira cuánto mide el intervalo entre las marcas 0,3 y 0,4.',
    },
    skill: 'math.decimal-represent-compare',
    stepId: 'decimal-number-line',
    params: { numerator: 35, denominator: 100 },
  });
}

/**
 * The numbers have different lengths on purpose of the question: 35 is more than 4 as a natural
 * number, but 0,4 is 40 hundredths and lies to the right of 35 hundredths. The right option is
 * called right for its side, and it is also the correct one.
 */
export function guidedDecimalComparison(): Exercise {
  return guidedChoice('number-line-comparison', 'guided_decimal_number_line_comparison', {
    prompt: '¿Cuál cantidad queda más a la derecha en la recta?',
    description: '0,35        0,4',
    decimalNumberLinePresentation: { ...guidedDecimalNumberLinePresentation, markerLabel: '0,35' },
    texts: { left: '0,35', right: '0,4' },
    correctOptionId: 'right',
    feedback: {
      correct: '¡Correcto! 0,4 y 0,40 ocupan el mismo lugar, a la derecha de 0,35.',
      incorrect: 'Compara los dos puntos en la recta; el que está más a la derecha representa más.',
    },
    skill: 'math.decimal-represent-compare',
    stepId: 'decimal-comparison',
    params: { leftCoefficient: 35, leftScale: 2, rightCoefficient: 4, rightScale: 1 },
  });
}

/**
 * What differs from one guided choice to another; guidedChoice adds the rest. The correctOptionId
 * must be one of the keys of texts, and the types do not check this because any string is allowed
 * as a key.
 */
type GuidedChoice = Pick<MultipleChoiceExercise, 'prompt' | 'correctOptionId' | 'feedback'> &
  Partial<
    Pick<Exercise, 'description' | 'math' | 'decimalPlaceValuePresentation' | 'decimalNumberLinePresentation'>
  > & {
    /** By option id, in the order shown. */
    texts: Readonly<Record<string, string>>;
    skill: string;
    stepId: string;
    params: ExerciseParams;
  };

/**
 * Separates what needs rearranging from the fields that are shown as given. The name becomes the
 * last part of the exercise id, so it has to be different for each exercise.
 */
function guidedChoice(name: string, modelId: string, { texts, skill, stepId, params, ...shown }: GuidedChoice) {
  // The given fields are spread first, so the fixed ones after them win. Options follow the order
  // of the keys in texts. Keys that look like whole numbers would be moved to the front by
  // JavaScript, so ids should be words. The help leads to a step of this lesson, unlike the
  // general decimal help used for the two divisions.
  const exercise: MultipleChoiceExercise = {
    ...shown,
    id: `${epigraphId}/guided/understand-decimals/${name}`,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    options: Object.entries(texts).map(([id, text]) => ({ id, text })),
    skills: [skill],
    help: { explanation: { epigraphId, stepId } },
    generation: { generatorId: modelId, params },
  };
  return placedExercise(exercise, { epigraphId, modelId });
}
