/*
 * Follows a learner through the recommendations, from the first invitation to the final
 * celebration. The states come from fixtures and real progress functions, the last activity of the
 * grade is set on top, and the resulting card is compared with the expected texts. That last
 * activity matters as much as the results: the same sessions can give another card when it
 * changes. The label functions are checked on the same cards, so their wording is tested against
 * actions that really occur.
 */
import { describe, expect, test } from 'vitest';
import type { LearningActivity } from '../learner/lesson-records';
import { learnerWith, sessionConfig, yesNoSession } from '../learner/session-fixtures';
import type { StudentState } from '../learner/student-state';
import { epigraphAssessmentTarget } from '../session/practice-targets';
import { openClass, reviewClass, updateClassProgress } from './class-progress';
import { activities, GRADE, learnt, lessons, practised } from './lesson-fixtures';
import { learningRecommendation } from './recommendation';
import {
  isFirstClassInvitation,
  recommendationActionLabel,
  recommendationAlternativeLabel,
  recommendationCardLabel,
} from './recommendation-labels';

/**
 * The casts only satisfy the type checker. The fixtures must really hold two lessons, with two
 * classes in the first and one in the second, or these names are undefined at run time.
 */
const [first, second] = lessons as [(typeof lessons)[0], (typeof lessons)[0]];
const [a, b] = first.classes as [(typeof first.classes)[0], (typeof first.classes)[0]];
const [c] = second.classes as [(typeof second.classes)[0]];
const recommend = (state: StudentState) => learningRecommendation(state, GRADE, lessons, activities);
/**
 * Replaces the whole record of last activities, leaving one entry for the tested grade.
 */
const justDid = (state: StudentState, activity: LearningActivity): StudentState => ({
  ...state,
  lastLearningActivityByGrade: { [GRADE]: activity },
});
const inClass = (state: StudentState, classId = 'a', epigraphId = first.id) =>
  justDid(state, { kind: 'class', epigraphId, classId });

test('a new learner is invited to the first class, and only once', () => {
  const learner = learnerWith();
  const card = recommend(learner);
  expect(card).toMatchObject({ title: 'Clase a', label: 'Para empezar', action: 'Comenzar' });
  expect(isFirstClassInvitation(learner, card)).toBe(true);
  expect(recommendationActionLabel(card)).toBe('Empezar clase');
  // The card is the same as before and only the state differs: opening the class adds it to the
  // progress, which is enough to end the invitation.
  expect(isFirstClassInvitation(openClass(learner, first.id, a), card)).toBe(false);
});

test('a class that was left goes on at its step, and a practice at its question', () => {
  const opened = openClass(learnerWith(), first.id, a);
  // 'a-3' is the last of the three steps, at position 2, so the card counts it as step 3 of 3.
  const halfway = updateClassProgress(opened, first.id, 'a', { stepId: 'a-3', sessionIds: {} }, 1);
  expect(recommend(inClass(halfway))).toMatchObject({
    label: 'Aquí te quedaste',
    action: 'Continuar',
    subtitle: 'Clase · Paso 3 de 3',
  });

  const activityId = 'daily';
  const practice = yesNoSession(
    's',
    sessionConfig('scored', {
      grade: GRADE,
      kind: 'practice',
      activityId,
      practiceTarget: { kind: 'chapter', grade: GRADE, chapter: 'main' },
    }),
  );
  const resumed = recommend(justDid(learnerWith(practice), { kind: 'session', sessionId: 's' }));
  expect(resumed).toMatchObject({ title: 'Comprobación del capítulo', subtitle: 'Comprobación · Pregunta 1 de 2' });
  // The same open practice gives three outcomes: resumed when it was the last activity, shown as
  // pending when there is no last activity, and passed over for the first class when the learner
  // went exploring.
  expect(recommend(learnerWith(practice))).toMatchObject({ label: 'Actividad pendiente' });
  expect(recommend(justDid(learnerWith(practice), { kind: 'explore' }))).toMatchObject({ title: 'Clase a' });
});

