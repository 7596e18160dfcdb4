/** The page that compares two numbers of the same length, place by place. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import { StoryExample } from './lesson-frame';
import { BigMath, Prose, Scene } from './scene';

/**
 * The two numbers come as texts and are shown with the spacing they have; only their digits are
 * compared. Both need as many digits as there are places, because the columns follow places and
 * pick the digits by index.
 */
type ComparePlacesLessonProps = {
  firstNumber: string;
  secondNumber: string;
  /** From the left, one for each digit. */
  places: readonly string[];
  /** Two numbers of different lengths, the longer one first: there the digits need only be counted. */
  unlike: readonly [string, string];
  /**
   * This text and the ones after it are written by the caller and not derived from the numbers, so
   * they have to change together with them.
   */
  equalExplanation: string;
  differenceExplanation: string;
  conclusion: string;
  /** What the table shows, in words. */
  accessibilityLabel: string;
  children?: ReactNode;
};

export function ComparePlacesLesson({
  firstNumber,
  secondNumber,
  places,
  unlike: [longer, shorter],
  equalExplanation,
  differenceExplanation,
  conclusion,
  accessibilityLabel,
  children,
}: ComparePlacesLessonProps) {
  const [first, second] = [digitsOf(firstNumber), digitsOf(secondNumber)] as const;
  // The first column from the left where the digits differ: for 4 582 and 4 539 it is index 2,
  // with 8 against 3. The numbers must not be equal, as then there is no such column to highlight.
  const decisive = first.findIndex((digit, index) => digit !== second[index]);
  // One digit settles the order, since the lengths agree and everything further left is the same.
  // In that example 8 < 3 is false, so the sign is ">".
  const relation = Number(first[decisive]) < Number(second[decisive]) ? '<' : '>';
  return (
    <Scene
      note={
        'Si todas las cifras son iguales, el signo es\u00a0=.\nPara ordenar varios números, escribe cada vez el menor de los que quedan.'
      }
      title="Comparamos números"
    >
      <StoryExample
        expression={`${longer} > ${shorter}`}
        label="Primero cuenta las cifras"
        story={`${longer} tiene ${digitsOf(longer).length} cifras y ${shorter} tiene ${digitsOf(shorter).length}.`}
      />
      <Prose text="Si tienen la misma cantidad de cifras, compara de izquierda a derecha. Decide la primera cifra distinta." />
      <SpokenPicture className="gap-2 rounded-card border border-line bg-white px-3 py-4" label={accessibilityLabel}>
        <View className="flex-row">
          {drawEach(places, (place, index) => (
            <View className="min-w-0 flex-1 items-center gap-1">
              <Text className="text-sm font-semibold text-secondary">{place}</Text>
              {drawEach([first[index], second[index]], (digit) => (
                <View
                  className={`min-w-[44px] items-center rounded-[10.5px] py-1 ${index === decisive ? 'bg-brand-soft' : ''}`}
                >
                  <Text className={`text-2xl font-extrabold ${index === decisive ? 'text-brand' : 'text-ink'}`}>
                    {digit}
                  </Text>
                </View>
              ))}
            </View>
          ))}
        </View>
        <View className="h-px bg-line" />
        <Text className="text-body font-semibold text-success">✓ {equalExplanation}</Text>
        <Text className="text-body font-semibold text-brand">→ {differenceExplanation}</Text>
      </SpokenPicture>
      <BigMath text={`${firstNumber} ${relation} ${secondNumber}`} />
      <Prose text={conclusion} />
      {children}
    </Scene>
  );
}

/**
 * Drops everything that is not a digit, so the spaces between groups are not counted: "12 340"
 * gives five entries. The first example also takes its digit counts from here.
 */
function digitsOf(number: string): string[] {
  return Array.from(number.replace(/\D/g, ''));
}
