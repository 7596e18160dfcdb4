/*
 * Holds the Spanish question texts and case lists for grade 5 tasks on multiples, divisors,
 * divisibility rules, primes, mcm and mcd. It is pure data, with no functions and no state. An
 * entry joins a model id to its questions and to tuples of a case key, a number from 1 to 3 and a
 * description. Where an entry has a single question it sits under main and its cases share it;
 * with several questions, the case key or a fourth tuple element names the one to use.
 * Placeholders such as {base} stay as plain text here, since these are ordinary strings.
 */
import type { ModelWording } from '../model-wording';

/**
 * In grade5_mm_problem the case keys, such as lcm:lamps, match no question key, so the fourth
 * element is what ties a case to its story; rename both together. With a = 4 and b = 6, lamps is
 * an mcm story and gives 12; with 12 and 18, packs is an mcd story and gives 6. In grade5_mm_rule
 * the keys match directly, so no fourth element is needed. Ranges come from the descriptions, not
 * the keys: up-to-60 means 36 to 60 for divisor sets but 31 to 60 for primes. The 9 in
 * grade5_dv_missing_digit is fixed in the question, so another divisor needs new wording.
 */
export const multiplesWording = {
  // Multiples and divisors
  grade5_md_is_multiple: {
    questions: { main: '¿Este número es múltiplo de {base}?' },
    cases: [
      ['table', 1, 'Múltiplo de un número de una cifra (tabla de multiplicar).'],
      ['two-digit', 2, 'Múltiplo de un número de dos cifras.'],
    ],
  },
  grade5_md_choose_multiple: {
    questions: { main: '¿Cuál de estos números es múltiplo de {base}?' },
    cases: [
      ['one-digit', 1, 'Elegir un múltiplo de un número de una cifra.'],
      ['two-digit', 2, 'Elegir un múltiplo de 12, 15, 20 o 25.'],
    ],
  },
  grade5_md_choose_divisor: {
    questions: { main: '¿Cuál de estos números es divisor de {number}?' },
    cases: [
      ['small', 1, 'Elegir un divisor de una cifra.'],
      ['large', 3, 'Elegir un divisor de dos cifras.'],
    ],
  },
  grade5_md_divisors_set: {
    questions: { main: '¿Cuáles son todos los divisores de este número?' },
    cases: [
      ['up-to-30', 2, 'Todos los divisores de un número hasta 30.'],
      ['up-to-60', 3, 'Todos los divisores de un número de 36 a 60.'],
    ],
  },
  grade5_md_properties: {
    questions: { main: '¿Cuál de estas afirmaciones es verdadera?' },
    cases: [
      ['general', 2, 'Propiedades: 0 múltiplo de todos, 1 divisor de todos, mayor divisor, infinitos múltiplos.'],
    ],
  },
  grade5_md_relation: {
    questions: { main: 'Si esto es cierto, ¿qué otra afirmación también es verdadera?' },
    cases: [
      ['divisor-to-multiple', 2, 'Si a es divisor de b, b es múltiplo de a.'],
      ['multiple-to-divisor', 2, 'Si b es múltiplo de a, a es divisor de b.'],
    ],
  },

  // Rules of divisibility
  grade5_dv_is_divisible: {
    questions: { main: '¿Este número es divisible por {divisor}?' },
    cases: [
      ['by-3-or-9', 1, 'Divisible por 3 o por 9 (suma de las cifras), número de cuatro cifras.'],
      ['by-4-or-6', 2, 'Divisible por 4 (dos últimas cifras) o por 6 (par y divisible por 3).'],
      ['by-8', 3, 'Divisible por 8 (tres últimas cifras), número de cinco cifras.'],
    ],
  },
  grade5_dv_what_to_check: {
    questions: { main: 'Para saber si un número es divisible por {divisor}, ¿qué debes observar?' },
    cases: [
      ['sum-or-two-digits', 1, 'Qué se observa para 3, 9 o 4.'],
      ['six-or-eight', 2, 'Qué se observa para 6 u 8.'],
    ],
  },
  grade5_dv_choose_divisible: {
    questions: { main: '¿Cuál de estos números es divisible por {divisor}?' },
    cases: [
      ['by-3-or-9', 1, 'Elegir el número divisible por 3 o por 9.'],
      ['by-4-or-6', 2, 'Elegir el número divisible por 4 o por 6.'],
      ['by-8', 3, 'Elegir el número divisible por 8.'],
    ],
  },
  grade5_dv_missing_digit: {
    questions: { main: '¿Qué cifra falta para que el número sea divisible por 9?' },
    cases: [['by-9', 3, 'Completar una cifra para que la suma de las cifras sea múltiplo de 9.']],
  },
  grade5_dv_which_divisors: {
    questions: { main: '¿Por cuáles de estos números es divisible?' },
    cases: [
      ['two-three-five-nine', 2, 'Elegir todos los divisores entre 2, 3, 5 y 9.'],
      ['three-four-six-eight-nine', 3, 'Elegir todos los divisores entre 3, 4, 6, 8 y 9.'],
    ],
  },

  // Primes
  grade5_pr_is_prime: {
    questions: { main: '¿Este número es primo o compuesto?' },
    cases: [
      ['up-to-30', 1, 'Primo o compuesto, hasta 30 (primos que se memorizan).'],
      ['up-to-60', 2, 'Primo o compuesto, de 31 a 60.'],
      ['up-to-99', 3, 'Primo o compuesto, de 61 a 99.'],
    ],
  },
  grade5_pr_choose_prime: {
    questions: { main: '¿Cuál de estos números es primo?' },
    cases: [
      ['up-to-30', 1, 'Elegir el primo entre números hasta 30.'],
      ['up-to-60', 2, 'Elegir el primo entre números de 31 a 60.'],
    ],
  },
  grade5_pr_prime_divisors: {
    questions: { main: '¿Cuáles son los divisores primos de este número?' },
    cases: [['two-digit', 2, 'Divisores primos de un número de dos cifras.']],
  },
  grade5_pr_factorization: {
    questions: { main: '¿Cuál es la descomposición en factores primos de este número?' },
    cases: [
      ['small', 2, 'Descomposición en factores primos de un número hasta 54.'],
      ['large', 3, 'Descomposición en factores primos de un número de 60 a 200.'],
    ],
  },
  grade5_pr_factor_value: {
    questions: { main: '¿Qué número tiene esta descomposición en factores primos?' },
    cases: [
      ['small', 1, 'Producto de factores primos sin exponentes.'],
      ['with-powers', 2, 'Producto de factores primos con exponentes.'],
    ],
  },

  // Least common multiple and greatest common divisor
  grade5_mm_lcm: {
    questions: { main: '¿Cuál es el mínimo común múltiplo?' },
    cases: [
      ['small', 1, 'mcm de dos números de una cifra o 10–12.'],
      ['two-digit', 2, 'mcm de dos números de 10 a 21.'],
      ['three-numbers', 3, 'mcm de tres números pequeños.'],
    ],
  },
  grade5_mm_gcd: {
    questions: { main: '¿Cuál es el máximo común divisor?' },
    cases: [
      ['small', 1, 'mcd de dos números hasta 30.'],
      ['two-digit', 2, 'mcd de dos números hasta 90.'],
      ['three-numbers', 3, 'mcd de tres números.'],
    ],
  },
  grade5_mm_coprime: {
    questions: { main: '¿Estos números son primos entre sí?' },
    cases: [['pair', 2, 'Decidir si dos números son primos entre sí (mcd igual a 1).']],
  },
  grade5_mm_rule: {
    questions: {
      'lcm-rule': 'Para hallar el mcm con la descomposición en factores primos, ¿qué factores se toman?',
      'gcd-rule': 'Para hallar el mcd con la descomposición en factores primos, ¿qué factores se toman?',
    },
    cases: [
      ['lcm-rule', 2, 'Qué factores se toman para el mcm.'],
      ['gcd-rule', 2, 'Qué factores se toman para el mcd.'],
    ],
  },
  grade5_mm_problem: {
    questions: {
      lamps:
        'Una lámpara se enciende cada {a} segundos y otra cada {b} segundos. Si ahora se encienden juntas, ¿dentro de cuántos segundos volverán a encenderse juntas?',
      watering:
        'Ana riega sus plantas cada {a} días y Luis, cada {b} días. Si hoy las riegan los dos, ¿dentro de cuántos días volverán a regarlas el mismo día?',
      packs:
        'Hay {a} lápices y {b} gomas. Se quieren repartir en paquetes iguales, con la mayor cantidad de paquetes posible y sin que sobre nada. ¿Cuántos paquetes se pueden hacer?',
      ribbons:
        'Una cinta mide {a} cm y otra mide {b} cm. Se cortan en trozos iguales, lo más largos posible, sin que sobre cinta. ¿Cuántos centímetros mide cada trozo?',
    },
    cases: [
      ['lcm:lamps', 2, 'Problema de mcm: volver a coincidir.', 'lamps'],
      ['lcm:watering', 2, 'Problema de mcm: volver a coincidir.', 'watering'],
      ['gcd:packs', 3, 'Problema de mcd: partes iguales lo más grandes posible.', 'packs'],
      ['gcd:ribbons', 3, 'Problema de mcd: partes iguales lo más grandes posible.', 'ribbons'],
    ],
  },
} satisfies Record<string, ModelWording>;
