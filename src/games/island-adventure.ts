/**
 * The island adventure: five places, each closed by a mechanism that gives way to a little mathematics. The learner
 * wanders as they like. An action that does not apply gives back the very state that it was given.
 */
import type { IslandAdventureState, IslandBag, IslandItem, IslandPlace } from '@/learning/learner/game-records';
import { islandConfig, islandMechanisms, islandPlaces } from './island-config';

export type IslandAction =
  | Readonly<{ type: 'start'; grade?: number }>
  | Readonly<{ type: 'open'; place: IslandPlace }>
  | Readonly<{ type: 'choice'; choice: 'diary' | 'signal' }>
  | Readonly<{ type: 'inspect'; id: string }>
  | Readonly<{ type: 'map' | 'begin' | 'hint' | 'check' }>
  | PuzzleStep;

type PuzzleStep =
  | Readonly<{ type: 'coordinate'; value: string }>
  | Readonly<{ type: 'tide'; index: number }>
  | Readonly<{ type: 'bag'; item: IslandItem; bag: IslandBag }>
  | Readonly<{ type: 'gate'; amount: number }>
  | Readonly<{ type: 'reset-water' }>
  | Readonly<{ type: 'dial'; index: number; direction: 1 | -1 }>;

type Changes = Partial<IslandAdventureState>;

/**
 * The water comes from the configuration of the grade, so a change of grade needs a new adventure
 * and not just another number.
 */
export function newIslandAdventure(grade: number): IslandAdventureState {
  return {
    grade,
    view: 'intro',
    place: null,
    completed: [],
    started: [],
    observed: {},
    coordinate: null,
    tide: null,
    bags: { battery: null, rope: null, water: null, food: null },
    water: islandConfig(grade).initialWater,
    dials: [1, 1, 1],
    hints: { beach: 0, tides: 0, camp: 0, ruins: 0, observatory: 0 },
    feedback: null,
    choice: null,
  };
}

export function islandPlaceUnlocked({ completed }: IslandAdventureState, place: IslandPlace): boolean {
  // A place opens when the one before it is completed. For an unknown place the position is −1,
  // and the entry at −2 is undefined, which is not among the completed places.
  const position = islandPlaces.indexOf(place);
  return position === 0 || completed.includes(islandPlaces[position - 1]!);
}

/**
 * An action that does not fit the current view returns `state` itself. Steps of the puzzles fall
 * to the default case, which asks `puzzleChanges` what they alter; only `check` compares the
 * result with the mechanism of the place.
 */
export function islandTransition(state: IslandAdventureState, action: IslandAction): IslandAdventureState {
  const { view, place, started, observed, hints } = state;
  const inChallenge = view === 'challenge';
  switch (action.type) {
    case 'start':
      if (view !== 'intro') return state;
      return { ...(action.grade === undefined ? state : newIslandAdventure(action.grade)), view: 'map' };
    case 'map':
      return changed(state, { view: 'map', feedback: null });
    case 'open':
      if (!islandPlaceUnlocked(state, action.place)) return state;
      return changed(state, { place: action.place, view: viewOfPlace(state, action.place), feedback: null });
    case 'choice':
      return view === 'revelation' ? { ...state, view: 'ending', choice: action.choice } : state;
    case 'inspect': {
      if (!place || view === 'intro' || view === 'map' || inChallenge) return state;
      // `withItem` hands back the list it was given for a known id, so the comparison below can
      // tell a repeated look by identity.
      const details = withItem(observed[place] ?? [], action.id);
      return details === observed[place] ? state : { ...state, observed: { ...observed, [place]: details } };
    }
    case 'begin':
      if (!place || view !== 'scene') return state;
      return { ...state, view: 'challenge', started: withItem(started, place), feedback: null };
    case 'hint':
      if (!place || !inChallenge || hints[place] >= 3) return state;
      return { ...state, hints: { ...hints, [place]: hints[place] + 1 } };
    case 'check':
      // A second failed check brings the same feedback and therefore no new state.
      return place && inChallenge ? changed(state, checked(state, place)) : state;
    default: {
      const changes = inChallenge ? puzzleChanges(state, action) : undefined;
      // An empty set of changes still removes old feedback; only undefined refuses the step
      // altogether.
      return changes ? changed(state, { ...changes, feedback: null }) : state;
    }
  }
}

function viewOfPlace({ completed, started, choice }: IslandAdventureState, place: IslandPlace) {
  // Completion is asked first, since `started` keeps the completed places as well. A place that
  // was begun skips its scene.
  if (!completed.includes(place)) return started.includes(place) ? 'challenge' : 'scene';
  if (place !== 'observatory') return 'discovery';
  return choice ? 'ending' : 'revelation';
}

function checked(state: IslandAdventureState, place: IslandPlace): Changes {
  const { isSolved, feedback } = islandMechanisms[place];
  if (!isSolved(state, islandConfig(state.grade))) return { feedback };
  return {
    completed: withItem(state.completed, place),
    view: place === 'observatory' ? 'revelation' : 'discovery',
    feedback: null,
  };
}

/** Nothing for a step that belongs to another place, or that its mechanism does not allow. */
function puzzleChanges(
  { grade, place, bags, water, dials }: IslandAdventureState,
  step: PuzzleStep,
): Changes | undefined {
  const { initialWater, gates } = islandConfig(grade);
  switch (step.type) {
    case 'coordinate':
      return place === 'beach' ? { coordinate: step.value } : undefined;
    case 'tide':
      return place === 'tides' ? { tide: step.index } : undefined;
    case 'bag':
      if (place !== 'camp') return undefined;
      // The empty result matters, since a copy of the bags would pass for a change in `changed`,
      // which compares by identity.
      return bags[step.item] === step.bag ? {} : { bags: { ...bags, [step.item]: step.bag } };
    case 'reset-water':
      return place === 'ruins' ? { water: initialWater } : undefined;
    case 'gate':
      // A gate has to exist in this grade and may not take more than is left, which keeps the
      // water from falling below 0.
      if (place !== 'ruins' || !gates.includes(step.amount) || step.amount > water) return undefined;
      return { water: water - step.amount };
    case 'dial': {
      if (place !== 'observatory' || ![0, 1, 2].includes(step.index)) return undefined;
      // The dials run in a ring from 1 to 4. Back from 1 is (0 − 1 + 4) % 4 + 1 = 4, and on from 4
      // is (3 + 1 + 4) % 4 + 1 = 1; adding 4 keeps the remainder from going negative.
      const [sun, waves, stone] = dials.map((value, index) =>
        index === step.index ? ((value - 1 + step.direction + 4) % 4) + 1 : value,
      );
      return { dials: [sun!, waves!, stone!] };
    }
    default:
      step satisfies never;
      return undefined;
  }
}

function withItem<Item>(list: readonly Item[], item: Item): readonly Item[] {
  return list.includes(item) ? list : [...list, item];
}

/** Equal values are no change. */
function changed(state: IslandAdventureState, changes: Changes): IslandAdventureState {
  const keys = Object.keys(changes) as (keyof IslandAdventureState)[];
  // Lists and objects count as equal only when they are the same one, so callers must pass on the
  // old object when nothing in it changed. No keys at all count as no change.
  return keys.every((key) => changes[key] === state[key]) ? state : { ...state, ...changes };
}
