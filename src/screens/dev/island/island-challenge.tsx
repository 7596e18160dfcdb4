/** The mechanism of a place: its puzzle, the word on a failed check, and as much help as the learner asks for. */
import { Pressable, Text, View } from 'react-native';
import { Button, Copy } from '@/app/ui/ui-kit';
import { selected } from '@/exercise-ui/answers/number-slot';
import { islandBagTotals, islandConfig, islandHint, islandItems } from '@/games/island-config';
import type { IslandBag, IslandItem, IslandPlace } from '@/learning/learner/game-records';
import { keepSumsTogether } from '@/lessons/page/lesson-text';
import { type IslandProps, Panel, SmallButton } from './island-kit';

/**
 * Shows the puzzle of the current place and sends what the learner does as actions; nothing is
 * judged here. Each puzzle reads its numbers from islandConfig for the game's grade and its
 * present answer from the game, so it keeps no state of its own. Challenge adds what the puzzles
 * share: the feedback, the hints and the check button. An answer is only recorded when tapped, and
 * the check is a separate action. The records keyed by IslandPlace make the type checker ask for
 * an entry when a place is added.
 */
const puzzles: Readonly<Record<IslandPlace, (island: IslandProps) => React.JSX.Element>> = {
  beach: Beach,
  tides: Tides,
  camp: Camp,
  ruins: Ruins,
  observatory: Observatory,
};

const checkLabels: Readonly<Record<IslandPlace, string>> = {
  beach: 'Buscar aquí',
  tides: 'Cruzar el sendero',
  camp: 'Preparar la expedición',
  ruins: 'Abrir la cámara',
  observatory: 'Abrir el observatorio',
};

/**
 * The position is the number of hints already taken: 0 offers a first hint, 1 another one, 2 the
 * guided explanation. Level 3 has no entry of its own and falls back to the last label.
 */
const hintLabels = ['Necesito una pista', 'Otra pista', 'Ver explicación guiada'] as const;

/**
 * Looks up the puzzle by the game's own place and renders nothing when there is none. Feedback
 * stays on screen for as long as the game holds it. The hint box appears at levels 1 and 2 only,
 * since the text of level 3 is shown by the guided section, which covers this page.
 */
export function Challenge({ game, dispatch, openGuided }: IslandProps & { openGuided: () => void }) {
  const { place, feedback } = game;
  if (!place) return null;
  const Puzzle = puzzles[place];
  const level = game.hints[place];
  // Both tests use the level of this render, so the first dispatch does not affect the second
  // test. At levels 0 and 1 a tap only sends the hint action, at 2 it sends the action and opens
  // the guided explanation, and at 3 it only opens the explanation again.
  const askForHint = () => {
    if (level < 3) dispatch({ type: 'hint' });
    if (level >= 2) openGuided();
  };
  return (
    <>
      <Puzzle dispatch={dispatch} game={game} />
      {feedback && (
        <Text
          className="rounded-control border border-achievement-line bg-achievement-soft p-4 text-base font-semibold text-achievement-text"
          role="alert"
        >
          {keepSumsTogether(feedback)}
        </Text>
      )}
      {(level === 1 || level === 2) && (
        <View className="gap-1 rounded-control bg-lagoon-soft p-4">
          <Text className="text-sm font-extrabold text-lagoon-text">{`Pista ${level}`}</Text>
          <Text className="text-base text-ink">{keepSumsTogether(islandHint(game, place, level))}</Text>
        </View>
      )}
      <Button label={checkLabels[place]} onPress={() => dispatch({ type: 'check' })} />
      <SmallButton label={hintLabels[level] ?? hintLabels[2]} onPress={askForHint} />
    </>
  );
}

/**
 * Draws a board of four rows and four columns and words the walk from A1. Only the steps to the
 * right vary with the grade: with an east of 2, say, the text leads to column 3 and two rows down,
 * which is C3.
 */
