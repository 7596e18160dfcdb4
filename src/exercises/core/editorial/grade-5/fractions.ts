/** Questions on the forms of fractions, their comparison, calculation with them and the typical problems. */
import type { ModelWording } from '../model-wording';

/**
 * A plain text rather than a questions object, so each model places it under a key of its own
 * choosing. Two models use it under main for a fraction of a number, and they grade it
 * differently. One goes by the size of the denominator, as with 3/4 of 20, which is 15. The other
 * goes by whether the fraction is proper, since 5/4 of 20 is 25 and the result exceeds the number.
 * The text does not contain the fraction or the number, so it makes sense just together with the
 * expression shown beside it.
 */
const howMuch = '¿Cuánto es?';
/**
 * Used by three models with different gaps, and being a string it can stand under main in two of
 * them and under wholes-to-parts in the third. Turning wholes into parts asks how many quarters
 * make 3, which is 12. Completing an addend with like denominators asks for the 3 in 2/7 + 3/7 =
 * 5/7. Finding the total works backwards from a part: if 2/3 of a number is 12, the number is 12 /
 * 2 * 3 = 18, and if 3/2 of it is 12, the number is 8.
 */
const missingNumber = '¿Qué número falta?';
/**
 * Shared by the two comparison models, for like and for unlike fractions. The text gives no hint
 * of the method, which depends on the case. With equal denominators the larger numerator wins, so
 * 3/7 < 5/7, but with equal numerators the smaller denominator does, so 3/7 < 3/5. When one
 * denominator is a multiple of the other, one fraction is expanded: 3/4 becomes 6/8 and is greater
 * than 5/8. With a common divisor both are, as 5/6 and 7/9 become 15/18 and 14/18.
 */
const rightSign = '¿Qué signo completa la comparación?';
/**
 * Shared by the product of a natural number and a fraction and by the product of two fractions.
 * The condition "si se puede" lets one text serve both cases of the second model without giving
 * away which one the learner has: 2/3 by 1/5 is 2/15 and stays so, while 2/3 by 3/4 is 6/12 and
 * becomes 1/2. The quotient question has the same ending but is written out in its own model, so a
 * change of this instruction has to be made there too.
 */
const product = '¿Cuál es el producto? Simplifica si se puede.';

/**
 * The stories use three relations, named before the colon in the case id, and each gives two
 * values and asks for the third. With part, 2/3 of 60 hectares is 40. With what, 12 of 30 learners
 * are 12/30 = 2/5, so the text asks to simplify. With total, 24 km that are 3/4 of the route make
 * 32. A text must therefore keep the placeholders of its relation. In the fraction problems, the
 * subtraction texts ask what is left, so {a} must not be less than {b}. In the whole number model,
 * rows and questions share their names.
 */
