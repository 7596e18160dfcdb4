/** Grade 3 stories that ask two questions at once. One option holds both answers. */
import { drawUntil, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, type ModelDraw } from '../../core/making/practice-unit';

export const twoQuestionsModels = {
  two_join: ['aquarium', 'garden'],
  two_remove: ['store', 'school'],
  two_mixed: ['train', 'farm'],
} as const;

/**
 * Collects the case names of all three models, so `labels` does not compile until a newly added
 * story has its two labels.
 */
type Story = (typeof twoQuestionsModels)[keyof typeof twoQuestionsModels][number];

const labels: Readonly<Record<Story, readonly [string, string]>> = {
  aquarium: ['Peces rojos', 'Peces amarillos'],
  garden: ['Lechugas', 'Tomates'],
  store: ['Camisas', 'Pantalones'],
  school: ['Lápices', 'Libretas'],
  train: ['Vagón A', 'Vagón B'],
  farm: ['Gallinas', 'Patos'],
};

export const buildTwoQuestions = groupBuilder(twoQuestionsModels, {
  // Ones of 1 to 4 plus 2 to 5 reach 9 at most, so neither addition carries: 34 + 5 = 39.
  two_join: (story, random) =>
    twoQuestions(story, [1, 1], () => ({
      a: 10 * pick(random, 2, 6) + pick(random, 1, 4),
      b: 10 * pick(random, 2, 6) + pick(random, 1, 4),
      c: pick(random, 2, 5),
      d: pick(random, 2, 5),
    })),

  // Ones of 0 to 4 minus 5 to 9 always need a ten to be broken up: 42 - 7 = 35. The smallest
  // start, 30, keeps the results well above 0.
  two_remove: (story, random) =>
    twoQuestions(story, [-1, -1], () => ({
      a: 10 * pick(random, 3, 9) + pick(random, 0, 4),
      b: 10 * pick(random, 3, 9) + pick(random, 0, 4),
      c: pick(random, 5, 9),
      d: pick(random, 5, 9),
    })),

  // The first amount shrinks and the second grows, both by full tens, so the ones digits never
  // change. The smallest first result is 121 - 90 = 31.
  two_mixed: (story, random) =>
    twoQuestions(story, [-1, 1], () => ({
      a: 10 * pick(random, 12, 45) + pick(random, 1, 9),
      b: 10 * pick(random, 12, 45) + pick(random, 1, 9),
      c: 10 * pick(random, 2, 9),
      d: 10 * pick(random, 2, 9),
    })),
});

interface StoryNumbers {
  a: number;
  b: number;
  c: number;
  d: number;
}

/** `c` changes `a` and `d` changes `b`, each by its sign. The two answers differ, or their labels would not matter. */
function twoQuestions(
  storyContext: Story,
  [firstSign, secondSign]: readonly [1 | -1, 1 | -1],
  draw: () => StoryNumbers,
): ModelDraw {
  const { a, b, c, d } = drawUntil(draw, (drawn) => drawn.a + firstSign * drawn.c !== drawn.b + secondSign * drawn.d);
  const [first, second] = [a + firstSign * c, b + secondSign * d];
  // The results of adding where the story takes away, or the reverse. For a = 34 and c = 5 with
  // sign 1, the right result is 39 and the opposite 29.
  const [firstOpposite, secondOpposite] = [a - firstSign * c, b - secondSign * d];
  const [label1, label2] = labels[storyContext];
  // Both results go into one text, so an option is right only if both lines are. With 34 + 5 and
  // 23 + 4 the right pair is 39 and 27; the wrong ones are 27 and 39, 29 and 19, 39 and 19, 49 and
  // 27.
  const answers = (one: number, other: number) => `${label1}: ${one}\n${label2}: ${other}`;
  return {
    helpId: 'nat3-two-questions',
    params: { storyContext, a, b, c, d, label1, label2, first, second },
    ...completeChoices(answers(first, second), [
      answers(second, first),
      answers(firstOpposite, secondOpposite),
      answers(first, secondOpposite),
      answers(first + 10, second),
    ]),
  };
}
