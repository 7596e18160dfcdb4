/** Questions on fractions: pictures, readings, problems, improper fractions, comparison and equivalence. */
import type { ModelWording } from '../model-wording';

/**
 * Shared by the three models that compare two fractions, though each rests on a different rule.
 * With equal denominators the larger numerator wins, so 3/7 < 5/7. With equal numerators the
 * smaller denominator wins, so 3/5 > 3/8. A proper fraction is below 1 and an improper one is not,
 * so 2/3 < 7/4 needs no common denominator. The grade 3 comparison has its own copy of this
 * sentence, so an edit here does not reach it.
 */
const rightSign = '¿Qué signo completa la comparación?';
/**
 * Describes both level 1 cases of `grade4_frac_part_fraction`. The question already states the
 * total, so the two given numbers go straight into the fraction: 3 out of 8 objects gives 3/8,
 * with no sum to work out first. That is what separates it from `twoKinds`.
 */
const oneKind = 'Qué fracción es una parte de un total de 3 a 9 objetos.';
/**
 * The denominator is not given and has to be found as a + b. Both questions that go with this text
 * ask about the second group, so with a = 4 and b = 3 the total is 7 and the answer is 3/7. Taking
 * 3/4 would compare one group with the other instead of with the whole. Reordering the groups in a
 * sentence would change which number is the numerator.
 */
const twoKinds = 'Qué fracción del total es uno de dos grupos (el total hay que sumarlo).';
/**
 * One division is enough, because the numerator is 1: 1/4 of 20 sweets is 20 ÷ 4 = 5. The result
 * is a whole number only if N is a multiple of b. The sweets and ribbon cases share this
 * description and differ only in the question they name.
 */
const unitPart = 'Fracción unitaria de un número: 1/b de N, con b de 2 a 5.';
/**
 * Takes two operations: divide by the denominator, then multiply by the numerator. For 2/5 of 30,
 * one fifth is 30 ÷ 5 = 6 and two fifths are 12. The range starts at 3 because a proper fraction
 * with a numerator above 1 cannot have 2 as its denominator. Used by the level 2 cases of
 * `grade4_frac_part_of`.
 */
const smallPart = 'Fracción no unitaria de un número: a/b de N, con b de 3 a 5.';
/**
 * Same calculation as `smallPart`, with harder divisors: 3/8 of 160 is 160 ÷ 8 = 20, then 20 × 3 =
 * 60. The two denominator ranges do not overlap, so the denominator alone tells the level 2 cases
 * from these level 3 ones. If one range is changed, the other has to be kept in step.
 */
const largePart = 'Fracción no unitaria de un número: a/b de N, con b de 6 a 8.';
/**
 * The question asks for what was not taken, so finding a/b of the total is only the halfway point.
 * With 24 pencils of which 3/8 are red, 24 ÷ 8 × 3 = 9 are red and 24 − 9 = 15 are not. Taking the
 * remaining 5/8 directly gives the same 15.
 */
const rest = 'Lo que queda después de tomar a/b del total (dos pasos).';
/**
 * Runs `unitPart` backwards: the part is known and the whole is wanted, so the part is multiplied
 * by b. If 6 biscuits are 1/4 of the packet, the packet had 6 × 4 = 24. Dividing here would give a
 * total smaller than the part.
 */
const totalOfUnit = 'Total conocida la parte que representa 1/b.';
/**
 * The known part covers a shares, so it is first divided by a to get one share and then multiplied
 * by b. If 30 pages are 3/5 of a story, one fifth is 30 ÷ 3 = 10 and the whole is 10 × 5 = 50. One
 * share is a whole number only when the part is a multiple of a. The extra step is what puts these
 * cases at level 3, above `totalOfUnit` at level 2.
 */
const totalOfOther = 'Total conocida la parte que representa a/b (dos pasos).';
/**
 * Rests on a : b = a/b, so the amount shared out is the numerator and the number of shares is the
 * denominator. A ribbon of 3 m cut into 4 equal pieces gives pieces of 3/4 m. Both story cases of
 * `grade4_frac_quotient` use it, one level above the bare division, because the pupil must first
 * pick out which number is divided by which.
 */
const equalShares = 'Reparto en partes iguales: a objetos entre b personas.';

/**
 * Models without a `main` text name the question in the fourth item of each case; the one
 * exception is `expression` in `grade4_frac_quotient`, whose id is itself the question key. A
 * misspelt fourth item would point at no text in the model. Keys such as `unit` and `small` recur
 * in several models with different sentences, so a key has meaning only inside its own model. The
 * ranges quoted in the descriptions set the level: in `grade4_frac_convert_mixed`, 7/3 = 2 1/3
 * fits level 2, while 17/5 = 3 2/5 belongs to level 3 because of its denominator.
 */
