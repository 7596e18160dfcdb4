/** The daily challenge: five quick questions, which earn crowns once a day. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import type { LucideIcon } from 'lucide-react-native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Crown from 'lucide-react-native/icons/crown';
import Layers from 'lucide-react-native/icons/layers';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { useGoBack } from '@/app/ui/go-back';
import { Icon } from '@/app/ui/icon';
import { Back, Button, Copy, DemoNote, Heading, Label, Mascot, Screen } from '@/app/ui/ui-kit';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { gradeName } from '@/exercises/core/record/school-grade';
import { dailyRewardKey, dailySessionConfig } from '@/learning/learner/session-actions';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import type { ColorRole } from '@/platform/theme-color-roles';
import { dailyExercises } from './daily-exercises';

/**
 * Opens the challenge for the grade in the address. A used chance changes the words and the last
 * fact, but not what the button does: the learner can start again either way.
 */
export function DailyChallengeScreen() {
  const router = useRouter();
  const params = useLocalSearchParams<{ grade?: string }>();
  const { state, startSession } = useDemo();
  const grade = parseGrade(params.grade, state.activeGrade);
  // The key comes from the time alone, so one chance serves all grades: whoever used it in grade 3
  // finds it used in grade 4 too. It is worked out at each drawing, and a screen left open
  // overnight shows yesterday's answer until it is drawn again.
  const used = state.dailyRewardSessions[dailyRewardKey(Date.now())] !== undefined;
  // Reads the time anew at the press, not the one from the last drawing. Only the session's id
  // travels to the next screen, which finds the rest in the shared state.
  const start = () => {
    const sessionId = startSession(dailySessionConfig(grade, Date.now()), () => dailyExercises[grade]);
    router.push({ pathname: '/daily-exercise', params: { sessionId } });
  };
  return (
    <Screen spacing={20}>
      <Back title={`Reto diario · ${gradeName(grade)}`} />
      <View className="flex-row items-center gap-3 rounded-card border border-brand-line bg-brand-soft p-4">
        <View className="flex-1 gap-1.5">
          <Label>{used ? 'Completado hoy' : 'Reto del día'}</Label>
          <Heading>{used ? 'Reto de hoy ya usado' : '¿Listo para el reto de hoy?'}</Heading>
          <Copy>
            {used
              ? 'Puedes repetirlo para seguir practicando, pero hoy ya no dará coronas.'
              : 'Pimu preparó una mezcla rápida de lo que has visto en este grado.'}
          </Copy>
        </View>
        <Mascot name="learn" size={104} />
      </View>
      <Fact icon={Layers} text="Una práctica breve, sin cronómetro" title="5 preguntas" />
      <Fact icon={Sparkles} text={`Temas variados de ${gradeName(grade)}`} title="Un poco de todo" />
      {used ? (
        <Fact color="success" icon={CircleCheck} text="Ya has usado el reto de hoy" title="Oportunidad usada" />
      ) : (
        <Fact
          color="achievement-text"
          icon={Crown}
          text="En las respuestas correctas del reto de hoy"
          title="1 corona por acierto"
        />
      )}
      <Button label={used ? 'Practicar otra vez' : 'Empezar reto'} onPress={start} />
      <DemoNote>Reto fijo de muestra · la oportunidad se renueva cada día</DemoNote>
    </Screen>
  );
}

/**
 * Without a `color` the icon takes `brand`, as in the first two facts; the third sets its own to
 * show whether the chance is still there.
 */
type FactProps = { icon: LucideIcon; title: string; text: string; color?: ColorRole };

function Fact({ icon, title, text, color = 'brand' }: FactProps) {
  return (
    <View className="flex-row items-center gap-3.5">
      <View className="size-[49px] items-center justify-center rounded-[16px] border border-line bg-white">
        <Icon color={color} icon={icon} size={25} />
      </View>
      <View className="flex-1">
        <Text className="text-lg font-bold text-ink">{title}</Text>
        <Text className="text-base text-secondary">{text}</Text>
      </View>
    </View>
  );
}

/**
 * Plays the session that `DailyChallengeScreen` started. Closing it goes back; completing it
 * returns to the challenge with the grade in the address.
 */
export function DailyExerciseScreen() {
  const router = useRouter();
  const goBack = useGoBack();
  const { sessionId } = useLocalSearchParams<{ sessionId?: string }>();
  const { state } = useDemo();
  // The session's own grade comes first, because the challenge may have been opened for another
  // than the active one. An id that is missing or unknown falls back to the active grade.
  const grade = state.sessions[sessionId ?? '']?.config.context.grade ?? state.activeGrade;
  // `dismissTo` returns to the challenge that is already open below, where `push` would lay a
  // second one on top.
  return (
    <SessionQuestion
      finishLabel="Terminar reto"
      onClose={goBack}
      onComplete={() => router.dismissTo({ pathname: '/daily-challenge', params: { grade } })}
      sessionId={sessionId}
    />
  );
}
