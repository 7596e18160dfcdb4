/** Grade 4: Roman numerals, first by adding their symbols and then also by subtracting. */
import { once } from '@/exercises/core/making/once';
import {
  guidedRomanExercises,
  romanClassCheck,
  romanSubtractionClassCheck,
} from '@/exercises/grade-4/roman-numerals/roman-lesson';
import { classDefinitions, epigraphId } from '@/exercises/grade-4/roman-numerals/roman-numerals-ids';
import { explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import {
  RomanAddingHelp,
  RomanCombinedHelp,
  RomanComparingHelp,
  RomanRepetitionHelp,
  RomanSubtractingHelp,
  RomanWritingHelp,
} from './roman-help-screens';
import {
  FormNumbersWithSeveralSymbols,
  RepeatingRomanSymbols,
  RomanAddition,
  RomanAdditionAndSubtraction,
  RomanSubtractionBasics,
  RomanSubtractionTensAndHundreds,
  RomanSymbols,
  WhereWeSeeRomanNumerals,
} from './roman-steps';

/**
 * Puts the Roman numeral lesson together from imported steps, exercises and help screens. Guided
 * steps take their exercise from the one function made here, and they call it inside arrow
 * functions, so listing the steps asks for no exercise. The list of classes is then merged by
 * position with classDefinitions, which supplies the remaining fields.
 */
const guided = once(guidedRomanExercises);

/**
 * The order here must follow classDefinitions: adding symbols comes first, subtracting second.
 * Within a class, a guided step comes after the explanation it relies on, so moving one can ask
 * for something not yet taught.
 */
const lessonClasses = [
  {
    steps: [
      explanationStep('where-we-see-roman-numerals', WhereWeSeeRomanNumerals),
      explanationStep('roman-symbols', RomanSymbols),
      explanationStep('repeating-roman-symbols', RepeatingRomanSymbols),
      guidedStep('guided-roman-symbol-value', () => guided().guidedRomanSymbolValue),
      explanationStep('roman-addition', RomanAddition),
      guidedStep('guided-roman-additive-reading', () => guided().guidedRomanAdditiveReading),
      explanationStep('form-multi-symbol-numbers', FormNumbersWithSeveralSymbols),
      guidedStep('guided-roman-numeral-writing', () => guided().guidedRomanNumeralWriting),
    ],
    checkExercises: romanClassCheck,
    checkQuestionCount: 4,
  },
  {
    steps: [
      explanationStep('roman-subtraction', RomanSubtractionBasics),
      guidedStep('guided-roman-subtractive-reading', () => guided().guidedRomanSubtractiveReading),
      explanationStep('roman-subtraction-tens-and-hundreds', RomanSubtractionTensAndHundreds),
      guidedStep('guided-roman-tens-subtractive-reading', () => guided().guidedRomanTensSubtractiveReading),
      explanationStep('roman-addition-and-subtraction', RomanAdditionAndSubtraction),
      guidedStep('guided-roman-combined-reading', () => guided().guidedRomanCombinedReading),
    ],
    guidedQuestionCount: 4,
    checkExercises: romanSubtractionClassCheck,
    checkQuestionCount: 4,
  },
] as const;

/**
 * What was taught is spread after the definition, so it wins where both have the same field. The
 * exclamation mark relies on a definition existing at each index; without one the class would
 * silently lack those fields. Definitions beyond the end of lessonClasses are not used.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Los números romanos',
  classes: lessonClasses.map((taught, index) => ({ ...classDefinitions[index]!, ...taught })),
  helpScreens: {
    'roman-adding-help': RomanAddingHelp,
    'roman-writing-help': RomanWritingHelp,
    'roman-subtracting-help': RomanSubtractingHelp,
    'roman-combined-help': RomanCombinedHelp,
    'roman-comparing-help': RomanComparingHelp,
    'roman-repetition-help': RomanRepetitionHelp,
  },
});
