/** Grade 4 questions on natural numbers: up to ten thousand, then up to a million. */
import { type ModelWording, onlyNumbersVary } from '../model-wording';

/**
 * Taken from ModelWording so that the helper and the shared list below follow any change to it. It
 * covers both ways of writing a case, the short tuple and the object with named fields. The
 * annotation matters for a list kept in its own constant: without it, TypeScript would infer each
 * tuple as a plain array of strings and numbers, which no longer fits the tuple form.
 */
type Cases = ModelWording['cases'];

/** A sequence is harder when its first jump leaves the ten, hundred or thousand that it starts in. */
function jumpCases(caseId: string, jump: string, place: 'decena' | 'centena' | 'millar'): Cases {
  // Both descriptions are built from this one phrase, so they differ only in "sin". For add-2 the
  // results are "salto=+2; sin cruce de decena, ..." at level 1 and "salto=+2; cruce de decena,
  // ..." at level 2: a sequence starting 42, 44 stays in its ten, while one starting 48, 50 leaves
  // it. The two entries carry the same caseId, so the id alone does not tell the level; the
  // description does. The add-5 and subtract-5 cases have this phrase typed by hand, at level 2
  // only, so a new wording here has to be copied there.
  const crossing = `cruce de ${place}, comprobado en los términos generados.`;
  return [
    { caseId, when: `salto=${jump}; sin ${crossing}`, level: 1 },
    { caseId, when: `salto=${jump}; ${crossing}`, level: 2 },
  ];
}

/**
 * Used by both grade4_expand_large and grade4_compose_large, since taking a number apart and
 * putting it together rely on the same patterns of empty places. In order, 305 042, 470 600 and
 * 506 321 fit the three: the first has no ten-thousands or hundreds, the second has no thousands,
 * tens or units, and the third lacks only the ten-thousands. A pattern added or removed here
 * changes both models at once, and each keeps its own list of three keptIds beside it.
 */
const placePatternCases: Cases = [
  ['hundred-thousands-thousands-tens-units', 2, 'Centenas de millar, millares, decenas y unidades.'],
  ['hundred-thousands-ten-thousands-hundreds', 2, 'Centenas de millar, decenas de millar y centenas.'],
  ['five-occupied-orders-without-ten-thousands', 2, 'Cinco órdenes ocupados; faltan las decenas de millar.'],
];

/**
 * Wherever a model has keptIds, it has exactly as many as it has cases. The number pattern shows
 * how to count: eight jumpCases calls give two each, and with the two jumps of 5 and the
 * multiplication that makes 19, matching its 19 ids. Changing a helper or a shared list can
 * therefore break the match far from the edit. Models with one form use always, and a few list
 * only when and level, with no case id. Neighbours grow harder with the place crossed: 4567
 * changes only its units, but 5000 has 4999 before it, in another thousand.
 */
