/*
 * Wanders through whole adventures by seeded luck and checks after each action that a place is
 * completed only by a check whose condition is met, then tests single rules on prepared states.
 * `asks` restates the conditions apart from the mechanisms, so that both can be compared; `steps`
 * and `travels` supply the actions to draw from. The other tests reach their states through
 * `atPlace` and `follow`, which send actions through the real transition.
 */
import { expect, test } from 'vitest';
import type { IslandAdventureState, IslandBag, IslandPlace } from '@/learning/learner/game-records';
import { ensure, oneOf, playGames } from './game-fixtures';
import { type IslandAction, islandPlaceUnlocked, islandTransition, newIslandAdventure } from './island-adventure';
import { islandBagTotals, islandConfig, islandHint, islandItems, islandPlaces } from './island-config';

const follow = (state: IslandAdventureState, ...actions: IslandAction[]) => actions.reduce(islandTransition, state);

/**
 * `satisfies` demands steps for every place. A gate that asks for more than the water left can be
 * among those drawn and has to be refused.
 */
const steps = {
  beach: ['A', 'B', 'C', 'D'].flatMap((row) =>
    [1, 2, 3, 4].map((column): IslandAction => ({ type: 'coordinate', value: `${row}${column}` })),
  ),
  tides: [0, 1, 2, 3].map((index): IslandAction => ({ type: 'tide', index })),
  camp: islandItems.flatMap((item) =>
    (['large', 'small'] as const).map((bag: IslandBag): IslandAction => ({ type: 'bag', item, bag })),
  ),
  ruins: [...[2, 3, 5].map((amount): IslandAction => ({ type: 'gate', amount })), { type: 'reset-water' }],
  observatory: [0, 1, 2].flatMap((index) =>
    ([1, -1] as const).map((direction): IslandAction => ({ type: 'dial', index, direction })),
  ),
} satisfies Record<IslandPlace, IslandAction[]>;

/**
 * The order matters at the end of the list: the long test takes the choice from here as
 * `travels.at(-2)`. The last entry tries to restart with grade 2, which must fail once the
 * adventure has begun.
 */
const travels: IslandAction[] = [
  ...islandPlaces.map((place): IslandAction => ({ type: 'open', place })),
  ...(['map', 'begin', 'hint'] as const).map((type): IslandAction => ({ type })),
  { type: 'inspect', id: 'bottle' },
  { type: 'choice', choice: 'signal' },
  { type: 'start', grade: 2 },
];

/** What the mechanism of each place asks for, counted anew from the words that the learner reads. */
const asks: Record<IslandPlace, (state: IslandAdventureState) => boolean> = {
  beach: ({ coordinate, grade }) => coordinate === `C${1 + islandConfig(grade).east}`,
  tides: ({ tide, grade }) => tide !== null && islandConfig(grade).tideLevels[tide]! <= 40,
  camp: (state) => {
    const { capacities, weights } = islandConfig(state.grade);
    const { large, small } = islandBagTotals(state);
    const everything = islandItems.reduce((sum, item) => sum + weights[item], 0);
    return large + small === everything && large <= capacities.large && small <= capacities.small;
  },
  ruins: ({ water, grade }) => water === islandConfig(grade).targetWater,
  observatory: ({ dials }) => dials.join() === '3,2,1',
};

test('whoever wanders and tries long enough reaches the end, and no way leads round a mechanism', () => {
  playGames([4, 5], (grade, random) => {
    let state = follow(newIslandAdventure(2), { type: 'start', grade });
    for (let move = 0; state.view !== 'ending'; move += 1) {
      ensure(move < 20_000, 'There is no end to it', state);
      const { place, view } = state;
      // Undefined once all five places are completed; from then on the draws aim at the
      // observatory and at the choice that ends the adventure.
      const next = islandPlaces[state.completed.length];
      // About one action in ten is drawn from all the lists. The others head for the next place,
      // and in its challenge about three in ten are checks.
      const wandering = random() < 0.1;
      const action: IslandAction = wandering
        ? oneOf(random, [...travels, ...Object.values(steps).flat()])
        : view !== 'challenge' || place !== next
          ? oneOf(random, [{ type: 'open', place: next ?? 'observatory' }, { type: 'begin' }, travels.at(-2)!])
          : random() < 0.3
            ? { type: 'check' }
            : oneOf(random, steps[next]);
      const after = islandTransition(state, action);
      const solved = after.completed.length > state.completed.length;
      // The condition is asked of the state before the action. Neither list holds a check, so it
      // is drawn only in the challenge of the next place, never in a completed one.
      if (action.type === 'check' && place) ensure(solved === asks[place](state), 'A check went wrong', state);
      else ensure(!solved, 'A place gave way without a check', state);
      ensure(
        after.completed.every((one, index) => one === islandPlaces[index]),
        'Places were skipped',
        after,
      );
      ensure(after.grade === grade && after.water >= 0, 'The adventure lost its numbers', after);
      // Either the same object comes back or its content differs; a copy with equal content fails
      // here.
      ensure(
        after === state || JSON.stringify(after) !== JSON.stringify(state),
        'A change that changes nothing',
        action,
      );
      state = after;
    }
    ensure(state.completed.length === 5 && state.choice !== null, 'An end before its time', state);
  });
});

