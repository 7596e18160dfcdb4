/** Grade 6: the typical problems with fractions, which ask for the part, the fraction or the total. */

import { classDefinitions, epigraphId } from '@/exercises/grade-6/fraction-problems/fraction-problems-ids';
import {
  assessmentExercises,
  classOneCheckExercises,
  guidedFractionNineOfSix,
  guidedMixedFraction,
  guidedMixedPart,
  guidedMixedTotal,
  guidedPartProcedure,
  guidedPartTwenty,
  guidedTotalNine,
} from '@/exercises/grade-6/fraction-problems/fraction-problems-lesson';
import { explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { FindFractionFromPartHelp, FindFractionPartHelp, FindFractionTotalHelp } from './fraction-problem-help-screens';
import {
  CalculatePart,
  FindFractionOfNumber,
  FindPart,
  FindWholeProcedure,
  FindWholeVisual,
  WhatAmILookingFor,
} from './fraction-problem-steps';

/**
 * In the order of teaching: the part, the fraction, then the total, each explained before its
 * guided exercises. The mixed exercises stand last, after the page on telling the three apart,
 * because they no longer follow the kind of problem just explained.
 */
const steps = [
  explanationStep('find-a-part', FindPart),
  explanationStep('calculate-a-part', CalculatePart),
  guidedStep('two-fifths-of-twenty', guidedPartTwenty),
  guidedStep('three-fourths-of-twelve-procedure', guidedPartProcedure),
  explanationStep('find-what-part', FindFractionOfNumber),
  guidedStep('nine-of-six', guidedFractionNineOfSix),
  explanationStep('find-whole-visual', FindWholeVisual),
  explanationStep('how-find-whole', FindWholeProcedure),
  guidedStep('twenty-one-is-seven-thirds', guidedTotalNine),
  explanationStep('what-am-i-looking-for', WhatAmILookingFor),
  guidedStep('mixed-candies', guidedMixedTotal),
  guidedStep('mixed-mangoes', guidedMixedPart),
  guidedStep('mixed-red-balls', guidedMixedFraction),
];

/**
 * Each class definition gets the same `steps` and the same check of 3 questions, so a second
 * definition would repeat the first class under another id. The definition is spread first, so the
 * fields written after it win. The keys of `helpScreens` are the ids by which an exercise asks for
 * its help; renaming one means renaming it in the exercises too.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Problemas típicos de fracciones',
  classes: classDefinitions.map((definition) => ({
    ...definition,
    steps,
    checkExercises: classOneCheckExercises,
    checkQuestionCount: 3,
  })),
  helpScreens: {
    'find-fraction-part': FindFractionPartHelp,
    'find-fraction-from-part': FindFractionFromPartHelp,
    'find-fraction-total': FindFractionTotalHelp,
  },
  assessment: { createExercises: assessmentExercises, questionCount: 6 },
});
