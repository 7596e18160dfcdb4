/** Plays, pauses and repeats the recording of an explanation. Where there is none, nothing shows. */
import Pause from 'lucide-react-native/icons/pause';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { ListenIcon } from '@/app/ui/explanation-action';
import { Icon } from '@/app/ui/icon';
import { recordUsage } from '@/family/usage-reports';
import { useReducedMotion } from '@/platform/reduced-motion';
import { createSpeechPlayer, type Playback, type SpeechPlayer } from '@/platform/speech-player';
import { followListening, isAtEnd, lastPlayed } from './listening';
import { explanationAudioFor } from './narration';

type ExplanationAudioButtonProps = {
  /**
   * Both ids are required but may hold undefined, so a caller without a step still has to say so.
   * The lookup then decides whether a button appears.
   */
  epigraphId: string | undefined;
  stepId: string | undefined;
  /** A bubble points at the button until it is first pressed. */
  showTip?: boolean;
  /**
   * Called when a button mounts with its bubble showing, not when the bubble is pressed.
   */
  onTipShown?: () => void;
};

/**
 * Looks up the recording and leaves player, state and tip to ListenButton. The split lets this
 * part return early without skipping any hooks, since it has none itself.
 */
export function ExplanationAudioButton({ epigraphId, stepId, ...tip }: ExplanationAudioButtonProps) {
  const recording = explanationAudioFor(epigraphId, stepId);
  if (recording === undefined) return null;
  // Serves both as the name in usage reports and as the React key. When the step changes, the new
  // key remounts ListenButton, so playback starts from zero and the bubble's state is read afresh
  // from showTip.
  const audio = `${epigraphId}/${stepId}`;
  return <ListenButton audio={audio} key={audio} recording={recording} {...tip} />;
}

type ListenButtonProps = Pick<ExplanationAudioButtonProps, 'showTip' | 'onTipShown'> & {
  audio: string;
  recording: number;
};

/**
 * Owns one speech player for as long as it is mounted with the same recording. The player reports
 * its state through a callback, that state sets the label and colours, and a press sends a command
 * back through the ref. The bubble and the round button share the same press handler.
 */
function ListenButton({ audio, recording, showTip = false, onTipShown }: ListenButtonProps) {
  // A ref, because replacing the player must not cause a render. It is filled by the effect below,
  // hence the optional calls in press.
  const player = useRef<SpeechPlayer>(undefined);
  const [playback, setPlayback] = useState<Playback>({ playing: false, position: 0, duration: 0 });
  // showTip counts at mount only. If the parent turns it off or on later, this state doesn't
  // follow.
  const [tipShows, setTipShows] = useState(showTip);
  // An effect event reads the current tipShows and onTipShown without making them dependencies, so
  // a parent passing a new callback on each render doesn't trigger the report again.
  const tellTipShown = useEffectEvent(() => {
    if (tipShows) onTipShown?.();
  });
  // The empty list ties the report to mounting. Later renders don't repeat it.
  useEffect(() => tellTipShown(), []);
  // Opens the player and its listening record together and closes them together. Both depend on
  // the same recording, so a change of either dependency ends the old pair before a new one
  // starts.
  useEffect(() => {
    const listening = followListening(audio, recordUsage);
    // Each report from the player goes first to the listening record and then to the state that
    // redraws the button.
    const opened = createSpeechPlayer(recording, (latest) => {
      listening.change(latest);
      setPlayback(latest);
    });
    player.current = opened;
    return () => {
      // The listening record is closed while the player still exists. The player is released
      // afterwards, because it was created here and nobody else releases it in this component.
      listening.leave();
      opened.release();
      // Another button may have been pressed since, and then lastPlayed holds that button's
      // player. Clearing without the comparison would make the app forget it.
      if (lastPlayed.current === opened) lastPlayed.current = undefined;
    };
  }, [audio, recording]);

  const { playing } = playback;
  // Derived from the latest report instead of stored, so it can't disagree with playback. It
  // selects both the label and the choice between replay and play.
  const again = isAtEnd(playback);
  const press = () => {
    // Any press hides the bubble, whether it lands on the bubble or on the button, and that also
    // stops the pulsing.
    setTipShows(false);
    // Pausing returns before the usage report, so an audio_play stands for a start, a resume or a
    // repeat, but not for a pause.
    if (playing) {
      player.current?.pause();
      return;
    }
    // The value of again comes from the render that was on screen when the child pressed, so it is
    // true when a finished recording is being restarted and false when a paused one goes on.
    recordUsage('audio_play', { audio, again });
    lastPlayed.current = player.current;
    // Replay returns a promise. A rejection is swallowed here so that it doesn't surface as an
    // unhandled one; the button keeps showing whatever the player last reported.
    if (again) player.current?.replay().catch(() => {});
    else player.current?.play();
  };
  // Playing is tested first, so a recording under way offers a pause whatever its position. The
  // first text is shown and the longer second one is read by screen readers, for whom the short
  // word alone says little.
  const [label, spokenLabel] = playing
    ? ['Pausar', 'Pausar la explicación']
    : again
      ? ['Otra vez', 'Escuchar otra vez']
      : ['Escuchar', 'Escuchar la explicación'];
  return (
    <View className="ml-auto shrink flex-row items-center gap-2">
      {tipShows && (
        // In points: the button beside it grows with the letters of a browser, and needs the room. It looks like a button
        // itself, and children tap it; whoever listens or uses a keyboard finds the one that it points to.
        <Pressable
          aria-hidden
          className="min-w-[76px] shrink rounded-control bg-brand px-[10.5px] py-1.5 active:bg-brand-pressed"
          onPress={press}
          tabIndex={-1}
        >
          <Text
            className="text-center text-[12.25px] leading-[17.5px] font-bold text-balance text-white"
            textBreakStrategy="balanced"
          >
            Toca y te lo cuento →
          </Text>
        </Pressable>
      )}
      <Pulsing active={tipShows}>
        <Pressable
          accessibilityLabel={spokenLabel}
          className={`h-[48px] flex-row items-center justify-center gap-1.5 rounded-full border px-4 ${playing ? 'border-brand bg-brand active:bg-brand-pressed' : 'border-line bg-white active:bg-subtle'}`}
          onPress={press}
          role="button"
        >
          {playing ? <Icon color="white" filled icon={Pause} size={22} /> : <ListenIcon size={28} />}
          <Text className={`text-base font-extrabold ${playing ? 'text-white' : 'text-brand'}`}>{label}</Text>
        </Pressable>
      </Pulsing>
    </View>
  );
}

/**
 * Gently swells its children to draw the eye while active. The scale lives in a shared value, so
 * the animation runs without rendering React again for each frame.
 */
function Pulsing({ active, children }: { active: boolean; children: React.ReactNode }) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Whoever asks the system for less motion still gets the bubble, but a button that stays still.
  const pulses = active && !reducedMotion;
  useEffect(() => {
    // The −1 repeats without end and true runs each second pass backwards: 1 to 1.07 in 600 ms,
    // then back in another 600 ms, so one beat takes 1.2 s. Setting a new animation replaces the
    // endless one, and the button settles from its current size to 1 in 150 ms instead of jumping.
    scale.set(pulses ? withRepeat(withTiming(1.07, { duration: 600 }), -1, true) : withTiming(1, { duration: 150 }));
  }, [pulses, scale]);
  return <Animated.View style={pulse}>{children}</Animated.View>;
}
