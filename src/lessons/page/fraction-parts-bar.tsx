/** A bar in equal parts, the first of them coloured, with the name of the amount and its fraction under it. */
import { Text, View } from 'react-native';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';

type FractionPartsBarProps = {
  numerator: number;
  denominator: number;
  /** The name of the amount: "Una mitad". */
  label: string;
};

export function FractionPartsBar({ numerator, denominator, label }: FractionPartsBarProps) {
  return (
    <SpokenPicture
      className="gap-2"
      label={`${label}: ${numerator} de ${denominator} partes iguales ${numerator === 1 ? 'está coloreada' : 'están coloreadas'}.`}
    >
      <View
        className="w-full flex-row overflow-hidden rounded-[10px] border-2 border-ink bg-white"
        style={{ height: 40, maxWidth: 320 }}
      >
        {drawTimes(denominator, (part) => (
          <View
            className={`flex-1 border-ink ${part > 0 ? 'border-l-2' : ''} ${part < numerator ? 'bg-brand' : 'bg-white'}`}
          />
        ))}
      </View>
      <Text className="text-base font-extrabold text-ink">{`${label} · ${numerator}/${denominator}`}</Text>
    </SpokenPicture>
  );
}