export const naturalNumbersWording = {
  // Numbers of four digits
  grade4_regroup_tens: {
    questions: { main: '¿Cómo agrupas estas decenas?' },
    keptIds: ['q.legacy.ea847a6adbd2bc7f'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade4_equivalent_orders: {
    questions: { main: '¿Cuántos grupos completos de {targetOrder} se forman y cuántas unidades quedan?' },
    keptIds: [
      'q.legacy.334390100ce31cf8',
      'q.legacy.246f79f93fc2158e',
      'q.legacy.e85ca6c14225069d',
      'q.legacy.73b200455007b91b',
      'q.legacy.25a1411d7bd731fe',
      'q.legacy.2ea52d5f7bbf3ce9',
    ],
    cases: [
      ['exact-units-to-tens', 1, 'Agrupar unidades en decenas sin que sobre nada.'],
      ['with-remainder-units-to-tens', 1, 'Agrupar unidades en decenas y decir cuántas sobran.'],
      ['exact-units-to-hundreds', 1, 'Agrupar unidades en centenas sin que sobre nada.'],
      ['with-remainder-units-to-hundreds', 2, 'Agrupar unidades en centenas y decir cuántas sobran.'],
      ['exact-units-to-thousands', 1, 'Agrupar unidades en millares sin que sobre nada.'],
      ['with-remainder-units-to-thousands', 2, 'Agrupar unidades en millares y decir cuántas sobran.'],
    ],
  },
  grade4_place_value: {
    questions: { main: '¿Cuánto vale la cifra señalada?' },
    keptIds: ['q.legacy.90b1e68ff377e9de', 'q.legacy.bf4632f0f2a9126a', 'q.legacy.b65dda6cc158a868'],
    cases: [
      ['tens', 1, 'La cifra señalada está en las decenas.'],
      ['hundreds', 1, 'La cifra señalada está en las centenas.'],
      ['thousands', 1, 'La cifra señalada está en los millares.'],
    ],
  },
  grade4_compose_four_places: {
    questions: { main: '¿Qué número forman estas partes?' },
    keptIds: ['q.legacy.9aa180bf2a4be530'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade4_decompose_four_places: {
    questions: { main: '¿Cuál es la descomposición correcta?' },
    cases: [
      ['all-orders', 1, 'Descomponer un número de cuatro cifras sin ceros.'],
      ['one-empty-order', 2, 'Descomponer un número de cuatro cifras con un cero.'],
    ],
  },
  grade4_zero_placeholder: {
    questions: { main: '¿Qué número se forma?' },
    keptIds: ['q.legacy.06f2ad1369eb4e35', 'q.legacy.af404e249fe65c6a', 'q.legacy.05f738f38711d08f'],
    cases: [
      ['missing-hundreds', 1, 'No hay centenas.'],
      ['missing-tens', 1, 'No hay decenas.'],
      ['missing-hundreds-and-tens', 2, 'No hay centenas ni decenas.'],
    ],
  },
  grade4_neighbors: {
    questions: { main: '¿Cuáles son el antecesor y el sucesor?' },
    keptIds: [
      'q.legacy.a8429cb9b0d75621',
      'q.legacy.368e72cd3ebfb428',
      'q.legacy.64604cc5e0134cb8',
      'q.legacy.dc6512842213b1d1',
    ],
    cases: [
      ['ordinary', 1, 'Solo cambia la cifra de las unidades.'],
      ['cross-ten', 2, 'Un vecino está en otra decena.'],
      ['cross-hundred', 2, 'Un vecino está en otra centena.'],
      ['cross-thousand', 2, 'Un vecino está en otro millar.'],
    ],
  },
  grade4_compare_four_places: {
    questions: { main: '¿Qué signo completa la comparación?' },
    keptIds: ['q.legacy.98ebdfdbae551b0b', 'q.legacy.3d1ded708c4b3a40', 'q.legacy.e93900c991b2bd0d'],
    cases: [
      ['equal', 1, 'Dos números iguales.'],
      ['different-length', 1, 'Un número de tres cifras y otro de cuatro.'],
      ['same-length', 2, 'Dos números cercanos de cuatro cifras.'],
    ],
  },
  grade4_number_pattern: {
    questions: { main: '¿Qué número sigue en la secuencia?' },
    keptIds: [
      'q.legacy.64542f04eb960907',
      'q.legacy.6cb24e74574beee8',
      'q.legacy.4fa20295a27b627a',
      'q.legacy.8b2c8c2dbc3a58e4',
      'q.legacy.b92dc9e4e92341a4',
      'q.legacy.722d11b314ece440',
      'q.legacy.226e33ef1929965c',
      'q.legacy.c50bd8057b07c2ab',
      'q.legacy.e0d432b5da76d93c',
      'q.legacy.65ae86aa92591ee9',
      'q.legacy.562eb50c4a3f3535',
      'q.legacy.1ca07cc02820a3f7',
      'q.legacy.f1d501cafb0d7faa',
      'q.legacy.b19053018049b31a',
      'q.legacy.c620ffcad5fe1548',
      'q.legacy.e9738d1d9ff6b9f6',
      'q.legacy.cdb222ee196776c3',
      'q.legacy.a4b92dad8fe6e0cf',
      'q.legacy.256ac456e720849c',
    ],
    cases: [
      ...jumpCases('add-2', '+2', 'decena'),
      ...jumpCases('subtract-2', '-2', 'decena'),
      ['add-5', 2, 'salto=+5; cruce de decena, comprobado en los términos generados.'],
      ['subtract-5', 2, 'salto=-5; cruce de decena, comprobado en los términos generados.'],
      ...jumpCases('add-10', '+10', 'centena'),
      ...jumpCases('subtract-10', '-10', 'centena'),
      ...jumpCases('add-20', '+20', 'centena'),
      ...jumpCases('subtract-20', '-20', 'centena'),
      ...jumpCases('add-100', '+100', 'millar'),
      ...jumpCases('subtract-100', '-100', 'millar'),
      ['multiply-by-10', 2, 'Cada término es diez veces el anterior.'],
    ],
  },
  grade4_order_four_places: {
    questions: { main: 'Ordena los números de menor a mayor.' },
    keptIds: ['q.legacy.65ad3ee585fcc6e7'],
    cases: [{ when: 'Ordenar tres números de cuatro cifras en sentido ascendente.', level: 2 }],
  },

  // From ten thousand to a million
  grade4_power_of_ten_value: {
    questions: { main: '¿Qué número representa esta potencia?' },
    keptIds: ['q.legacy.50f78a6a48294ca0', 'q.legacy.e4c4d256e02efdd6', 'q.legacy.65ad9331931da132'],
    cases: [
      { when: 'exponente=4; representar 10⁴.', level: 1 },
      { when: 'exponente=5; representar 10⁵.', level: 1 },
      { when: 'exponente=6; representar 10⁶.', level: 1 },
    ],
  },
  grade4_powers_of_ten: {
    questions: { main: '¿Qué número representa esta expresión?' },
    keptIds: ['q.legacy.054c4069146273ec'],
    cases: [{ when: 'Factor de 2 a 8 multiplicado por 10⁴, 10⁵ o 10⁶.', level: 2 }],
  },
  grade4_large_place_value: {
    questions: { main: '¿Cuánto vale la cifra señalada?' },
    keptIds: ['q.legacy.24a8ba5fc62df17a', 'q.legacy.6e0d421e7eb5cc83', 'q.legacy.2d9631940009106d'],
    cases: [
      ['thousands-digit', 1, 'La cifra señalada está en las unidades de millar.'],
      ['ten-thousands-digit', 1, 'La cifra señalada está en las decenas de millar.'],
      ['hundred-thousands-digit', 1, 'La cifra señalada está en las centenas de millar.'],
    ],
  },

  // Large numbers
  grade4_read_large: {
    questions: { main: '¿Cuál número se lee así?' },
    keptIds: [
      'q.legacy.5d44cd6ed1ea6c0d',
      'q.legacy.f92c551c48d42013',
      'q.legacy.4737be9c8652a940',
      'q.legacy.b96e30235ac69837',
    ],
    cases: [
      { when: 'ninguno de los dos grupos contiene ceros', level: 1 },
      { when: 'el grupo de millares contiene ceros y el de unidades no', level: 2 },
      { when: 'el grupo de unidades contiene ceros y el de millares no', level: 2 },
      { when: 'ambos grupos contienen ceros', level: 2 },
    ],
  },
  grade4_large_zeros: {
    questions: { main: '¿Qué número se forma?' },
    keptIds: [
      'q.legacy.c8b31dd69ddec38a',
      'q.legacy.0c1a2cb58846bf0c',
      'q.legacy.85575a51fe9a771d',
      'q.legacy.2f2da464c970a4f2',
    ],
    cases: [
      ['two-digit-thousands-one-digit-units', 2, 'Decenas de millar, y unidades de una cifra.'],
      ['two-digit-thousands-two-digit-units', 2, 'Decenas de millar, y unidades de dos cifras.'],
      ['three-digit-thousands-one-digit-units', 2, 'Centenas de millar, y unidades de una cifra.'],
      [
        'three-digit-thousands-three-digit-units-with-zero-tens',
        2,
        'Centenas de millar, y unidades de tres cifras con un cero en las decenas.',
      ],
    ],
  },
  grade4_expand_large: {
    questions: { main: '¿Cuál es la descomposición correcta?' },
    keptIds: ['q.legacy.3aa6896f479caa8d', 'q.legacy.c7dd52516db25923', 'q.legacy.e295429fd1d68971'],
    cases: placePatternCases,
  },
  grade4_compose_large: {
    questions: { main: '¿Qué número formamos?' },
    keptIds: ['q.legacy.133fc945adfcac48', 'q.legacy.10f6513e660c6ba5', 'q.legacy.8ebed67d26acbb63'],
    cases: placePatternCases,
  },
  grade4_compare_large: {
    questions: { main: '¿Qué signo completa la comparación?' },
    keptIds: ['q.legacy.d8516bf579e44df5', 'q.legacy.1d4745b547e8f9d9', 'q.legacy.f526350b73ea50b4'],
    cases: [
      ['equal', 1, 'Dos números iguales.'],
      ['different-length', 1, 'Un número de cinco cifras y otro de seis.'],
      ['same-length', 2, 'Dos números cercanos de seis cifras.'],
    ],
  },
  grade4_order_large: {
    questions: { main: 'Ordena los números de menor a mayor.' },
    keptIds: ['q.legacy.dd89b4f12f4ad0aa', 'q.legacy.a8573382b9ecf5bd', 'q.legacy.7fb9a45fc7bf423f'],
    cases: [
      ['nearby-low-orders', 2, 'Los números se diferencian en los órdenes bajos.'],
      ['first-difference-in-high-orders', 2, 'La primera diferencia está en los órdenes altos.'],
      ['different-digit-lengths', 2, 'Un número de cinco cifras y dos de seis.'],
    ],
  },
} satisfies Record<string, ModelWording>;
