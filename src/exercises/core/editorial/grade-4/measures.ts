/** How grade 4 asks about lengths, masses, times and money. */
import type { ModelWording } from '../model-wording';

/**
 * Three models share this one object: length, mass and time. A change of wording here reaches all
 * three, and the sentence must suit a length, a weight and a duration alike. Money has no model
 * that asks for a unit. The braces are ordinary characters in a quoted string, not interpolation.
 */
const unit = { main: '¿Cuál es la unidad más adecuada para expresar {object}?' };
/**
 * Shared by the four conversion models, money included. "Cuántos" is masculine plural, so the name
 * put in place of the braces has to agree with it: "centímetros", "gramos" and "centavos" fit,
 * while "horas" would not. The quantity to convert is not part of the sentence.
 */
const convert = { main: '¿Cuántos {targetName} son?' };

/**
 * A case lists its id, its level from 1 to 3, a description and, where needed, the key of its
 * question. The frog case gives no key and its text is under main, while the ribbon case must name
 * its own. Both stories subtract from 1 m, so 60 in place of {small} leaves 100 - 60 = 40 cm; the
 * balance does the same with 1 kg, where 400 g leaves a bag of 600 g. Levels differ between kinds
 * of measure: converting is level 3 for time but 2 elsewhere, and comparing is level 3 for money
 * but 2 elsewhere.
 */
export const measuresWording = {
  // Length
  grade4_measure_length_unit: {
    questions: unit,
    cases: [['standard', 1, 'Elegir la unidad de una longitud conocida.']],
  },
  grade4_measure_length_convert: {
    questions: convert,
    cases: [['standard', 2, 'Expresar una longitud en una unidad menor.']],
  },
  grade4_measure_length_compare: {
    questions: { main: '¿Qué longitud es mayor?' },
    cases: [['standard', 2, 'Comparar longitudes en metros y en centímetros.']],
  },
  grade4_measure_length_story: {
    questions: {
      main: 'Una rana salta 1 m y un grillo {small} cm. ¿Cuánto más salta la rana?',
      ribbon: 'Una cinta mide 1 m y se cortan {small} cm. ¿Cuántos centímetros de cinta quedan?',
    },
    cases: [
      ['standard:frog', 3, 'Diferencia entre 1 m y una longitud en centímetros.'],
      ['standard:ribbon', 3, 'Lo que queda de 1 m al quitar centímetros.', 'ribbon'],
    ],
  },

  // Mass
  grade4_measure_mass_unit: {
    questions: unit,
    cases: [['standard', 1, 'Elegir la unidad de un peso conocido.']],
  },
  grade4_measure_mass_convert: {
    questions: convert,
    cases: [['standard', 2, 'Expresar un peso en una unidad menor.']],
  },
  grade4_measure_mass_compare: {
    questions: { main: '¿Cuál pesa más?' },
    cases: [['standard', 2, 'Comparar pesos en kilogramos y en gramos.']],
  },
  grade4_measure_mass_balance: {
    questions: {
      main: 'Una balanza está equilibrada. Un lado tiene 1 kg y el otro {small} g y una bolsa. ¿Cuánto pesa la bolsa?',
    },
    cases: [['standard', 3, 'Lo que falta en gramos para equilibrar 1 kg.']],
  },

  // Time
  grade4_measure_time_unit: {
    questions: unit,
    cases: [['standard', 1, 'Elegir la unidad de una duración conocida.']],
  },
  grade4_measure_time_convert: {
    questions: convert,
    cases: [['standard', 3, 'Expresar un tiempo en una unidad menor.']],
  },
  grade4_measure_time_duration: {
    questions: { main: 'Una actividad empieza a las {start} y termina a las {end}. ¿Cuánto dura?' },
    cases: [['standard', 2, 'Duración de media hora o de una hora.']],
  },
  grade4_measure_time_clock: {
    questions: { main: '¿Qué hora es media hora después de las {start}?' },
    cases: [['standard', 2, 'Media hora después de una hora en punto.']],
  },

  // Money
  grade4_measure_money_convert: {
    questions: convert,
    cases: [['standard', 2, 'Expresar pesos en centavos.']],
  },
  grade4_measure_money_compose: {
    questions: { main: '¿Cuánto suman estos billetes?' },
    cases: [['standard', 1, 'Sumar dos billetes.']],
  },
  grade4_measure_money_compare: {
    questions: { main: '¿Qué cantidad de dinero es mayor?' },
    cases: [['standard', 3, 'Comparar cantidades en pesos y en centavos.']],
  },
  grade4_measure_money_change: {
    questions: { main: 'Un lápiz cuesta {cost} pesos. Si pagas con {paid} pesos, ¿cuánto recibes de cambio?' },
    cases: [['standard', 2, 'Cambio de un billete de 10 o de 20 pesos.']],
  },
  grade4_measure_money_sum: {
    questions: { main: 'Una fruta cuesta {first} pesos y otra cuesta {second} pesos. ¿Cuánto cuestan juntas?' },
    cases: [['standard', 1, 'Sumar dos precios.']],
  },
} satisfies Record<string, ModelWording>;