/**
 * Counts the places before this one as completed, which is what unlocks it; for the beach that is
 * none.
 */
const atPlace = (place: IslandPlace, grade = 5): IslandAdventureState =>
  follow(
    { ...newIslandAdventure(grade), view: 'map', completed: islandPlaces.slice(0, islandPlaces.indexOf(place)) },
    { type: 'open', place },
    { type: 'begin' },
  );

test('what does not apply leaves the adventure as it is', () => {
  const map = follow(newIslandAdventure(5), { type: 'start' });
  const drained = follow(atPlace('ruins'), ...Array<IslandAction>(4).fill({ type: 'gate', amount: 3 }));
  expect(drained.water).toBe(0);
  const refused: [IslandAdventureState, IslandAction][] = [
    [map, { type: 'start', grade: 3 }],
    [map, { type: 'open', place: 'tides' }],
    [map, { type: 'open', place: 'volcano' as IslandPlace }],
    [map, { type: 'hint' }],
    [map, { type: 'check' }],
    [atPlace('beach'), { type: 'inspect', id: 'wreck' }],
    [atPlace('beach'), { type: 'tide', index: 2 }],
    [atPlace('ruins'), { type: 'gate', amount: 2 }],
    [drained, { type: 'gate', amount: 3 }],
    [atPlace('observatory'), { type: 'dial', index: 3, direction: 1 }],
  ];
  // The action serves as the message, so a failure tells which of the pairs it was.
  for (const [state, action] of refused) expect(islandTransition(state, action), JSON.stringify(action)).toBe(state);
  expect(islandPlaceUnlocked(map, 'volcano' as IslandPlace)).toBe(false);
});

test('the word on a failed check stays through hints and goes with the next step', () => {
  const failed = follow(atPlace('tides'), { type: 'tide', index: 0 }, { type: 'check' });
  expect(failed.feedback).toContain('40 cm');
  // The fourth hint is refused, so the count ends at 3.
  const helped = follow(failed, ...Array<IslandAction>(4).fill({ type: 'hint' }));
  expect(helped).toMatchObject({ feedback: failed.feedback, hints: { tides: 3 } });
  expect(islandHint(helped, 'tides', 3)).toContain('35 cm');
  // The same interval again is a step too.
  expect(follow(helped, { type: 'tide', index: 0 }).feedback).toBeNull();
});

test('a place that was left opens where it was, and one that was solved shows what it gave', () => {
  // Going to the map keeps `started` and the bags, so the camp opens in its challenge and not in
  // its scene.
  const packing = follow(atPlace('camp'), { type: 'bag', item: 'rope', bag: 'small' }, { type: 'map' });
  expect(follow(packing, { type: 'open', place: 'camp' })).toMatchObject({
    view: 'challenge',
    bags: { rope: 'small' },
  });
  expect(follow(packing, { type: 'open', place: 'beach' }).view).toBe('discovery');
  // The dials are set by hand to the solution, so only the check is left to do.
  const revealed = follow({ ...atPlace('observatory'), dials: [3, 2, 1] }, { type: 'check' });
  expect(revealed.view).toBe('revelation');
  const ended = follow(revealed, { type: 'choice', choice: 'diary' }, { type: 'map' });
  expect(follow(ended, { type: 'open', place: 'observatory' })).toMatchObject({ view: 'ending', choice: 'diary' });
});
