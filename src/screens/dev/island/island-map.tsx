/** The map of the island: the places that are open, the trail between those explored, and a list of the same. */
import mapPicture from '@assets/island/map.webp';
import Check from 'lucide-react-native/icons/check';
import Lock from 'lucide-react-native/icons/lock-keyhole';
import { Image, Pressable, Text, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { Copy, Heading, Label } from '@/app/ui/ui-kit';
import { islandPlaceUnlocked } from '@/games/island-adventure';
import { islandPlaces } from '@/games/island-config';
import type { IslandPlace } from '@/learning/learner/game-records';
import type { IslandProps } from './island-kit';
import { placeStories } from './island-story';

/**
 * Turns the list of completed places into a map with markers, a trail and a line about the tide.
 * Each place becomes one stop with a state, and the markers and the list below are both drawn from
 * the same stops, so they cannot disagree. Tapping either sends the open action; the map itself
 * remembers nothing.
 */
const TRAIL = '#FFF2C3';
/**
 * The edge is drawn first and wider, 2.3 against 1.4, so 0.45 of it shows on each side of the
 * trail and sets it off from the picture.
 */
const TRAIL_EDGE = '#17324D';

export function AdventureMap({ game, dispatch }: IslandProps) {
  const { completed } = game;
  // The numbers follow the order of islandPlaces, not the order of exploring. Completion is tested
  // before the lock, so an explored place reads as explored and can still be opened.
  const stops = islandPlaces.map((place, index) => {
    const state: StopState = completed.includes(place)
      ? 'explored'
      : islandPlaceUnlocked(game, place)
        ? 'open'
        : 'closed';
    return { place, number: index + 1, state, onPress: () => dispatch({ type: 'open', place }) };
  });
  // The pieces are joined in the order the places were completed, and a place without a trail adds
  // none. Their coordinates belong to a box of 100 by 150, which has the same 2 to 3 proportion as
  // the picture, so the stretched drawing keeps its shape and lies over the right spots.
  const trail = completed.flatMap((place) => placeStories[place].trail ?? []).join('');
  return (
    <>
      <View className="gap-2">
        <Label>La expedición</Label>
        <Heading>Mapa de la isla</Heading>
        <Copy>Elige un lugar descubierto. Las rutas aparecen a medida que avanzas.</Copy>
      </View>
      <Text className="text-base font-bold text-lagoon-text">{tideLine(completed)}</Text>
      <View className="overflow-hidden rounded-card" style={{ aspectRatio: 2 / 3 }}>
        <Image
          accessibilityLabel="Mapa de la isla con cinco lugares de la expedición"
          fadeDuration={0}
          resizeMode="cover"
          source={mapPicture}
          style={{ width: '100%', height: '100%' }}
        />
        <View aria-hidden className="absolute inset-0" pointerEvents="none">
          <Svg height="100%" preserveAspectRatio="none" viewBox="0 0 100 150" width="100%">
            <G fill="none" strokeDasharray="2 2">
              <Path d={trail} opacity={0.55} stroke={TRAIL_EDGE} strokeWidth={2.3} />
              <Path d={trail} stroke={TRAIL} strokeWidth={1.4} />
            </G>
          </Svg>
        </View>
        {stops.map((stop) => (
          <Marker {...stop} key={stop.place} />
        ))}
      </View>
      <View className="gap-2">
        {stops.map((stop) => (
          <PlaceRow {...stop} key={stop.place} />
        ))}
      </View>
    </>
  );
}

/**
 * The later stage is tested first. With beach, tides and camp completed, asking for tides first
 * would leave the message at the uncovered path and never reach the rising tide.
 */
function tideLine(completed: readonly IslandPlace[]): string {
  if (completed.includes('camp')) return 'La marea vuelve a subir junto a las ruinas.';
  if (completed.includes('tides')) return 'La marea ha dejado el sendero al descubierto.';
  return 'La marea cubre el sendero entre las rocas.';
}

type StopState = 'explored' | 'open' | 'closed';
/**
 * Everything a marker or a row needs to draw itself, so neither has to look at the game.
 */
type Stop = { place: IslandPlace; number: number; state: StopState; onPress: () => void };

/**
 * These words complete a marker's spoken label after the title, while the ones below stand alone
 * at the end of a row. That is why an open place is "disponible" here and "Explorar" there.
 */
const spoken: Readonly<Record<StopState, string>> = {
  explored: 'explorado',
  open: 'disponible',
  closed: 'aún no disponible',
};
const written: Readonly<Record<StopState, string>> = {
  explored: 'Explorado',
  open: 'Explorar',
  closed: 'Por descubrir',
};

/**
 * The lock and the number are scaled down from the size given: at 24 the lock measures 20.4 and
 * the number 21.6. The number may grow by no more than 1.2 with the system's font setting, because
 * the circle around it has a fixed size.
 */
function Sign({ state, number, size }: Pick<Stop, 'state' | 'number'> & { size: number }) {
  if (state === 'explored') return <Icon color="white" icon={Check} size={size} strokeWidth={3.4} />;
  if (state === 'closed') return <Icon color="white" icon={Lock} size={size * 0.85} strokeWidth={2.6} />;
  return (
    <Text className="font-extrabold text-white" maxFontSizeMultiplier={1.2} style={{ fontSize: size * 0.9 }}>
      {number}
    </Text>
  );
}

/**
 * Explored and open places share a colour; the check mark or the number inside tells them apart.
 */
const fillOf = (state: StopState) => (state === 'closed' ? 'bg-lagoon-closed' : 'bg-lagoon');

/**
 * The position comes from the story's marker style and applies to the box that holds the picture.
 * Since only a sign is visible, title and state are joined into a label for screen readers.
 */
function Marker({ place, number, state, onPress }: Stop) {
  const { title, marker } = placeStories[place];
  return (
    <Pressable
      accessibilityLabel={`${title}, ${spoken[state]}`}
      className={`absolute size-[48px] items-center justify-center rounded-full border-4 border-white active:opacity-75 ${fillOf(state)}`}
      disabled={state === 'closed'}
      onPress={onPress}
      role="button"
      style={marker}
    >
      <Sign number={number} size={24} state={state} />
    </Pressable>
  );
}

/**
 * Offers the same stop as its marker, with the same action and the same lock. It needs no label of
 * its own, because its title and state are written out as text.
 */
function PlaceRow({ place, number, state, onPress }: Stop) {
  const closed = state === 'closed';
  return (
    <Pressable
      className={`min-h-[56px] flex-row items-center gap-3 rounded-control border border-line px-3 py-2 ${closed ? 'bg-subtle' : 'bg-white active:bg-lagoon-soft'}`}
      disabled={closed}
      onPress={onPress}
      role="button"
    >
      <View className={`size-[30px] items-center justify-center rounded-full ${fillOf(state)}`}>
        <Sign number={number} size={17} state={state} />
      </View>
      <Text className={`flex-1 text-base font-bold ${closed ? 'text-muted' : 'text-ink'}`}>
        {placeStories[place].title}
      </Text>
      <Text className={`text-sm font-semibold ${closed ? 'text-muted' : 'text-lagoon-text'}`}>{written[state]}</Text>
    </Pressable>
  );
}
