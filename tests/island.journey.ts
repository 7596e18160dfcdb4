/** The island adventure, won with a finger by someone who knows no more than the pages tell. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { journeyPhones } from './browser';
import { startAsTeacher } from './learner';

const phones = journeyPhones();

/**
 * The whole label has to match. Otherwise "Cerrar" would also find a button such as "Cerrar
 * aventura y volver a Juegos".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

/** The numbers that a text of the page names, in their order. */
async function numbersIn(page: Page, text: RegExp): Promise<number[]> {
  // One pattern both finds the element and takes the numbers out of its groups. It must not carry
  // the g flag, with which match returns whole matches and no groups. A text "avanza 2 columnas a
  // la derecha y baja 1 filas" gives [2, 1].
  const words = await page.getByText(text).innerText();
  return Array.from(words.match(text)!.slice(1), Number);
}

async function explore(page: Page, place: string) {
  await press(page, `${place}, disponible`);
  await press(page, 'Explorar');
}

/**
 * The keys are the labels of the places on the map, and their order is the route: the test walks
 * them as written, and each place has to be available when its turn comes.
 */
const solve: Record<string, (page: Page) => Promise<void>> = {
  async 'Playa del naufragio'(page) {
    const [right, down] = await numbersIn(page, /avanza\s(\d) columnas a la derecha y baja\s(\d) filas/);
    // The search starts at A1. Rows are letters and columns count from 1, so 2 to the right and 1
    // down is B3.
    await press(page, `${'ABCD'[down!]}${1 + right!}`);
    await press(page, 'Buscar aquí');
  },
  async 'Sendero de las mareas'(page) {
    // A wrong crossing comes first, to bring up the alert. The hints then open one after another,
    // and only the guided explanation yields the hours and the depth for the right choice.
    await page.getByRole('button', { name: /^08:00/ }).tap();
    await press(page, 'Cruzar el sendero');
    await page.getByRole('alert').filter({ hasText: /./ }).waitFor();
    await press(page, 'Necesito una pista');
    await page.getByText('Pista 1').waitFor();
    await press(page, 'Otra pista');
    await page.getByText('Pista 2').waitFor();
    await press(page, 'Ver explicación guiada');
    const [from, to, depth] = await numbersIn(page, /En\s(\d+):00–(\d+):00 la tabla indica (\d+)\scm/);
    await press(page, 'Volver al reto');
    expect(await page.getByText(/^Pista/).count()).toBe(0);
    await page.getByRole('button', { name: new RegExp(`^${from}:00–${to}:00\\s*${depth} cm`) }).tap();
    await press(page, 'Cruzar el sendero');
  },
  async 'Campamento abandonado'(page) {
    // What is left in the large bag is counted here, so it outlasts the reload. Each item goes in
    // if it still fits: with room for 9 and weights 5, 3, 2 and 1, the third goes to the small bag
    // and the fourth fills the large one.
    let [room] = await numbersIn(page, /La bolsa grande soporta\s?(\d+)\skg/);
    for (const item of ['Batería', 'Cuerda', 'Agua', 'Provisiones']) {
      const [weight] = await numbersIn(page, new RegExp(`^${item} · (\\d) kg$`));
      const fits = weight! <= room!;
      if (fits) room! -= weight!;
      await press(page, `${item}: bolsa ${fits ? 'grande' : 'pequeña'}`);
      // The bags wait as they were packed.
      if (item === 'Cuerda') await page.reload();
    }
    await press(page, 'Preparar la expedición');
  },
  async 'Ruinas inundadas'(page) {
    for (const gate of await page.getByRole('button', { name: /^Bajar/ }).all()) await gate.tap();
    const [level, wanted] = await numbersIn(page, /Nivel actual: (\d+) · Nivel necesario: (\d+)/);
    expect(level).toBe(wanted);
    await press(page, 'Abrir la cámara');
  },
  async Observatorio(page) {
    await press(page, 'Cuaderno');
    await page.getByText('sol, olas y piedra').waitFor();
    const clues = { Sol: /un sol con (\d) marcas/, Olas: /(\d) marcas de olas/, Piedra: /una piedra con (\d) marca/ };
    const marks: [string, number][] = [];
    for (const [name, clue] of Object.entries(clues)) marks.push([name, (await numbersIn(page, clue))[0]!]);
    await press(page, 'Cerrar');
    for (const [name, count] of marks) {
      // A dial starts at 1, so a clue of 3 takes two taps and a clue of 1 takes none.
      for (let value = 1; value < count; value += 1) await press(page, `Aumentar ${name}`);
    }
    await press(page, 'Abrir el observatorio');
  },
};

test.each([4, 6])('the clues of the island lead a learner of grade %i to its secret', async (grade) => {
  // The island is one of the pages that send an ordinary learner back to the path, hence the start
  // as a teacher.
  const page = await startAsTeacher(await phones.newPhone(), grade);
  await page.goto('/game-island');
  await press(page, 'Comenzar la expedición');
  for (const [place, solvePlace] of Object.entries(solve)) {
    await explore(page, place);
    await solvePlace(page);
    if (place !== 'Observatorio') await press(page, 'Ver el mapa');
  }
  await page.getByText('El secreto del observatorio').waitFor();
  await press(page, 'Seguir el origen de la señal');
  await page.reload();
  await page.getByText('La expedición continúa').waitFor();
  await press(page, 'Jugar otra vez');
  await press(page, 'Comenzar la expedición');
  // A new expedition has forgotten the old one: the second place is closed again until the first
  // is solved.
  await page.getByRole('button', { name: 'Sendero de las mareas, aún no disponible' }).waitFor();
  await press(page, 'Cerrar aventura y volver a Juegos');
  await page.waitForURL('**/games');
});
