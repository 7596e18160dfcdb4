/** One sheet of the notebook: solved on paper, answered here, checked as a whole, and corrected. */
import { useLocalSearchParams } from 'expo-router';
import Pencil from 'lucide-react-native/icons/pencil';
import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { useGoBack } from '@/app/ui/go-back';
import { Icon } from '@/app/ui/icon';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Back, Button, Copy, Mascot, Screen } from '@/app/ui/ui-kit';
import type { NotebookSheetRecord } from '@/learning/learner/lesson-records';
import {
  checkNotebookSheet,
  correctCount,
  generateNotebookSheet,
  isNotebookAnswerComplete,
  type NotebookProblem,
  type NotebookSheet,
  newNotebookSheet,
  notebookSheetKey,
  reopenWrongAnswers,
} from '@/learning/notebook/notebook-sheet';
import { notebookTopic } from '@/learning/notebook/notebook-topics';
import { createUuid } from '@/learning/uuid';
import { NotebookKeypad } from './notebook-keypad';
import { typedAnswer } from './notebook-keys';
import { NotebookProblemRow } from './notebook-problem-row';
import { NotebookSolution } from './notebook-solution';

/**
 * Finds the sheet named by the route, makes sure it has a record, and then lets the learner
 * answer, check and correct it. The record is the shared state: its seed determines the problems,
 * its answers belong to problem ids, and the presence of results means that the sheet is marked.
 * Typed text waits in a local pending answer, laid over the record for display, and is written
 * when another problem is selected, the sheet is checked or the page is left. An unknown topic or
 * sheet ends in a short message.
 */
export function NotebookSheetScreen() {
  const { topicId = '', sheetId = '' } = useLocalSearchParams<{ topicId?: string; sheetId?: string }>();
  const sheets = notebookTopic(topicId)?.sheets ?? [];
  const sheet = sheets.find(({ id }) => id === sheetId);
  if (!sheet) {
    return (
      <Screen>
        <Back title="Cuaderno" />
        <Copy>No encontramos esta hoja.</Copy>
      </Screen>
    );
  }
  const key = notebookSheetKey(topicId, sheetId);
  // The key remounts the page when another sheet is opened, so selection, pending text and old
  // results never carry over from one sheet to the next.
  return <OpenSheet key={key} number={sheets.indexOf(sheet) + 1} sheet={sheet} sheetKey={key} />;
}

type OpenSheetProps = { sheet: NotebookSheet; number: number; sheetKey: string };

function OpenSheet({ sheet, number, sheetKey }: OpenSheetProps) {
  const { record, change } = useSheetRecord(sheetKey);
  // On paper first: a sheet that has never been opened gets its problems now.
  const isNew = record === undefined;
  // The change function is new on each render, so this effect can run again before the record
  // arrives. Keeping an existing latest record prevents a second run from replacing the seed, and
  // with it the problems.
  useEffect(() => {
    if (isNew) change((latest) => latest ?? newNotebookSheet(undefined, createUuid()));
  }, [isNew, change]);
  // Until the effect has stored a record there are no problems to draw, so an empty screen stands
  // in.
  return record ? (
    <SheetPage change={change} number={number} record={record} sheet={sheet} sheetKey={sheetKey} />
  ) : (
    <Screen />
  );
}

/**
 * An update that returns undefined or the very record it received leaves the state as it is.
 */
type ChangeRecord = (update: (latest: NotebookSheetRecord | undefined) => NotebookSheetRecord | undefined) => void;

function useSheetRecord(key: string): { record: NotebookSheetRecord | undefined; change: ChangeRecord } {
  const { state, setState } = useDemo();
  return {
    record: state.notebook[key],
    // Works on the latest state, so several changes in a row build on each other instead of
    // overwriting.
    change: (update) =>
      setState((latest) => {
        const before = latest.notebook[key];
        const after = update(before);
        // Copies the state and the notebook but replaces just this sheet's entry. Returning the
        // same state object for an unchanged record avoids a needless update.
        return after && after !== before ? { ...latest, notebook: { ...latest.notebook, [key]: after } } : latest;
      }),
  };
}

/** What is being typed. It reaches the record when the learner goes on to something else. */
type PendingAnswer = Readonly<{ problemId: string; text: string }>;

type SheetPageProps = OpenSheetProps & { record: NotebookSheetRecord; change: ChangeRecord };

