/** The island that disappears: a story told in five places, saved with every step. */
import mapPicture from '@assets/island/map.webp';
import thinkingPicture from '@assets/thinking.webp';
import { useRouter } from 'expo-router';
import type { LucideIcon } from 'lucide-react-native';
import MapIcon from 'lucide-react-native/icons/map';
import Close from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { SafeArea } from '@/app/ui/safe-area';
import { Button, Copy, Heading, Label, pageColumn } from '@/app/ui/ui-kit';
import { type IslandAction, islandTransition, newIslandAdventure } from '@/games/island-adventure';
import { islandHint } from '@/games/island-config';
import type { IslandAdventureState } from '@/learning/learner/game-records';
import { keepSumsTogether } from '@/lessons/page/lesson-text';
import { useSavedGame } from '../../games/saved-game';
import { Panel, SmallButton } from './island-kit';
import { AdventureMap } from './island-map';
import { PlaceView } from './island-place';
import { placeStories, premise } from './island-story';

/** What lies over the adventure for a while. It is not saved. */
type Section = 'journal' | 'inventory' | 'guided' | null;

/**
 * Keeps two kinds of state apart: the game, which holds the view and the place and changes through
 * islandTransition, and the section, which lives only as long as this screen. The page shown is
 * worked out from both in content(), where an open section hides the game's own view without
 * changing it. Closing the section therefore brings the learner back to exactly where the game
 * stood.
 */
export function IslandAdventureScreen() {
  const router = useRouter();
  const { activeGrade } = useDemo().state;
  const [game, setGame] = useSavedGame('island', () => newIslandAdventure(activeGrade));
  const [section, setSection] = useState<Section>(null);
  const page = useRef<ScrollView>(null);
  const { view, place } = game;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page begins at its top
  useEffect(() => page.current?.scrollTo({ y: 0, animated: false }), [view, place, section]);

  // The transition works on the state handed to the updater, not on the game of this render, so
  // two actions sent in quick succession build on each other and neither is lost.
  const dispatch = (action: IslandAction) => setGame((latest) => islandTransition(latest, action));
  // A second tap on the open section closes it, and a tap on the other one switches at once: with
  // the journal open, the inventory button gives the inventory, not an empty overlay.
  const toggle = (wanted: Section) => setSection(section === wanted ? null : wanted);
  const close = () => setSection(null);

  // The order of these checks decides what wins: sections first, then the intro, the map and last
  // the place. If the view were tested first, the journal could not be opened from the map.
  const content = () => {
    // The explanation needs a place to explain, so without one this falls through to the pages
    // below. It asks for hint 3 outright, whatever level the game has recorded for the place.
    if (section === 'guided' && place) {
      return (
        <Panel title="Explicación guiada">
          <Copy>{keepSumsTogether(islandHint(game, place, 3))}</Copy>
          <Button label="Volver al reto" onPress={close} />
        </Panel>
      );
    }
    // Besides choosing the page, this test narrows the section to the two keys of journals, which
    // Journal needs to look up its texts.
    if (section === 'journal' || section === 'inventory') {
      return <Journal close={close} game={game} section={section} />;
    }
    // The grade goes along with the start because the learner's active grade may have changed
    // since this adventure was created.
    if (view === 'intro') return <Intro onStart={() => dispatch({ type: 'start', grade: activeGrade })} />;
    // A game without a place shows the map, whatever its view says. PlaceView below can therefore
    // rely on a place being there.
    if (view === 'map' || !place) return <AdventureMap dispatch={dispatch} game={game} />;
    return (
      <PlaceView
        dispatch={dispatch}
        game={game}
        openGuided={() => setSection('guided')}
        place={place}
        playAgain={() => {
          close();
          // The whole adventure is replaced here, with no action involved: completed places, hints
          // and the choice all give way to a new one in the grade active now.
          setGame(newIslandAdventure(activeGrade));
        }}
      />
    );
  };

  return (
    <View className="flex-1 bg-paper" role="main">
      <SafeArea>
        <ScrollView className="flex-1" ref={page}>
          <View className={`${pageColumn} gap-4 pt-3 pb-8`}>
            <View className="flex-row items-center gap-3">
              <RoundButton
                icon={Close}
                label="Cerrar aventura y volver a Juegos"
                onPress={() => router.dismissTo('/games')}
              />
              <Text className="flex-1 text-center text-base font-bold text-secondary">La isla que desaparece</Text>
              {view === 'intro' ? (
                <View className="size-[48px]" />
              ) : (
                <RoundButton
                  icon={MapIcon}
                  label="Ver mapa"
                  onPress={() => {
                    // The map action changes only the game. Without closing the section first, an
                    // open journal would go on covering the map.
                    close();
                    dispatch({ type: 'map' });
                  }}
                />
              )}
            </View>
            {view !== 'intro' && (
              <View className="flex-row gap-2">
                <View className="flex-1">
                  <SmallButton label="Cuaderno" onPress={() => toggle('journal')} selected={section === 'journal'} />
                </View>
                <View className="flex-1">
                  <SmallButton
                    label="Inventario"
                    onPress={() => toggle('inventory')}
                    selected={section === 'inventory'}
                  />
                </View>
              </View>
            )}
            {content()}
          </View>
        </ScrollView>
      </SafeArea>
    </View>
  );
}