function Beach({ game, dispatch }: IslandProps) {
  // Four columns leave room for at most three steps to the right of A1, so a larger east in the
  // configuration would point off the board.
  const columns = [1, 2, 3, 4];
  return (
    <Panel title="Encuentra la caja">
      <Copy>
        {keepSumsTogether(
          `Las letras son filas y los números son columnas. Empieza en A1, avanza ${islandConfig(game.grade).east} columnas a la derecha y baja 2 filas. Toca la casilla donde buscar.`,
        )}
      </Copy>
      <View className="gap-1.5">
        <View className="flex-row gap-1.5">
          <Axis />
          {columns.map((column) => (
            <View className="flex-1" key={column}>
              <Axis name={String(column)} />
            </View>
          ))}
        </View>
        {['A', 'B', 'C', 'D'].map((row) => (
          <View className="flex-row items-center gap-1.5" key={row}>
            <Axis name={row} />
            {columns.map((column) => {
              // One string serves as key, label, action value and comparison with the saved
              // coordinate. Its form, the row letter followed by the column number as in B3, has
              // to stay the same as the one the game stores.
              const cell = `${row}${column}`;
              return (
                <View className="flex-1" key={cell}>
                  <SmallButton
                    label={cell}
                    onPress={() => dispatch({ type: 'coordinate', value: cell })}
                    selected={game.coordinate === cell}
                  />
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </Panel>
  );
}

/**
 * Without a name it is the empty corner above the row letters. Its minimum width, the same as that
 * of the letters, keeps the column numbers over their columns.
 */
function Axis({ name }: { name?: string }) {
  return <Text className="min-w-[18px] text-center text-base font-extrabold text-secondary">{name}</Text>;
}

/**
 * The position of an interval is what the game stores as the tide, and it also picks the level
 * from tideLevels. Reordering or adding one means doing the same in the configuration, or the
 * hours would stand beside the wrong depth.
 */
const intervals = ['08:00–09:00', '09:00–10:00', '10:00–11:00', '11:00–12:00'] as const;

function Tides({ game, dispatch }: IslandProps) {
  const { tideLevels } = islandConfig(game.grade);
  return (
    <Panel title="Encuentra el paso seguro">
      <Copy>
        {keepSumsTogether(
          'El sendero es seguro durante un intervalo completo si el agua mide como máximo 40 cm. Elige cuándo cruzar.',
        )}
      </Copy>
      {intervals.map((interval, index) => {
        // The strict comparison matters for the first interval, whose index is 0: a test for
        // truthiness would never show it as chosen.
        const isChosen = game.tide === index;
        return (
          <Pressable
            className={`min-h-[52px] flex-row items-center justify-between gap-3 rounded-control border-2 px-4 py-2 ${isChosen ? 'border-lagoon bg-lagoon-soft' : 'border-line bg-white active:bg-lagoon-soft'}`}
            key={interval}
            onPress={() => dispatch({ type: 'tide', index })}
            role="button"
            {...selected(isChosen)}
          >
            <Text className="text-base font-bold text-ink">{interval}</Text>
            <Text className="text-base font-bold text-ink">{`${tideLevels[index]} cm`}</Text>
          </Pressable>
        );
      })}
    </Panel>
  );
}

const items: Readonly<Record<IslandItem, string>> = {
  battery: 'Batería',
  rope: 'Cuerda',
  water: 'Agua',
  food: 'Provisiones',
};

/**
 * The spoken form is in lower case because it stands inside a phrase, as in "Agua: bolsa grande".
 * "satisfies" checks the list against the type, while "as const" keeps the bag names literal for
 * the lookups in totals and capacities.
 */
const bags = [
  { bag: 'large', label: 'Grande', spoken: 'grande', look: 'bg-lagoon-soft' },
  { bag: 'small', label: 'Pequeña', spoken: 'pequeña', look: 'bg-achievement-soft' },
] as const satisfies readonly { bag: IslandBag; label: string; spoken: string; look: string }[];

/**
 * The totals are worked out from the game at each render, so they follow every tap. The buttons
 * stay enabled when a bag is too heavy: 9 kg in a bag for 8 would simply read "9 / 8 kg". An item
 * is compared with one saved bag, so at most one of its two buttons appears selected.
 */
function Camp({ game, dispatch }: IslandProps) {
  const { capacities, weights } = islandConfig(game.grade);
  const totals = islandBagTotals(game);
  return (
    <Panel title="Prepara las bolsas">
      <Copy>
        {keepSumsTogether(
          `Coloca todos los objetos. La bolsa grande soporta ${capacities.large} kg y la pequeña ${capacities.small} kg. Toca una bolsa para cada objeto.`,
        )}
      </Copy>
      <View className="flex-row gap-2">
        {bags.map(({ bag, label, look }) => (
          <View className={`flex-1 items-center rounded-control p-3 ${look}`} key={bag}>
            <Text className="text-sm font-bold text-ink">{label}</Text>
            <Text className="text-xl font-extrabold text-ink">{`${totals[bag]} / ${capacities[bag]} kg`}</Text>
          </View>
        ))}
      </View>
      {islandItems.map((item) => (
        <View className="gap-1.5" key={item}>
          <Text className="text-base font-bold text-ink">{`${items[item]} · ${weights[item]} kg`}</Text>
          <View className="flex-row gap-2">
            {bags.map(({ bag, label, spoken }) => (
              <View className="flex-1" key={bag}>
                <SmallButton
                  accessibilityLabel={`${items[item]}: bolsa ${spoken}`}
                  label={label}
                  onPress={() => dispatch({ type: 'bag', item, bag })}
                  selected={game.bags[item] === bag}
                />
              </View>
            ))}
          </View>
        </View>
      ))}
    </Panel>
  );
}

/**
 * The bar's height is the share of the initial water that is left: with 20 at the start and 5 now,
 * it fills 25%. At 0 the bar would have no height and hide its figure, so the figure is then laid
 * over the whole box. A gate is disabled once it would take more than there is: with 3 left, a
 * gate of 5 is off and one of 3 still works. The gate amounts are also the keys, so they must
 * differ.
 */
function Ruins({ game: { grade, water }, dispatch }: IslandProps) {
  const { targetWater, initialWater, gates } = islandConfig(grade);
  return (
    <Panel title="Baja el agua">
      <Copy>
        {`La cámara se abre cuando el nivel llega a ${targetWater}. Cada compuerta baja el agua la cantidad indicada; puedes usar cualquiera varias veces.`}
      </Copy>
      <View
        accessibilityLabel={`Nivel actual del agua: ${water}`}
        accessible
        className="h-[196px] justify-end overflow-hidden rounded-control border-2 border-interactive bg-subtle"
        role="img"
      >
        {water > 0 ? (
          <View className="items-center justify-center bg-brand" style={{ height: `${(100 * water) / initialWater}%` }}>
            <Level color="text-white">{water}</Level>
          </View>
        ) : (
          <View className="absolute inset-0 items-center justify-center">
            <Level color="text-ink">{water}</Level>
          </View>
        )}
      </View>
      <Text className="text-center text-base font-bold text-ink">
        {`Nivel actual: ${water} · Nivel necesario: ${targetWater}`}
      </Text>
      <View className="flex-row gap-2">
        {gates.map((amount) => (
          <View className="flex-1" key={amount}>
            <SmallButton
              disabled={water < amount}
              label={`Bajar ${amount}`}
              onPress={() => dispatch({ type: 'gate', amount })}
            />
          </View>
        ))}
      </View>
      <SmallButton label="Reiniciar el agua" onPress={() => dispatch({ type: 'reset-water' })} />
    </Panel>
  );
}

/** The lowest water still has room for it. */
function Level({ color, children }: { color: string; children: number }) {
  // Only a level of 1 gets the small figure, because its bar is the lowest one that has to hold
  // text. A level of 0 keeps the large size, as it is drawn over the full box. Text scaling is
  // held at 1, since the bar does not grow with the learner's font setting.
  return (
    <Text
      className={`font-extrabold ${color}`}
      maxFontSizeMultiplier={1}
      style={{ fontSize: children === 1 ? 14 : 22, lineHeight: children === 1 ? 16 : 28 }}
    >
      {children}
    </Text>
  );
}

/**
 * The position of a disc is its index in game.dials and in the dial action. Changing the order
 * here would put the saved values under other symbols.
 */
const dials = [
  { sign: '☀', name: 'Sol' },
  { sign: '≈', name: 'Olas' },
  { sign: '◆', name: 'Piedra' },
] as const;

/**
 * Plus and minus send the disc's index with a direction of 1 or -1, and neither is ever disabled
 * here, so the range of the values is not this component's concern. The symbols are hidden from
 * screen readers. The name is spoken with the value and with each button instead, as three buttons
 * called "+" could not be told apart.
 */
function Observatory({ game, dispatch }: IslandProps) {
  return (
    <Panel title="Ajusta los discos">
      <Copy>
        Usa el orden del grabado de las ruinas. Consulta el cuaderno para recordar cuántas marcas acompañan a cada
        símbolo.
      </Copy>
      <View className="flex-row gap-2">
        {dials.map(({ sign, name }, index) => (
          <View className="flex-1 gap-2 rounded-control bg-subtle p-2" key={name}>
            <Text aria-hidden className="text-center text-3xl text-lagoon-text">
              {sign}
            </Text>
            <Text className="text-center text-base font-bold text-ink">{name}</Text>
            <Text
              accessibilityLabel={`${name}: ${game.dials[index]}`}
              className="text-center text-4xl font-extrabold text-ink"
            >
              {game.dials[index]}
            </Text>
            <SmallButton
              accessibilityLabel={`Aumentar ${name}`}
              label="+"
              onPress={() => dispatch({ type: 'dial', index, direction: 1 })}
            />
            <SmallButton
              accessibilityLabel={`Disminuir ${name}`}
              label="−"
              onPress={() => dispatch({ type: 'dial', index, direction: -1 })}
            />
          </View>
        ))}
      </View>
    </Panel>
  );
}
