/** The button that offers a short film on a page, and the film over the whole screen. */
import Play from 'lucide-react-native/icons/play';
import X from 'lucide-react-native/icons/x';
import { useEffect, useState } from 'react';
import { Modal, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/app/ui/icon';
import { type Film, FilmView, useFilm } from '@/platform/film';
import { useReducedMotion } from '@/platform/reduced-motion';
import { lastPlayed } from '../listening';

type LocalHelpVideoProps = { source: number; title: string };

export function LocalHelpVideo({ source, title }: LocalHelpVideoProps) {
  // The hooks all run before the early return below, so their order stays the same whether or not
  // there is a film.
  const film = useFilm(source);
  const [visible, setVisible] = useState(false);
  const reducedMotion = useReducedMotion();
  // Without a film neither the button nor the modal is drawn, so the page shows no trace of the
  // video.
  if (!film) return null;
  // Shared by the close button and by onRequestClose, which Android calls for its back button, so
  // the film is stopped on either way out.
  const close = () => {
    film.stop();
    setVisible(false);
  };
  return (
    <>
      <Pressable
        accessibilityLabel={`Ver vídeo: ${title}`}
        className="min-h-[44px] flex-row items-center gap-2 self-center rounded-full border border-interactive bg-white px-5 active:bg-brand-soft"
        hitSlop={4}
        onPress={() => setVisible(true)}
        role="button"
      >
        <Icon color="brand" filled icon={Play} size={16} />
        <Text className="text-base font-bold text-brand">Ver vídeo</Text>
      </Pressable>
      <Modal
        animationType={reducedMotion ? 'none' : 'slide'}
        aria-label={title}
        navigationBarTranslucent
        onRequestClose={close}
        presentationStyle="fullScreen"
        statusBarTranslucent
        visible={visible}
      >
        <FilmScreen film={film} onClose={close} title={title} />
      </Modal>
    </>
  );
}

/** Plays from the moment that it is shown. */
function FilmScreen({ film, title, onClose }: { film: Film; title: string; onClose: () => void }) {
  // The modal covers the whole screen, status bar included. The title bar takes the top and side
  // insets as padding, and an empty view under the film takes the bottom one.
  const { top, right, bottom, left } = useSafeAreaInsets();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    // Whatever lastPlayed holds is paused before the film starts, so that the two do not sound
    // together; with nothing there the call is skipped. Modal renders its children only while it
    // is visible, so this effect runs again at each opening.
    lastPlayed.current?.pause();
    film.play();
  }, []);
  return (
    <View className="flex-1 bg-black">
      <View
        className="border-b border-line bg-paper"
        style={{ paddingTop: top, paddingLeft: left, paddingRight: right }}
      >
        <View className="flex-row items-center gap-4 px-4 py-2">
          <Text className="min-w-0 flex-1 text-lg font-extrabold text-ink">{title}</Text>
          <Pressable
            accessibilityLabel="Cerrar vídeo"
            className="items-center justify-center rounded-full border border-interactive bg-white active:bg-brand-soft"
            hitSlop={4}
            onPress={onClose}
            role="button"
            style={{ width: 44, height: 44 }}
          >
            <Icon icon={X} size={22} strokeWidth={2.5} />
          </Pressable>
        </View>
      </View>
      <FilmView film={film} />
      <View style={{ height: bottom }} />
    </View>
  );
}
