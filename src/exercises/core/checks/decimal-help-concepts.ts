/** Short explanations that exercises with decimals link to, each under a step id of one help epigraph. */
import type { Exercise } from '../record/exercise';

/**
 * Both fields are finished Spanish text with the notation of the exercises: a decimal comma, and
 * ":" for division.
 */
export interface DecimalHelpConcept {
  title: string;
  text: string;
}

/**
 * One half of a link to a concept; the step id is the other half. `explainedByDecimalConcept`
 * compares it exactly, so an exercise that carries another epigraph id is refused by
 * `validateDecimalExercise` as "unresolved Help concept". Change it together with the ids that
 * exercises carry.
 */
export const decimalHelpId = 'math-6-decimal-notation-help';

/**
 * The keys are the step ids that exercises name in their help. They are typed as plain strings, so
 * the compiler does not notice a misspelt or renamed one: an exercise that still carries the old
 * id fails only when it is checked. The numbers inside the texts are worked examples and have to
 * stay true when edited. In 7,5 : 0,25 the divisor has two decimal places, so both numbers are
 * multiplied by 100, which gives 750 : 25 = 30.
 */
export const decimalConcepts: Readonly<Record<string, DecimalHelpConcept>> = {
  'rounding-decimals': {
    title: 'Redondear decimales',
    text: 'Busca la última cifra que vas a conservar y mira la que le sigue. Si es menor que 5, la última cifra queda igual; si es 5 o más, súmale uno. Cuando sumas uno a un 9, escribes 0 y sumas uno a la cifra anterior. Escribe todos los lugares que te piden, también los ceros: 3,96 con un lugar decimal es 4,0.',
  },
  'rounding-direction': {
    title: 'Por defecto, por exceso o sin cambio',
    text: 'Compara el número redondeado con el que tenías antes. Si ahora es menor, redondeaste por defecto. Si es mayor, redondeaste por exceso. Si vale lo mismo, porque solo quitaste ceros, no hubo cambio.',
  },
  'rounding-deciding-digit': {
    title: 'La cifra que decide',
    text: 'Decide la cifra que está justo después de la última que conservas. Para redondear a unidades, mira las décimas; a décimas, las centésimas; a centésimas, las milésimas; y a milésimas, las diezmilésimas.',
  },
  'estimate-total': {
    title: 'Estimar el total de una compra',
    text: 'Redondea cada precio a unidades: fíjate en sus décimas. Después suma los precios redondeados. Si algo cuesta 4,80 y otra cosa 2,30, piensa en 5 + 2: pagarás más o menos 7.',
  },
  'decimal-by-natural': {
    title: 'Dividir un decimal entre un natural',
    text: 'Divide como con los números naturales. Al llegar a los decimales del dividendo, escribe la coma en el cociente y sigue. Si ya bajaste todas las cifras y el resto es cero, tienes el cociente exacto: 7,5 : 3 = 2,5.',
  },
  'make-divisor-natural': {
    title: 'Convertir el divisor en natural',
    text: 'Multiplica el dividendo y el divisor por el mismo número: 10, 100 o 1\u00a0000. Elige el menor que deje al divisor sin decimales. El cociente no cambia: 4,8 : 0,6 da lo mismo que 48 : 6.',
  },
  'decimal-by-decimal': {
    title: 'Dividir entre un decimal',
    text: 'Primero convierte el divisor en natural. Para eso multiplica los dos números, nunca uno solo. Después divide como ya sabes: 7,5 : 0,25 se convierte en 750 : 25, y el cociente es 30.',
  },
  'fraction-as-division': {
    title: 'La fracción indica una división',
    text: 'Divide el numerador entre el denominador. Si el resto llega a cero, la división termina. Si un resto se repite, las cifras del cociente también se repiten: una barra encima señala el bloque que vuelve una y otra vez.',
  },
  'finite-and-periodic': {
    title: 'Decimales finitos y periódicos',
    text: 'Al dividir, fíjate en el resto. Si llega a cero, el decimal es finito: 1 : 4 = 0,25. Si un resto vuelve a aparecer, las cifras se repiten sin fin y el decimal es infinito periódico: 1 : 3 = 0,333…',
  },
  'minimal-period': {
    title: 'El período',
    text: 'El período es el bloque más corto de cifras que se repite siempre en el mismo orden. Antes de él puede haber cifras que no se repiten. La barra va solo sobre el período: en 0,1666… va sobre el 6.',
  },
  'decimal-fraction-to-notation': {
    title: 'De fracción decimal a expresión decimal',
    text: 'Cuenta los ceros del denominador: ese es el número de cifras que van después de la coma. Si al numerador le faltan cifras, ponle ceros delante: 7/100 = 0,07.',
  },
  'notation-to-decimal-fraction': {
    title: 'De expresión decimal a fracción decimal',
    text: 'En el numerador escribe las cifras sin la coma. En el denominador escribe un 1 seguido de tantos ceros como cifras hay después de la coma. Deja la fracción así, sin simplificar: 0,40 = 40/100.',
  },
  'decimal-places': {
    title: 'Los lugares decimales',
    text: 'Cuenta desde la coma hacia la derecha: décimas, centésimas, milésimas y diezmilésimas. Los ceros también ocupan un lugar: en 4,305, el 0 está en las centésimas.',
  },
};

/** Whether the explanation of an exercise is one of the concepts above. */
export function explainedByDecimalConcept({ help }: Exercise): boolean {
  // Without help the left side is `undefined`, which differs from the id, so the result is false
  // and the step id is never read. `Object.hasOwn` counts only the keys written above. With `in`,
  // a step id such as "toString" would pass, because every plain object inherits that name. The
  // key only has to exist: which concept it is makes no difference to the result.
  return help?.explanation.epigraphId === decimalHelpId && Object.hasOwn(decimalConcepts, help.explanation.stepId);
}
