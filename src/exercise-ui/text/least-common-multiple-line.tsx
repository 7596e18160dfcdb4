/** "mcm (4; 6) = ?", with the learner's choice in the box. */
import { Text } from 'react-native';
import { FittingText } from '@/platform/fitting-text';
import { ChoiceBox, useLabelWithChoice } from './gap-box';
import { SpokenPicture } from './spoken-picture';

type LeastCommonMultipleLineProps = { denominators: readonly [number, number]; chosen: string | undefined };

/**
 * The same two numbers are joined by "y" for the ear and by ";" for the eye. With 4, 6 and the
 * choice "12" the label is "mcm de 4 y 6 es 12".
 */
export function LeastCommonMultipleLine({ denominators, chosen }: LeastCommonMultipleLineProps) {
  // Called without a multiple, this must give the neutral text: the hook compares against it to
  // tell whether a choice is spoken that may need "respuesta incorrecta".
  const label = useLabelWithChoice(
    (multiple) => `mcm de ${denominators.join(' y ')}${multiple ? ` es ${multiple}` : ''}`,
    chosen,
  );
  return (
    <SpokenPicture className="w-full flex-row items-center justify-center gap-2" label={label}>
      <FittingText className="shrink text-3xl font-extrabold text-ink" minimumFontScale={0.75}>
        {`mcm (${denominators.join('; ')})`}
      </FittingText>
      <Text className="text-3xl font-extrabold text-ink">=</Text>
      <ChoiceBox chosen={chosen} className="h-[52px] w-[70px]" textClassName="text-3xl" />
    </SpokenPicture>
  );
}
