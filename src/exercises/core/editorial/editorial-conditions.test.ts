/*
 * Checks how a written editorial condition is decided for an exercise and which tags are derived
 * from the exercise itself. Small builders make an exercise from params, a description or a
 * fraction operation, and a case row that carries nothing but the condition. Conditions have three
 * outcomes: true, false, and undefined where the exercise gives no basis for a decision. The tag
 * tests compare the derived tags with the expected ones, first for fraction operations and then
 * for Roman numerals.
 */
import { describe, expect, test } from 'vitest';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { conditionMatches, derivedTags } from './editorial-conditions';
import type { EditorialCase } from './editorial-types';

/**
 * The given fields are spread last and override the defaults. The cast allows combinations that
 * the Exercise type would reject, such as a number-order exercise with fraction math. The default
 * skill turns up again among the expected tags.
 */
function exerciseOf(params: ExerciseParams, fields: Partial<Exercise> = {}, modelId = 'model'): Exercise {
  return {
    id: 'math-5/x',
    type: 'number-order',
    prompt: 'Ordena.',
    numbers: [2, 1],
    feedback: { correct: 'Bien', incorrect: 'Revisa' },
    skills: ['fractions.expansion'],
    generation: { generatorId: modelId, params },
    ...fields,
  } as Exercise;
}

/**
 * The same text fills both condition fields, and caseId is null, so the result cannot come from a
 * matching case id.
 */
function holds(condicion: string, exercise: Exercise): boolean | undefined {
  const row: EditorialCase = {
    questionId: 'q',
    modelId: 'model',
    caseId: null,
    tipoClave: 'Regla de modelo sin caseId',
    condicion,
    conditions: condicion,
    level: 1,
  };
  return conditionMatches(exercise, row);
}

const fraction = (numerator: number, denominator: number) => ({ numerator, denominator });
const operation = (kind: 'add' | 'subtract', left: [number, number], right: [number, number]) =>
  exerciseOf(
    {},
    {
      math: { kind: 'fraction-operation', operation: kind, left: fraction(...left), right: fraction(...right) },
    },
  );

describe('conditions', () => {
  // Repeated keys are alternatives, while different keys must all hold. A known mismatch gives
  // false even if another key is missing; a match beside a missing key stays undefined. Case and
  // accents are ignored, as Línea against linea shows. A missing exponent gives false, not
  // undefined, and digit groups given as numbers instead of text cannot be decided.
  test.each<[string, ExerciseParams, boolean | undefined]>([
    ['coverageCategory=improper; coverageCategory=proper', { coverageCategory: 'Proper' }, true],
    ['coverageCategory=improper; coverageCategory=proper', { coverageCategory: 'mixed' }, false],
    ['Formato=Línea', { format: 'linea' }, true],
    ['size=big; kind=sum', { size: 'big' }, undefined],
    ['size=big; kind=sum', { size: 'small' }, false],
    ['proper/big', { kind: 'proper', size: 'big' }, true],
    ['proper/big', { kind: 'proper' }, false],
    ['Exponentes 1–9', { exponent: 9 }, true],
    ['Regla del modelo para exponentes 1-9', { exponent: 10 }, false],
    ['Regla del modelo para exponentes 1-9', {}, false],
    ['2 o más órdenes con reagrupación', { regroupedOrders: 3 }, true],
    ['2 o más órdenes con reagrupación', { regroupedOrders: 1 }, false],
    ['2 o más órdenes con préstamo', { regroupedOrders: 3 }, false],
    ['1 orden con reagrupación', { regroupedOrders: 1 }, true],
    ['0 órdenes con préstamo', { borrowedOrders: 0 }, true],
    ['El grupo de unidades contiene ceros', { thousandsDigits: '123', unitsDigits: '405' }, true],
    ['Ambos grupos contienen ceros', { thousandsDigits: '123', unitsDigits: '405' }, false],
    ['Ninguno de los dos grupos tiene ceros', { thousandsDigits: 123, unitsDigits: 456 }, undefined],
    ['una desigualdad que incluye el límite (≤)', { inclusive: true }, true],
    ['una desigualdad cuyo límite no se incluye (<)', { inclusive: true }, false],
    ['una desigualdad con ≤', {}, undefined],
    ['Variaciones numéricas dentro del mismo razonamiento', {}, true],
    ['Solo positive', { sign: 'positive' }, true],
    ['Es improper', { kind: 'improper' }, undefined],
    ['Cualquier número', {}, undefined],
  ])('"%s" for %o is %s', (condition, params, expected) => {
    // toBe keeps undefined apart from false, which a looser truth check would merge.
    expect(holds(condition, exerciseOf(params))).toBe(expected);
  });

  // Here the evidence is in the description. From 230 to 240 the hundreds stay the same, from 290
  // to 300 they change. A jump that says nothing about crossing remains undecided, and so does a
  // power condition when the description shows no power.
  test.each([
    ['salto=+10; sin cruce de centena, dos números', '230; 240', true],
    ['salto=+10; sin cruce de centena, dos números', '290; 300', false],
    ['salto=+10; cruce de centena', '290; 300', true],
    ['salto=+10; cruce de centena', '230; 240', false],
    ['salto=-1000; cruce de millar', '12 345; 11 345', true],
    ['salto=+10', '230; 240', undefined],
    ['exponente = 5', '3 · 10⁵', true],
    ['Potencia con factor de 2 a 8', '3 × 10⁶', true],
    ['Potencia 1 × 10⁶', '3 × 10⁶', false],
    ['Potencia 1 × 10⁶', '3 + 4', undefined],
  ])('"%s" for the description "%s" is %s', (condition, description, expected) => {
    expect(holds(condition, exerciseOf({}, { description }))).toBe(expected);
  });

  // The params are empty, so only the skill can tell the two conditions apart.
  test('expanding fractions is told by its skills', () => {
    const exercise = exerciseOf({}, {}, 'expand_fraction');
    expect(holds('Reconocer y construir fracciones', exercise)).toBe(true);
    expect(holds('Ampliar para sumar y restar', exercise)).toBe(false);
  });
});

