/** Rows of ten squares that show a first amount, what is added to it and what is taken away. */
import Svg, { G, Path, Rect } from 'react-native-svg';
import { drawEach } from '../text/draw-each';
import { OUTLINE } from '../text/drawing-colors';
import { SpokenPicture } from '../text/spoken-picture';
import { type TenBarSquare, tenBarSquares, tenBarsLabel } from './early-visual-figures';

/**
 * Draws amounts as rows of small squares, coloured by the state that `tenBarSquares` gives each
 * one. Taken squares also get a white cross, so they do not depend on colour alone.
 */
const fills: Record<TenBarSquare, string> = {
  first: '#195DB5',
  second: '#F5B820',
  taken: '#F0504A',
  empty: '#FFFFFF',
};

type TenBarsProps = { first: number; second?: number | undefined; taken?: number | undefined };

/**
 * Squares are 24 wide and start 26 apart. The tenth begins at 235 and ends at 259, and the first
 * starts at 1, which leaves room in the width of 262 for half the outline on both sides.
 */
export function TenBars({ first, second = 0, taken = 0 }: TenBarsProps) {
  const amounts = { first, second, taken };
  return (
    <SpokenPicture className="items-center gap-2" label={tenBarsLabel(amounts)}>
      {drawEach(tenBarSquares(amounts), (squares) => (
        <Svg height={28} viewBox="0 0 262 28" width={262}>
          {drawEach(squares, (square, place) => (
            <G transform={`translate(${1 + 26 * place} 1)`}>
              <Rect fill={fills[square]} height={24} rx={3} stroke={OUTLINE} strokeWidth={1.5} width={24} />
              {square === 'taken' && (
                <Path d="M7 7L17 17M17 7L7 17" stroke="#FFFFFF" strokeLinecap="round" strokeWidth={3} />
              )}
            </G>
          ))}
        </Svg>
      ))}
    </SpokenPicture>
  );
}