export const fractionsWording = {
  // What a fraction is
  grade4_frac_color: {
    questions: { main: 'Colorea esta fracción.' },
    cases: [
      ['figure', 1, 'Figura de 2 a 6 partes iguales.'],
      ['set', 2, 'Conjunto de 6 a 10 objetos.'],
      ['large-figure', 3, 'Figura de 8 a 12 partes iguales.'],
    ],
  },
  grade4_frac_choose: {
    questions: { main: '¿Qué fracción representa el dibujo?' },
    cases: [
      ['grouped-figure', 1, 'Figura de 2 a 6 partes; las partes coloreadas están juntas.'],
      ['separated-figure', 2, 'Figura de 6 a 9 partes; las partes coloreadas están separadas.'],
      ['set', 3, 'Conjunto de 9 a 12 objetos separados.'],
    ],
  },
  grade4_frac_build: {
    questions: { main: 'Completa la fracción que representa el dibujo. El denominador es el total.' },
    cases: [
      ['figure', 2, 'Figura de 6 a 9 partes; se escriben numerador y denominador.'],
      ['set', 3, 'Conjunto de 9 a 12 objetos; se escriben numerador y denominador.'],
    ],
  },
  grade4_frac_read: {
    questions: { main: '¿Cómo se lee esta fracción?' },
    cases: [
      ['halves-to-fifths', 1, 'Denominador de 2 a 5.'],
      ['sixths-to-tenths', 2, 'Denominador de 6 a 10.'],
      ['elevenths-twelfths', 3, 'Denominador 11 o 12 (onceavos y doceavos).'],
    ],
  },
  grade4_frac_quotient: {
    questions: {
      expression: '¿Qué fracción es igual a esta división?',
      story:
        'Se reparten {numerator} {item} en partes iguales entre {denominator} {group}. ¿Qué parte de {one} recibe cada uno?',
      'story-ribbon':
        'Una cinta de {numerator} m se corta en {denominator} pedazos iguales. ¿Qué parte de un metro mide cada pedazo?',
    },
    cases: [
      ['expression', 2, 'División a : b con a menor que b y b de 3 a 8.'],
      ['story:share', 3, equalShares, 'story'],
      ['story:ribbon', 3, equalShares, 'story-ribbon'],
    ],
  },

  // Problems
  grade4_frac_part_fraction: {
    questions: {
      'one-group': 'De {total} {items}, {part} son {kind}. ¿Qué fracción de {the} {items} son {kind}?',
      'two-groups': 'Hay {a} {items} {kindA} y {b} {kindB}. ¿Qué fracción del total son {kindB}?',
      'one-group-glasses':
        'En una fila hay {total} niños y {part} llevan gorra. ¿Qué fracción de los niños lleva gorra?',
      'two-groups-team': 'En un equipo hay {a} niñas y {b} niños. ¿Qué fracción del equipo son niños?',
    },
    cases: [
      ['one-group:things', 1, oneKind, 'one-group'],
      ['one-group:glasses', 1, oneKind, 'one-group-glasses'],
      ['two-groups:things', 2, twoKinds, 'two-groups'],
      ['two-groups:team', 2, twoKinds, 'two-groups-team'],
    ],
  },
  grade4_frac_unit_part: {
    questions: {
      unit: '{name} tiene {total} caramelos y regala {fraction} de ellos a su hermano. ¿Cuántos caramelos regala?',
      'unit-ribbon': 'Una cinta mide {total} cm y se corta {fraction} de ella. ¿Cuántos centímetros se cortan?',
    },
    cases: [
      ['unit:candies', 1, unitPart, 'unit'],
      ['unit:ribbon', 1, unitPart, 'unit-ribbon'],
    ],
  },
  grade4_frac_part_of: {
    questions: {
      small: 'En una caja hay {total} {items}. Se vendieron {fraction} de {pronoun}. ¿{howMany} {items} se vendieron?',
      large: 'Un libro tiene {total} páginas y {name} ya leyó {fraction} del libro. ¿Cuántas páginas leyó?',
      'small-trip': 'Un viaje dura {total} minutos y ya pasaron {fraction} del tiempo. ¿Cuántos minutos han pasado?',
      'large-farm':
        'En una granja hay {total} gallinas y {fraction} de ellas son blancas. ¿Cuántas gallinas son blancas?',
    },
    cases: [
      ['small:box', 2, smallPart, 'small'],
      ['small:trip', 2, smallPart, 'small-trip'],
      ['large:book-pages', 3, largePart, 'large'],
      ['large:farm', 3, largePart, 'large-farm'],
    ],
  },
  grade4_frac_remaining: {
    questions: {
      rest: 'En una caja hay {total} lápices y {fraction} de ellos son rojos. ¿Cuántos lápices no son rojos?',
      'rest-money': '{name} tenía {total} pesos y gastó {fraction} en libros. ¿Cuántos pesos le quedan?',
    },
    cases: [
      ['rest:pencils', 3, rest, 'rest'],
      ['rest:money', 3, rest, 'rest-money'],
    ],
  },
  grade4_frac_find_total: {
    questions: {
      unit: 'En la merienda se comieron {part} galletas, que son {fraction} del paquete. ¿Cuántas galletas tenía el paquete?',
      'non-unit': '{name} ya leyó {part} páginas, que son {fraction} del cuento. ¿Cuántas páginas tiene el cuento?',
      'unit-bus':
        'En un ómnibus van {part} niños, que son {fraction} de todos los pasajeros. ¿Cuántos pasajeros van en el ómnibus?',
      'non-unit-tank':
        'Un tanque tiene {part} litros de agua, que son {fraction} de lo que le cabe. ¿Cuántos litros le caben?',
    },
    cases: [
      ['unit:cookies', 2, totalOfUnit, 'unit'],
      ['unit:bus', 2, totalOfUnit, 'unit-bus'],
      ['non-unit:book', 3, totalOfOther, 'non-unit'],
      ['non-unit:tank', 3, totalOfOther, 'non-unit-tank'],
    ],
  },

  // Proper, improper and mixed
  grade4_frac_proper: {
    questions: { main: '¿Esta fracción es propia o impropia?' },
    cases: [
      ['proper', 1, 'Fracción propia: numerador menor que el denominador.'],
      ['greater', 1, 'Fracción impropia mayor que 1: numerador mayor que el denominador.'],
      ['equal-one', 2, 'Fracción igual a 1 (numerador igual al denominador): también es impropia.'],
    ],
  },
  grade4_frac_whole: {
    questions: { main: '¿A qué número natural es igual esta fracción?' },
    cases: [
      ['equal-one', 1, 'Fracción igual a 1, como 5/5.'],
      ['multiple', 2, 'Fracción igual a un número natural de 2 a 6, como 12/3.'],
    ],
  },
  grade4_frac_choose_mixed: {
    questions: { main: '¿Qué número mixto representa el dibujo?' },
    cases: [['small', 2, 'Dibujo de 2 o 3 enteros y una parte en tercios o cuartos.']],
  },
  grade4_frac_build_mixed: {
    questions: { main: 'Completa el número mixto que representa el dibujo. Cuenta las partes de cada figura.' },
    cases: [
      ['small', 2, 'Dibujo de 1 o 2 enteros y una parte en tercios o cuartos.'],
      ['large', 3, 'Dibujo de 2 o 3 enteros y una parte con denominador de 5 a 8.'],
    ],
  },
  grade4_frac_convert_mixed: {
    questions: { main: 'Escribe esta fracción como número mixto. Conserva el denominador.' },
    cases: [
      ['small', 2, 'Fracción impropia con denominador de 2 a 4 y hasta 3 enteros.'],
      ['large', 3, 'Fracción impropia con denominador de 5 a 9 y hasta 5 enteros.'],
    ],
  },

  // Comparison and equivalence
  grade4_frac_compare_one: {
    questions: { main: '¿La fracción es menor, igual o mayor que 1?' },
    cases: [
      ['less', 1, 'Fracción propia: menor que 1.'],
      ['greater', 1, 'Fracción impropia mayor que 1.'],
    ],
  },
  grade4_frac_same_denominator: {
    questions: { main: rightSign },
    cases: [
      ['small', 1, 'Igual denominador, de 3 a 6.'],
      ['large', 2, 'Igual denominador, de 7 a 12.'],
    ],
  },
  grade4_frac_same_numerator: {
    questions: { main: rightSign },
    cases: [
      ['unit', 2, 'Igual numerador 1: es mayor la de menor denominador.'],
      ['non-unit', 3, 'Igual numerador de 2 a 5.'],
    ],
  },
  grade4_frac_proper_vs_improper: {
    questions: { main: rightSign },
    cases: [
      [
        'different-denominators',
        2,
        'Una fracción propia y una impropia con denominadores distintos: la propia es menor.',
      ],
    ],
  },
  grade4_frac_match_equivalent: {
    questions: { main: '¿Qué fracción es equivalente a esta?' },
    cases: [['factor-2-3', 2, 'Fracción equivalente multiplicando los dos términos por 2 o 3.']],
  },
  grade4_frac_missing_equivalent: {
    questions: { main: '¿Qué número falta para que las fracciones sean equivalentes?' },
    cases: [
      ['numerator', 3, 'Completar el numerador de una fracción equivalente, con dibujo.'],
      ['denominator', 3, 'Completar el denominador de una fracción equivalente, con dibujo.'],
    ],
  },
} satisfies Record<string, ModelWording>;