describe('after the check of a class', () => {
  // Covers the bands of the class check. Three or four right move on without an alternative, two
  // suggest practising with the next class as a way out, and one suggests the class again with
  // practice as the other choice.
  test.each([
    [4, 'Clase b', 'Comenzar', undefined],
    [3, 'Clase b', 'Comenzar', undefined],
    [2, 'Clase a', 'Practicar', 'Seguir con: Clase b'],
    [1, 'Clase a', 'Repasar la clase', 'Practicar: Clase a'],
  ])('with %i of 4 right: %s, %s', (right, title, action, alternative) => {
    const card = recommend(inClass(learnt(learnerWith(), first, a, right)));
    expect(card).toMatchObject({ title, action });
    expect(recommendationAlternativeLabel(card)).toBe(alternative);
  });

  test('a class that was reviewed is practised next', () => {
    const weak = learnt(learnerWith(), first, a, 1);
    const reviewed = reviewClass(weak, first.id, a, 2);
    // Reviewing puts the learner back at the first step, so the card resumes the class although
    // its check was already done.
    expect(recommend(inClass(reviewed))).toMatchObject({ action: 'Continuar', subtitle: 'Clase · Paso 1 de 3' });
    // The session ids of the weak check are kept, so its result still counts. With
    // reviewedAfterCompletion set, that result leads to practice instead of to another review.
    const { sessionIds } = weak.epigraphProgress[first.id]!.classes.a!;
    const again = { stepId: 'class-complete:a', sessionIds, reviewedAfterCompletion: true };
    expect(recommend(inClass(updateClassProgress(reviewed, first.id, 'a', again, 3)))).toMatchObject({
      title: 'Clase a',
      action: 'Practicar',
    });
  });
});

describe('after a practice', () => {
  const oneLearnt = learnt(learnerWith(), first, a, 4);
  const target = activities[0]!.target;
  const afterPractice = (right: number) => {
    const state = practised(oneLearnt, target, right);
    // The practice just added is the last key of the sessions, so its id marks it as the latest
    // activity.
    return recommend(justDid(state, { kind: 'session', sessionId: Object.keys(state.sessions).at(-1)! }));
  };

  test('of a class, a weak result leads back to it, and always on to something else', () => {
    expect(afterPractice(4)).toMatchObject({ title: 'Clase b', reason: '¡Buen trabajo! Puedes seguir aprendiendo.' });
    const weak = afterPractice(1);
    expect(weak).toMatchObject({ title: 'Clase a', action: 'Repasar la clase', alternative: { title: 'Clase b' } });
    expect(recommendationCardLabel(weak)).toBe('Vamos a repasar');
  });

  test('of everything, nothing is left but to celebrate', () => {
    const classes = learnt(learnt(oneLearnt, first, b, 4), second, c, 4);
    // Passes the state from lesson to lesson, so each assessment is added to the ones before it.
    // The chapter check is due only when none is missing.
    const assessed = lessons.reduce(
      (state, { id }) => practised(state, epigraphAssessmentTarget(GRADE, id), 4),
      classes,
    );
    const lastId = Object.keys(assessed.sessions).at(-1)!;
    const check = recommend(justDid(assessed, { kind: 'session', sessionId: lastId }));
    expect(check.title).toBe('Comprobación del capítulo');
    expect(recommendationActionLabel(check)).toBe('Empezar comprobación');
    const all = practised(assessed, { kind: 'chapter', grade: GRADE, chapter: 'main' }, 4);
    expect(recommend(all).title).toBe('¡Lo has conseguido!');
  });

  test('of a whole lesson, the one class that trains what was missed is repeated', () => {
    // Only class a has a check session here, so it alone can cover the missed questions. Class b
    // has nothing to compare with and drops out, which leaves the single match that makes the card
    // name a class.
    const state = practised(oneLearnt, epigraphAssessmentTarget(GRADE, first.id), 1);
    const sessionId = Object.keys(state.sessions).at(-1)!;
    const card = recommend(justDid(state, { kind: 'session', sessionId }));
    expect(card).toMatchObject({ title: 'Clase a', action: 'Repasar la clase' });
  });
});
