/*
 * Holds the Spanish wording and the cases for adding, subtracting, finding a missing number and
 * solving inequalities with natural numbers. Unlike the other topics, most rows here have no case
 * id: they are objects that give a level together with a condition or with the shared
 * onlyNumbersVary. That constant is a real value, so the import cannot be type-only as a whole.
 * Many models also carry fixed question ids next to their texts, and the grade 5 configuration
 * merges the finished map with the other topics.
 */
import { type ModelWording, onlyNumbersVary } from '../model-wording';

/**
 * Shared by the three models with a gap in an addition or a subtraction, whose place decides the
 * calculation. In 25 + x = 60 and in 60 - x = 25 the answer comes from subtracting and is 35, but
 * x - 25 = 60 needs an addition and gives 85.
 */
const whichNumber = { main: '¿Qué número hace verdadera la igualdad?' };
/**
 * Shared by the additive, subtractive and two-step inequalities. It asks for another inequality
 * with the same solutions, not for a value: x + 5 < 12 is equivalent to x < 7, and x - 5 < 12 to x
 * < 17.
 */
const whichEquivalent = { main: '¿Qué desigualdad es equivalente a esta?' };

/**
 * The kept ids are literal strings and do not follow from the text, so rewording a question leaves
 * them as they are. Wherever a model lists keptIds, it has as many as it has case rows. The
 * library story carries its own keptId instead, because its model has two texts. In addition the
 * level grows with the regroupings: 234 + 152 has none and is level 1, 238 + 154 regroups once and
 * is level 2, 278 + 154 regroups twice and is level 3. Subtraction grades borrowing in the same
 * way.
 */
export const equalitiesWording = {
  // Adding and subtracting
  grade5_natural_addition: {
    questions: { main: '¿Cuál es la suma?' },
    keptIds: [
      'q.legacy.5cd7b8e7295efdf6',
      'q.legacy.1532790709766c3e',
      'q.legacy.6d9a2d36b87a6a6c',
      'q.legacy.44acde02bb817c49',
    ],
    cases: [
      { always: onlyNumbersVary, level: 2 },
      { when: '0 órdenes con reagrupación', level: 1 },
      { when: '1 orden con reagrupación', level: 2 },
      { when: '2 o más órdenes con reagrupación', level: 3 },
    ],
  },
  grade5_natural_subtraction: {
    questions: { main: '¿Cuál es la diferencia?' },
    keptIds: [
      'q.legacy.fb8da8e51567f80a',
      'q.legacy.817186f3dacb5cea',
      'q.legacy.a937df706f0b96d1',
      'q.legacy.ceb4553627bcf70d',
    ],
    cases: [
      { always: onlyNumbersVary, level: 2 },
      { when: '0 órdenes con préstamo', level: 1 },
      { when: '1 orden con préstamo', level: 2 },
      { when: '2 o más órdenes con préstamo', level: 3 },
    ],
  },
  grade5_check_subtraction: {
    questions: { main: '¿Con qué suma puedes comprobar esta resta?' },
    keptIds: ['q.legacy.e6051dbe343ab844'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade5_parentheses: {
    questions: { main: '¿Cuál es el resultado?' },
    keptIds: ['q.legacy.7ba2c3eae0af4114'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_add_subtract_story: {
    questions: {
      library: {
        asks: 'Había {initial} libros. Llegaron {arrived} y prestaron {left}. ¿Cuántos quedan?',
        keptId: 'q.legacy.29fe0a4cd490502b',
      },
      warehouse:
        'En un almacén había {initial} sacos de arroz. Llegaron {arrived} y se vendieron {left}. ¿Cuántos sacos quedan?',
    },
    cases: [
      ['library', 2, 'Libros que llegan y se prestan.'],
      ['warehouse', 2, 'Sacos que llegan y se venden.'],
    ],
  },

  // The missing number
  grade5_missing_addend: {
    questions: whichNumber,
    keptIds: ['q.legacy.d33a8aa14e37b3ce'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_missing_minuend: {
    questions: whichNumber,
    keptIds: ['q.legacy.318ab575736945ec'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_missing_subtrahend: {
    questions: whichNumber,
    keptIds: ['q.legacy.54eecbb045746f1b'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_two_step_equation: {
    questions: { main: '¿Qué valor de x hace verdadera la igualdad?' },
    keptIds: ['q.legacy.c8303880be8d0d84'],
    cases: [{ always: onlyNumbersVary, level: 3 }],
  },

  // The values that fit
  grade5_inequality_set: {
    questions: { main: '¿Cuál es el conjunto de todos los números naturales que cumplen esta desigualdad?' },
    keptIds: ['q.legacy.6922d2dd387175e4', 'q.legacy.0f8bcaa51d01e0b3'],
    cases: [
      { when: 'Elegir el conjunto de naturales que cumple una desigualdad que incluye el límite (≤).', level: 1 },
      { when: 'Elegir el conjunto de naturales que cumple una desigualdad cuyo límite no se incluye (<).', level: 1 },
    ],
  },
  grade5_check_inequality_value: {
    questions: { main: '¿Cuál de estos valores hace verdadera la desigualdad?' },
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade5_additive_inequality: {
    questions: whichEquivalent,
    keptIds: ['q.legacy.ca6b340160984fcf'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_subtractive_inequality: {
    questions: whichEquivalent,
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade5_two_step_inequality: {
    questions: whichEquivalent,
    keptIds: ['q.legacy.632e57ec4901ab7d'],
    cases: [{ always: onlyNumbersVary, level: 3 }],
  },
} satisfies Record<string, ModelWording>;