export const fractionsWording = {
  // Mixed numbers and parts of a number
  grade5_fr_part_of: {
    questions: { main: howMuch },
    cases: [
      ['small', 1, 'Fracción de un número, con denominador de 2 a 5.'],
      ['medium', 2, 'Fracción de un número, con denominador de 6 a 10.'],
      ['large', 3, 'Fracción de un número hasta 144, con denominador de 8 a 12.'],
    ],
  },
  grade5_fr_what_fraction: {
    questions: { main: '¿Qué fracción del total representa la parte?' },
    cases: [['up-to-12', 1, 'Qué fracción es una parte de un total hasta 12.']],
  },
  grade5_fr_improper_to_mixed: {
    questions: { main: 'Escribe esta fracción como número mixto. Conserva el denominador.' },
    cases: [
      ['small', 1, 'Fracción impropia con denominador de 2 a 5 y hasta 3 enteros.'],
      ['medium', 2, 'Fracción impropia con denominador de 6 a 9 y hasta 9 enteros.'],
      ['large', 3, 'Fracción impropia con denominador de 6 a 12 y de 8 a 12 enteros.'],
    ],
  },
  grade5_fr_mixed_to_improper: {
    questions: { main: '¿Qué fracción impropia es igual a este número mixto?' },
    cases: [
      ['small', 1, 'Número mixto con denominador de 2 a 5 y hasta 3 enteros.'],
      ['medium', 2, 'Número mixto con denominador de 3 a 9 y de 4 a 9 enteros.'],
      ['large', 3, 'Número mixto con denominador de 6 a 12 y de 6 a 12 enteros.'],
    ],
  },
  grade5_fr_whole_number: {
    questions: { 'to-natural': '¿A qué número natural es igual esta fracción?', 'wholes-to-parts': missingNumber },
    cases: [
      ['to-natural', 1, 'Fracción igual a un número natural.'],
      ['wholes-to-parts', 2, 'Cuántas partes hay en varios enteros.'],
    ],
  },

  // Equivalent fractions
  grade5_fr_cross_check: {
    questions: { main: '¿Estas fracciones son equivalentes?' },
    cases: [
      ['multiple', 1, 'Una fracción y otra con un denominador múltiplo del suyo.'],
      ['related', 2, 'Dos fracciones ampliadas de la misma, o casi.'],
    ],
  },
  grade5_fr_expand: {
    questions: { main: 'Amplía la fracción por {factor}.' },
    cases: [['factor-2-3', 1, 'Ampliar por 2 o por 3.']],
  },
  grade5_fr_expand_to: {
    questions: { main: '¿Qué número falta para que las fracciones sean equivalentes?' },
    cases: [
      ['small', 2, 'Ampliar hasta un denominador dado, por un factor de 3 a 6.'],
      ['large', 3, 'Ampliar hasta un denominador dado, por un factor de 5 a 9.'],
    ],
  },
  grade5_fr_simplify: {
    questions: { main: 'Simplifica la fracción todo lo posible.' },
    cases: [
      ['prime-divisor', 2, 'Simplificar con un divisor primo.'],
      ['composite-divisor', 3, 'Simplificar con un divisor compuesto.'],
    ],
  },
  grade5_fr_is_simplified: {
    questions: { main: '¿Esta fracción se puede simplificar?' },
    cases: [['up-to-20', 1, 'Decidir si una fracción se puede simplificar.']],
  },
  grade5_fr_common_divisor: {
    questions: { main: '¿Cuál de estos números divide exactamente a {numerator} y a {denominator}?' },
    cases: [['one-digit', 2, 'Elegir un divisor común de una cifra.']],
  },

  // Common denominators, comparison and order
  grade5_fr_common_denominator: {
    questions: { main: '¿Cuál es el menor denominador común de estas fracciones?' },
    cases: [
      ['one-multiple', 1, 'Un denominador es múltiplo del otro.'],
      ['coprime', 2, 'Denominadores sin divisores comunes.'],
      ['shared-factor', 3, 'Denominadores con un divisor común, ninguno múltiplo del otro.'],
    ],
  },
  grade5_fr_reduce: {
    questions: { main: 'Reduce estas fracciones a su menor denominador común.' },
    cases: [
      ['one-multiple', 2, 'Un denominador es múltiplo del otro.'],
      ['shared-factor', 3, 'Denominadores con un divisor común, ninguno múltiplo del otro.'],
    ],
  },
  grade5_fr_compare_same: {
    questions: { main: rightSign },
    cases: [
      ['same-denominator', 1, 'Comparar fracciones de igual denominador.'],
      ['same-numerator', 2, 'Comparar fracciones de igual numerador.'],
    ],
  },
  grade5_fr_compare_different: {
    questions: { main: rightSign },
    cases: [
      ['small', 2, 'Comparar fracciones cuando un denominador es múltiplo del otro.'],
      ['large', 3, 'Comparar fracciones cuando los denominadores tienen un divisor común.'],
    ],
  },
  grade5_fr_order: {
    questions: { main: '¿Cuál es el orden de menor a mayor?' },
    cases: [
      ['same-denominator', 1, 'Ordenar tres fracciones de igual denominador.'],
      ['different-denominators', 3, 'Ordenar tres fracciones de denominadores distintos.'],
    ],
  },
  grade5_fr_number_line: {
    questions: { main: '¿Qué fracción representa el punto marcado en el rayo?' },
    cases: [
      ['small-denominator', 1, 'Recta de 0 a 1 en 2, 3 o 4 partes.'],
      ['large-denominator', 2, 'Recta de 0 a 1 en 5 a 8 partes.'],
      ['beyond-one', 3, 'Recta de 0 a 2, con el punto entre 1 y 2.'],
    ],
  },

  // Addition and subtraction
  grade5_fr_add_like: {
    questions: { main: 'Completa el resultado de la suma. Conserva el denominador.' },
    cases: [
      ['below-one', 1, 'Suma menor que 1 con igual denominador.'],
      ['above-one', 2, 'Suma mayor que 1 con igual denominador.'],
    ],
  },
  grade5_fr_subtract_like: {
    questions: { main: 'Completa el resultado de la resta. Conserva el denominador.' },
    cases: [['small', 1, 'Resta con igual denominador.']],
  },
  grade5_fr_missing_like: {
    questions: { main: missingNumber },
    cases: [['add', 2, 'Completar un sumando con igual denominador.']],
  },
  grade5_fr_add_unlike: {
    questions: { main: '¿Cuál es el resultado de esta suma? Usa el menor denominador común.' },
    cases: [
      ['one-multiple', 2, 'Suma cuando un denominador es múltiplo del otro.'],
      ['other', 3, 'Suma con otros denominadores distintos.'],
    ],
  },
  grade5_fr_subtract_unlike: {
    questions: { main: '¿Cuál es el resultado de esta resta? Usa el menor denominador común.' },
    cases: [
      ['one-multiple', 2, 'Resta cuando un denominador es múltiplo del otro.'],
      ['other', 3, 'Resta con otros denominadores distintos.'],
    ],
  },
  grade5_fr_problem: {
    questions: {
      fence:
        'Luis pintó {a} de una cerca y Ana pintó {b}. ¿Qué parte de la cerca pintaron entre los dos? Usa el menor denominador común.',
      garden:
        'Rosa sembró {a} del huerto con tomates y {b} con lechugas. ¿Qué parte del huerto sembró? Usa el menor denominador común.',
      juice:
        'Una jarra tenía {a} de litro de jugo y Ana sirvió {b} de litro. ¿Cuánto jugo queda en la jarra? Usa el menor denominador común.',
      ribbon:
        'Pedro tenía {a} de metro de cinta y usó {b} de metro. ¿Cuánta cinta le queda? Usa el menor denominador común.',
    },
    cases: [
      ['add:fence', 3, 'Problema de suma con denominadores distintos.', 'fence'],
      ['add:garden', 3, 'Problema de suma con denominadores distintos.', 'garden'],
      ['subtract:juice', 3, 'Problema de resta con denominadores distintos.', 'juice'],
      ['subtract:ribbon', 3, 'Problema de resta con denominadores distintos.', 'ribbon'],
    ],
  },

  // Multiplication and division
  grade5_fr_multiply_natural: {
    questions: { main: product },
    cases: [
      ['proper-result', 1, 'Número natural por fracción, con producto menor que 1.'],
      ['improper-result', 2, 'Número natural por fracción, con producto mayor que 1.'],
    ],
  },
  grade5_fr_multiply: {
    questions: { main: product },
    cases: [
      ['no-simplify', 1, 'Producto de fracciones que no se simplifica.'],
      ['simplify', 2, 'Producto de fracciones que se simplifica.'],
    ],
  },
  grade5_fr_reciprocal: {
    questions: { main: '¿Cuál es el recíproco?' },
    cases: [
      ['fraction', 1, 'Recíproco de una fracción.'],
      ['natural', 2, 'Recíproco de un número natural.'],
      ['mixed', 3, 'Recíproco de un número mixto.'],
    ],
  },
  grade5_fr_divide: {
    questions: { main: '¿Cuál es el cociente? Simplifica si se puede.' },
    cases: [
      ['by-fraction', 2, 'Fracción entre fracción.'],
      ['by-natural', 2, 'Fracción entre número natural.'],
      ['simplify', 3, 'Fracción entre fracción, con cociente que se simplifica.'],
    ],
  },
  grade5_fr_product_one: {
    questions: { main: '¿Por qué fracción hay que multiplicar esta fracción para obtener 1?' },
    cases: [['fraction', 3, 'Factor que falta para que el producto sea 1.']],
  },

  // Typical problems
  grade5_fr_compare_result: {
    questions: { main: '¿El resultado es mayor o menor que el número?' },
    cases: [['proper-or-improper', 1, 'Fracción propia o impropia de un número, sin calcularla.']],
  },
  grade5_fr_part_of_number: {
    questions: { main: howMuch },
    cases: [
      ['proper', 1, 'Fracción propia de un número.'],
      ['improper', 2, 'Fracción impropia de un número.'],
    ],
  },
  grade5_fr_what_part: {
    questions: { main: '¿Qué parte es el primer número del segundo? Simplifica la fracción.' },
    cases: [
      ['proper', 1, 'El primer número es menor que el segundo.'],
      ['improper', 2, 'El primer número es mayor que el segundo.'],
    ],
  },
  grade5_fr_find_total: {
    questions: { main: missingNumber },
    cases: [
      ['proper', 2, 'Número del que se conoce una fracción propia.'],
      ['improper', 3, 'Número del que se conoce una fracción impropia.'],
    ],
  },
  grade5_fr_story: {
    questions: {
      farm: 'Una finca tiene {total} hectáreas y {fraction} de ellas están sembradas de caña. ¿Cuántas hectáreas están sembradas de caña?',
      tank: 'Un tanque de {total} litros tiene agua hasta {fraction} de su capacidad. ¿Cuántos litros de agua tiene?',
      choir:
        'En un grupo de {total} educandos, {part} cantan en el coro. ¿Qué parte del grupo canta en el coro? Simplifica la fracción.',
      book: 'Un cuento tiene {total} páginas y Ana ya leyó {part}. ¿Qué parte del cuento leyó? Simplifica la fracción.',
      cyclist:
        'Un ciclista recorrió {part} km, que son {fraction} de su recorrido. ¿Cuántos kilómetros tiene el recorrido?',
      theater: 'Se vendieron {part} panes, que son {fraction} de los que había. ¿Cuántos panes había?',
    },
    cases: [
      ['part:farm', 2, 'Fracción de un número.', 'farm'],
      ['part:tank', 2, 'Fracción de un número.', 'tank'],
      ['what:choir', 2, 'Qué parte es un número de otro.', 'choir'],
      ['what:book', 2, 'Qué parte es un número de otro.', 'book'],
      ['total:cyclist', 3, 'Número del que se conoce una parte.', 'cyclist'],
      ['total:theater', 3, 'Número del que se conoce una parte.', 'theater'],
    ],
  },
} satisfies Record<string, ModelWording>;
