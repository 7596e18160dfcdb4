/** In a browser, the film belongs to the element that shows it: its place is kept here while it is closed. */
import { Asset } from 'expo-asset';
import { useRef } from 'react';

export type Film = ReturnType<typeof useFilm>;

export function useFilm(source: number) {
  const view = useRef<HTMLVideoElement>(null);
  const place = useRef(0);
  return {
    view,
    uri: Asset.fromModule(source).uri,
    play() {
      if (!view.current) return;
      view.current.currentTime = place.current;
      // It may be closed before it begins, and a browser that wants another tap first has its own button for that.
      view.current.play().catch(() => {});
    },
    stop() {
      if (!view.current) return;
      view.current.pause();
      place.current = view.current.ended ? 0 : view.current.currentTime;
    },
  };
}

export function FilmView({ film: { view, uri } }: { film: Film }) {
  return (
    // biome-ignore lint/a11y/useMediaCaption: what is spoken also stands in the picture
    <video
      controls
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      ref={view}
      src={uri}
      style={wholeSpace}
    />
  );
}

const wholeSpace = { flex: 1, width: '100%', minHeight: 0, objectFit: 'contain' } as const;