function SheetPage({ sheet, number, sheetKey, record, change }: SheetPageProps) {
  const goBack = useGoBack();
  const { seed, results } = record;
  // The problems are not stored but generated anew on each render. This relies on one seed giving
  // the same problems with the same ids; otherwise saved answers and results would lose their
  // problems.
  const problems = generateNotebookSheet(sheet, seed);
  const [selectedId, select] = useState<string>();
  /** The problem that is being answered, or what has just come of the sheet: an old result is found where it was left. */
  const [inSight, setInSight] = useState<View | null>(null);
  // Holds the results found when the page was mounted and is never set again. The banner compares
  // by identity, so a fresh check yields an object that differs and gets scrolled to.
  const [oldResults] = useState(results);
  const [pending, setPending] = useState<PendingAnswer>();
  const [solving, solve] = useState<NotebookProblem>();
  useSaveOnLeaving(pending, change);

  // Lays the pending text over the saved answers. With 'a' saved as '12' and 'b' pending as '3',
  // rows, keypad and check all see both.
  const answers = pending ? { ...record.answers, [pending.problemId]: pending.text } : record.answers;
  const correct = correctCount(results);
  // Swaps in a whole record and drops the pending text, which must already be part of that record
  // if it is to survive. The check does this by passing the merged answers. Without a next
  // selection the keypad closes.
  const show = (next: NotebookSheetRecord, nextSelected?: string) => {
    change(() => next);
    setPending(undefined);
    select(nextSelected);
  };
  const selectProblem = (id: string) => {
    // Selecting the same problem again keeps its text pending; moving to another one saves the
    // merged answers first, since pending has room for a single problem.
    if (pending && pending.problemId !== id) {
      change(() => ({ ...record, answers }));
      setPending(undefined);
    }
    select(id);
  };
  const correctWrongOnes = () => {
    const reopened = reopenWrongAnswers(record);
    // Selects the first problem that has no answer in the reopened record, so the learner can type
    // straight away.
    show(reopened, problems.find(({ id }) => reopened.answers[id] === undefined)?.id);
  };

  // Results decide the whole page: with them the footer offers correcting and another sheet,
  // without them the keypad and the check. The check stays disabled until each problem has a
  // complete answer. A new seed also changes the scroll key, so another sheet does not inherit the
  // scroll position.
  return (
    <>
      <Screen
        aboveFooter={inSight}
        footer={
          results ? (
            <View className="gap-2.5">
              {correct < problems.length && <Button label="Corregir las que fallé" onPress={correctWrongOnes} />}
              <Button
                label="Otra hoja"
                onPress={() => show(newNotebookSheet(record, createUuid()))}
                secondary={correct < problems.length}
              />
            </View>
          ) : (
            <View className="gap-2.5">
              {selectedId !== undefined && (
                <NotebookKeypad
                  onPress={(pressed) => {
                    // Starts from the merged answers, so each key builds on the text typed so far:
                    // '12' followed by '5' proposes '125'. An undefined result means that the key
                    // was refused, and the pending text stays as it was.
                    const text = typedAnswer(answers[selectedId], pressed);
                    if (text !== undefined) setPending({ problemId: selectedId, text });
                  }}
                />
              )}
              <Button
                disabled={!problems.every(({ id }) => isNotebookAnswerComplete(answers[id]))}
                label="Comprobar hoja"
                onPress={() => show(checkNotebookSheet(problems, { ...record, answers }))}
              />
            </View>
          )
        }
        scrollKey={`notebook:${sheetKey}:${seed}`}
        spacing={14}
      >
        <Back onPress={goBack} title={`Hoja ${number} · ${sheet.title}`} />
        {results ? (
          <ResultBanner
            correct={correct}
            ref={results === oldResults ? undefined : setInSight}
            total={problems.length}
          />
        ) : (
          <PaperHint />
        )}
        {problems.map((problem, position) => (
          <NotebookProblemRow
            answer={answers[problem.id] ?? ''}
            key={problem.id}
            letter={'abcdefghij'.charAt(position)}
            onSelect={() => selectProblem(problem.id)}
            onShowSolution={() => solve(problem)}
            problem={problem}
            ref={problem.id === selectedId ? setInSight : undefined}
            selected={problem.id === selectedId}
            verdict={results?.[problem.id]}
          />
        ))}
      </Screen>
      {solving && <NotebookSolution onClose={() => solve(undefined)} problem={solving} rule={sheet.rule} />}
    </>
  );
}

/** The last answer typed is not lost when the learner goes back without touching another one. */
function useSaveOnLeaving(pending: PendingAnswer | undefined, change: ChangeRecord) {
  // An effect event sees the pending text and change function of the latest render. A plain
  // closure in the cleanup below would keep those of the first render, when nothing had been
  // typed.
  const save = useEffectEvent(() => {
    if (!pending) return;
    const { problemId, text } = pending;
    // Skips a sheet that has results in the meantime, so late text cannot alter answers that were
    // already marked.
    change((latest) =>
      latest && !latest.results ? { ...latest, answers: { ...latest.answers, [problemId]: text } } : latest,
    );
  });
  // The empty dependency list ties the cleanup to unmounting; saving after each key is not
  // intended here.
  useEffect(() => () => save(), []);
}

function PaperHint() {
  return (
    <View className="flex-row items-center gap-3 rounded-control border border-achievement-line bg-achievement-soft px-4 py-3">
      <Icon color="achievement-text" icon={Pencil} size={22} />
      <Text className="shrink text-base font-semibold text-achievement-text">
        Resuelve en tu cuaderno y escribe el resultado.
      </Text>
    </View>
  );
}

/**
 * The ref is undefined for results that were already there on opening, which leaves the scroll
 * position alone.
 */
function ResultBanner({ correct, total, ref }: { correct: number; total: number; ref: Ref<View> | undefined }) {
  // Decides colours, mascot and both texts. With 7 of 10 the heading reads '¡7 de 10 correctas!'
  // and the line below points to the solutions.
  const perfect = correct === total;
  const look = perfect ? 'border-success-line bg-success-soft' : 'border-brand-line bg-brand-soft';
  return (
    <View className={`flex-row items-center gap-3 rounded-card border px-4 py-3 ${look}`} ref={ref}>
      <Mascot name={perfect ? 'celebrate' : 'thinking'} size={72} />
      <View className="flex-1 gap-1">
        <Text
          className={`text-xl ${perfect ? 'text-success' : 'text-brand'}`}
          role="heading"
          style={onboardingTitleStyle}
        >
          {perfect ? '¡Hoja perfecta!' : `¡${correct} de ${total} correctas!`}
        </Text>
        <Text className="text-base text-ink">
          {perfect ? '¡Buen trabajo! Sigue así.' : 'Mira la solución de las que fallaste y corrígelas.'}
        </Text>
      </View>
    </View>
  );
}
