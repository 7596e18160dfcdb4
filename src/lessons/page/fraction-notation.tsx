/** Fractions as lesson pages write them: large, with one term pointed out, or small inside a worked line. */
import { Text, View } from 'react-native';
import { DENOMINATOR_COLOR, NUMERATOR_COLOR } from '@/exercise-ui/text/fraction-notation';
import { SpokenPicture } from '@/exercise-ui/text/spoken-picture';

const sizes = {
  small: { digits: 26, lineHeight: 30, bar: { height: 3, width: 44 } },
  medium: { digits: 38, lineHeight: 43, bar: { height: 4, width: 64 } },
  large: { digits: 52, lineHeight: 58, bar: { height: 6, width: 96 } },
  xl: { digits: 64, lineHeight: 74, bar: { height: 8, width: 128 } },
} as const;

type FractionNotationProps = {
  numerator: string;
  denominator: string;
  /** The whole fraction in words, for screen readers. */
  label: string;
  size?: keyof typeof sizes;
  /** The term that stands out. */
  highlight?: 'numerator' | 'denominator';
  numeratorColor?: string;
  denominatorColor?: string;
  /** A note beside the term that stands out, or beside the numerator. */
  callout?: string;
};

export function FractionNotation({
  numerator,
  denominator,
  label,
  size = 'medium',
  highlight,
  numeratorColor,
  denominatorColor,
  callout,
}: FractionNotationProps) {
  const { digits, lineHeight, bar } = sizes[size];
  const oneColour = !highlight && !numeratorColor && !denominatorColor;
  const term = (text: string, muted: boolean, color: string | undefined) => (
    <Text
      className={`text-center font-extrabold ${muted ? 'text-secondary' : 'text-brand'}`}
      style={[{ fontSize: digits, lineHeight }, color ? { color } : null]}
    >
      {text}
    </Text>
  );
  return (
    <View className="flex-row" style={{ gap: 20 }}>
      <SpokenPicture className="items-center" label={label}>
        {term(numerator, highlight === 'denominator', numeratorColor)}
        <View className={`rounded-full ${oneColour ? 'bg-brand' : 'bg-interactive'}`} style={bar} />
        {term(denominator, highlight === 'numerator', denominatorColor)}
      </SpokenPicture>
      {callout ? (
        <Text
          aria-hidden
          className={`text-body font-extrabold text-ink ${highlight === 'denominator' ? 'self-end' : 'self-start'}`}
          style={{ marginVertical: 16 }}
        >
          {`← ${callout}`}
        </Text>
      ) : null}
    </View>
  );
}

/** The colours that tell the two terms apart on every page. */
export const termColors = { numeratorColor: NUMERATOR_COLOR, denominatorColor: DENOMINATOR_COLOR } as const;
