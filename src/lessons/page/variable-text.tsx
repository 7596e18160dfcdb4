/** The words of a lesson page, with its variables. */
import { Text } from 'react-native';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { keepSumsTogether, variableRuns } from './lesson-text';

/** Text in which an x that stands alone looks like the variable it is. It belongs inside another text. */
export function VariableText({ text }: { text: string }) {
  return drawEach(variableRuns(keepSumsTogether(text)), (run) =>
    run.variable ? <Text className="text-brand italic">{run.text}</Text> : run.text,
  );
}
