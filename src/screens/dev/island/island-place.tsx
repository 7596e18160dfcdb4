/** One place of the island, from the first look around to what its mechanism gives away. */
import { useRouter } from 'expo-router';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { Image, Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { Button, Copy, Heading, Label } from '@/app/ui/ui-kit';
import type { IslandPlace } from '@/learning/learner/game-records';
import { Challenge } from './island-challenge';
import { type IslandProps, Panel, SmallButton } from './island-kit';
import { endings, placeStories, secret } from './island-story';

/**
 * Shows the place the learner has entered, under a fixed frame of map link, picture and title. The
 * game's view picks the part below the frame: scene, challenge, discovery, revelation or ending.
 * Buttons send actions and the next part appears once the view has changed, so no step is tracked
 * here. Leaving for the games and playing again are the exceptions, as they go through the router
 * and the caller's function.
 */
type PlaceProps = IslandProps & { place: IslandPlace };

/**
 * The two callbacks are split off so that the rest can be handed on as one set of island props.
 * The badge depends on the place being completed and not on the view, so it also shows when an
 * explored place is visited again.
 */
export function PlaceView({
  openGuided,
  playAgain,
  ...island
}: PlaceProps & { openGuided: () => void; playAgain: () => void }) {
  const { game, place, dispatch } = island;
  const { title, picture, badge } = placeStories[place];
  return (
    <>
      <Pressable
        className="-my-2 min-h-[48px] flex-row items-center gap-2 self-start active:opacity-75"
        onPress={() => dispatch({ type: 'map' })}
        role="link"
      >
        <Icon color="brand" icon={ArrowLeft} size={20} />
        <Text className="text-base font-bold text-brand">Volver al mapa</Text>
      </Pressable>
      <View className="overflow-hidden rounded-card" style={{ height: 190 }}>
        <Image
          accessibilityLabel={`Ilustración de ${title}`}
          fadeDuration={0}
          resizeMode="cover"
          source={picture}
          style={{ width: '100%', height: '100%' }}
        />
        {game.completed.includes(place) && (
          <Text className="absolute bottom-2 left-2 rounded-full bg-lagoon-text px-3 py-1 text-sm font-bold text-white">
            {`✓ ${badge}`}
          </Text>
        )}
      </View>
      <Heading>{title}</Heading>
      <PlacePart {...island} openGuided={openGuided} playAgain={playAgain} />
    </>
  );
}

/**
 * Chooses by the view alone and takes for granted that the place belongs to it. Its props are
 * derived from PlaceView, so a change there reaches this function by type.
 */
function PlacePart({ openGuided, playAgain, ...island }: Parameters<typeof PlaceView>[0]) {
  const { game, place, dispatch } = island;
  const { story, discovery } = placeStories[place];
  switch (game.view) {
    case 'scene':
      return (
        <>
          <Panel>
            <Copy>{story}</Copy>
          </Panel>
          <SceneObservations {...island} />
          <Button label="Explorar" onPress={() => dispatch({ type: 'begin' })} />
        </>
      );
    case 'challenge':
      // Challenge gets no place prop: it reads the one in the game, which is also where the screen
      // takes the place for this frame from.
      return <Challenge dispatch={dispatch} game={game} openGuided={openGuided} />;
    // The observations are offered again here, so details passed over in the scene can still be
    // inspected after the puzzle.
    case 'discovery':
      return (
        <>
          <Panel>
            <Label>Un nuevo descubrimiento</Label>
            <Copy>{discovery}</Copy>
            <Copy>La pista queda guardada en tu cuaderno. Ya puedes continuar la expedición.</Copy>
          </Panel>
          <SceneObservations {...island} />
          <Button label="Ver el mapa" onPress={() => dispatch({ type: 'map' })} />
        </>
      );
    case 'revelation':
      return <Revelation {...island} />;
    case 'ending':
      return <Ending choice={game.choice} playAgain={playAgain} />;
    default:
      // The intro and the map belong to no place.
      return null;
  }
}

/**
 * Tapping a detail only records its id. The text appears because the id is then in the game, so
 * what was once observed stays readable on later visits.
 */
function SceneObservations({ game, place, dispatch }: PlaceProps) {
  // A place where nothing has been inspected may have no list yet; the empty one stands for that.
  const observed = game.observed[place] ?? [];
  return (
    <Panel title="Mira a tu alrededor">
      {placeStories[place].details.map(({ id, label, text }) => (
        <View className="gap-2" key={id}>
          <SmallButton label={label} onPress={() => dispatch({ type: 'inspect', id })} />
          {observed.includes(id) && <Copy>{text}</Copy>}
        </View>
      ))}
    </Panel>
  );
}

/** What is chosen here stays chosen: a tap that was meant for the door does not choose. */
function Revelation({ dispatch }: IslandProps) {
  // Returns a handler and sends nothing by itself, which is why the buttons below call it while
  // rendering. Each button gets its own wrapped handler.
  const choose = (choice: 'diary' | 'signal') => oncePerTap(() => dispatch({ type: 'choice', choice }));
  return (
    <>
      <Panel title="El secreto del observatorio">
        {secret.map((paragraph) => (
          <Copy key={paragraph}>{paragraph}</Copy>
        ))}
        <Text className="text-lg font-bold text-ink">¿Qué pista seguirá Pimu en la próxima expedición?</Text>
      </Panel>
      <SmallButton label="Investigar el diario de Lina" onPress={choose('diary')} />
      <SmallButton label="Seguir el origen de la señal" onPress={choose('signal')} />
    </>
  );
}

/**
 * A missing choice is read as 'signal', so the page has a closing text in that case too. Playing
 * again discards the finished adventure together with its choice, and like the way back to the
 * games it goes through oncePerTap.
 */
function Ending({ choice, playAgain }: { choice: 'diary' | 'signal' | null; playAgain: () => void }) {
  const router = useRouter();
  return (
    <>
      <Panel title="La expedición continúa">
        <Copy>{endings[choice ?? 'signal']}</Copy>
        <Copy>La isla está a salvo por ahora. La siguiente pista espera en una nueva aventura.</Copy>
      </Panel>
      <Button label="Volver a Juegos" onPress={oncePerTap(() => router.dismissTo('/games'))} />
      <SmallButton label="Jugar otra vez" onPress={oncePerTap(playAgain)} />
    </>
  );
}