/**
 * The icon carries no text, so the label is the only name a screen reader has for the button. The
 * empty box of 48 in the header has the same size, which keeps the title centred on the intro.
 */
function RoundButton({ icon, label, onPress }: { icon: LucideIcon; label: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityLabel={label}
      className="size-[48px] items-center justify-center rounded-full border border-line bg-white active:bg-subtle"
      onPress={onPress}
      role="button"
    >
      <Icon icon={icon} size={23} />
    </Pressable>
  );
}

function Intro({ onStart }: { onStart: () => void }) {
  return (
    <>
      <View className="overflow-hidden rounded-card" style={{ height: 260 }}>
        <Image
          accessibilityLabel="Una isla misteriosa rodeada por el mar"
          fadeDuration={0}
          resizeMode="cover"
          source={mapPicture}
          style={{ width: '100%', height: '100%' }}
        />
      </View>
      <View className="gap-2">
        <Label>Una aventura de Pimu</Label>
        <Heading>La isla que desaparece</Heading>
      </View>
      <View className="flex-row items-center gap-3">
        <View className="flex-1">
          <Copy>{premise}</Copy>
        </View>
        <Image aria-hidden resizeMode="contain" source={thinkingPicture} style={{ width: 76, height: 92 }} />
      </View>
      <Copy>
        Explora cinco lugares, guarda pistas y resuelve los mecanismos a tu ritmo. La marea avanza con la historia: no
        hay reloj.
      </Copy>
      <Button label="Comenzar la expedición" onPress={onStart} />
    </>
  );
}

/**
 * The entry names the field of a place's story from which the page collects its lines. Because of
 * "as const" it stays the literal 'clue' or 'find', so the lookup in placeStories is checked by
 * type.
 */
const journals = {
  journal: {
    title: 'Cuaderno de pistas',
    entry: 'clue',
    empty: 'Todavía no has encontrado pistas. Explora la isla para anotarlas aquí.',
  },
  inventory: { title: 'Inventario', entry: 'find', empty: 'Aún no has recogido objetos.' },
} as const;

/**
 * The section is typed by the keys of journals, so 'guided' and null cannot be passed, and a new
 * page needs its texts there first.
 */
type JournalProps = { game: IslandAdventureState; section: keyof typeof journals; close: () => void };

/**
 * Nothing is stored for the journal or the inventory: both are read anew from the completed
 * places, in the order the game lists them. A place that is open but not completed adds nothing
 * yet.
 */
function Journal({ game: { completed }, section, close }: JournalProps) {
  const { title, entry, empty } = journals[section];
  // A place whose story lacks this entry gives an empty list, which flatMap drops. The lines also
  // serve as React keys below, so no two places should share the same text.
  const lines = completed.flatMap((place) => placeStories[place][entry] ?? []);
  return (
    <Panel title={title}>
      {(completed.length > 0 ? lines : [empty]).map((line) => (
        <Copy key={line}>{line}</Copy>
      ))}
      <SmallButton label="Cerrar" onPress={close} />
    </Panel>
  );
}
