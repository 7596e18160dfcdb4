/** Films that ship with the app, with the controls that the phone gives them. */
import { createVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { unlessRefused } from './refused-player';

export type Film = NonNullable<ReturnType<typeof useFilm>>;

/**
 * Waits at its start until it is played, and lasts as long as the component that asks for it. A phone that refuses players
 * has no films.
 */
export function useFilm(source: number) {
  const [player] = useState(() => unlessRefused(() => createVideoPlayer(source)));
  useEffect(() => () => player?.release(), [player]);
  if (!player) return;
  return {
    player,
    /** Once its view is shown. Goes on where it was stopped; a film that was over starts again. */
    play() {
      const isOver = player.duration > 0 && player.duration - player.currentTime < LAST_PICTURE_SECONDS;
      if (isOver) player.replay();
      player.play();
    },
    stop() {
      player.pause();
    },
  };
}

const LAST_PICTURE_SECONDS = 0.2;

/** Shows the whole picture, with black around it. */
export function FilmView({ film }: { film: Film }) {
  return (
    <VideoView
      allowsPictureInPicture={false}
      contentFit="contain"
      fullscreenOptions={{ enable: false }}
      nativeControls
      player={film.player}
      style={wholeSpace}
    />
  );
}

const wholeSpace = { flex: 1 } as const;