describe('tags', () => {
  // The sums are 7/6, 1 and 5/12. The last tag relates the denominators: 2 and 3 are coprime, 2
  // divides 4, and 4 and 6 share the factor 2. Equal denominators get no such tag. A difference of
  // zero is below one but not positive.
  test.each([
    ['1/2 + 2/3', operation('add', [1, 2], [2, 3]), ['above-one', 'positive', 'coprime']],
    ['1/2 + 2/4', operation('add', [1, 2], [2, 4]), ['equal-one', 'positive', 'divides']],
    ['1/4 + 1/6', operation('add', [1, 4], [1, 6]), ['below-one', 'positive', 'shared-factor']],
    ['7/3 − 4/3', operation('subtract', [7, 3], [4, 3]), ['equal-one', 'positive']],
    ['5/3 − 5/3', operation('subtract', [5, 3], [5, 3]), ['below-one']],
  ])('%s', (_, exercise, expected) => {
    // Sets ignore order and repeats, but an unexpected extra tag still fails the test.
    expect(new Set(derivedTags(exercise))).toEqual(new Set([...expected, 'fractions.expansion']));
  });

  // XIV is one ten followed by one subtractive pair. CXIV has more additive groups, and IX has
  // none, so both fall under the other structure. XIZ is not a numeral and gets no tag. 1234 and
  // 1243 differ only after equal leading digits, hence the multiple depth. The greater-than row
  // contradicts its own values and gets none.
  test.each<[string, ExerciseParams, string | undefined]>([
    ['completion', { caseId: 'combined', numeral: 'XIV' }, 'combinedstructure=single-pair-one-additive-order'],
    ['completion', { caseId: 'combined', numeral: 'CXIV' }, 'combinedstructure=multiple-groups-or-pairs'],
    ['completion', { caseId: 'combined', numeral: 'IX' }, 'combinedstructure=multiple-groups-or-pairs'],
    ['completion', { caseId: 'combined', numeral: 'XIZ' }, undefined],
    ['completion', { caseId: 'additive', numeral: 'XVI', missingLength: 2 }, 'fragmentorders=multiple'],
    ['completion', { caseId: 'additive', numeral: 'XXI', missingLength: 2 }, 'fragmentorders=one'],
    ['comparison', { caseId: 'less-than', leftValue: 1234, rightValue: 1243 }, 'comparisondepth=multiple'],
    ['comparison', { caseId: 'less-than', leftValue: 1234, rightValue: 2234 }, 'comparisondepth=direct'],
    ['comparison', { caseId: 'less-than', leftValue: 34, rightValue: 43 }, 'comparisondepth=direct'],
    ['comparison', { caseId: 'greater-than', leftValue: 34, rightValue: 43 }, undefined],
    ['comparison', { caseId: 'equal', leftValue: 1000, rightValue: 1000 }, 'equalorders=one'],
    ['comparison', { caseId: 'equal', leftValue: 1010, rightValue: 1010 }, 'equalorders=multiple'],
  ])('roman %s of %o gives %s', (model, params, expected) => {
    const missingLength = Number(params.missingLength ?? 1);
    // The fragment is cut from the start of the numeral so that it agrees with its hole: two
    // letters of XVI give XV, two orders, while XXI gives XX, just one. Comparison rows have no
    // numeral and get no fragment.
    const fragment =
      typeof params.numeral === 'string'
        ? { holeIndex: 0, missingLength, missingFragment: params.numeral.slice(0, missingLength) }
        : {};
    const tags = derivedTags(exerciseOf({ ...params, ...fragment }, {}, `grade4_roman_${model}`));
    // Keeps only the four tag families under test, so that other tags, such as the skill, do not
    // disturb the comparison.
    const told = [...tags].filter((tag) =>
      /^(combinedstructure|fragmentorders|comparisondepth|equalorders)=/.test(tag),
    );
    expect(told).toEqual(expected === undefined ? [] : [expected]);
  });
});
