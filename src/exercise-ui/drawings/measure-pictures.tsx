/** The balance of mass questions and the bank notes of money questions. */
import { Text, View } from 'react-native';
import Svg, { Line, Polygon } from 'react-native-svg';
import { counted } from '@/exercises/core/numbers/number-format';
import type { MeasureBalance, ObjectPictureId } from '@/exercises/core/record/presentations';
import { FittingText } from '@/platform/fitting-text';
import { drawEach } from '../text/draw-each';
import { INK } from '../text/drawing-colors';
import { SpokenPicture } from '../text/spoken-picture';
import { ObjectPicture } from './object-picture';

/**
 * Draws two separate pictures that share no state. The notes use one text per amount for both the
 * paper and the spoken label. The balance is a fixed drawing of beam, stand and pans, with the
 * object, weight or blocks laid over it in absolutely placed views. Those views repeat the
 * coordinates of the pans, so drawing and styles have to change together. The beam is drawn level
 * whatever the two sides hold.
 */
export function BankNotes({ amounts }: { amounts: readonly number[] }) {
  return (
    <SpokenPicture
      className="w-full flex-row justify-center gap-3"
      label={`Billetes: ${amounts.map((amount) => counted(amount, 'peso')).join(' y ')}.`}
    >
      {drawEach(amounts, (amount) => (
        <View className="max-w-[48%] shrink rounded-control border border-line bg-[#F1F3F5] px-4 py-5">
          <FittingText
            allowFontScaling={false}
            className="text-center text-xl font-extrabold text-ink"
            minimumFontScale={0.75}
          >
            {counted(amount, 'peso')}
          </FittingText>
        </View>
      ))}
    </SpokenPicture>
  );
}

const PAN = { fill: '#DFEFFF', stroke: '#195DB5', strokeWidth: 3, strokeLinejoin: 'round' } as const;

/** A level balance: the object or its weight on the left pan, the weights on the right one. */
export function Balance({ balance, object }: { balance: MeasureBalance; object: ObjectPictureId | undefined }) {
  // Without a list of weights the right pan holds one block that shows `right` itself. The spoken
  // label reads `right` and not the list, so the listed weights must stand for the same total.
  const { left, right, weights = [right] } = balance;
  // Both pans then hold a single line of text. An object picture is 76 high and several weights
  // may wrap into rows, so either of them keeps the full canvas.
  const low = !object && weights.length === 1;
  return (
    <SpokenPicture className="self-center" style={low ? lowCanvas : canvas} label={balanceLabel(balance)}>
      <Svg height={canvas.height} viewBox={`0 0 ${canvas.width} ${canvas.height}`} width={canvas.width}>
        <Polygon fill={INK} points="150,140 138,158 162,158" />
        <Line stroke={INK} strokeWidth={4} x1={150} x2={150} y1={158} y2={180} />
        <Line stroke={INK} strokeWidth={4} x1={100} x2={200} y1={181} y2={181} />
        <Line stroke={INK} strokeWidth={4} x1={66} x2={234} y1={140} y2={140} />
        <Line stroke={INK} strokeWidth={4} x1={70} x2={70} y1={140} y2={120} />
        <Line stroke={INK} strokeWidth={4} x1={230} x2={230} y1={140} y2={120} />
        <Polygon points="10,112 130,112 118,121 22,121" {...PAN} />
        <Polygon points="170,112 290,112 278,121 182,121" {...PAN} />
      </Svg>
      <View className="absolute items-center justify-end" style={leftPan}>
        {object ? (
          <ObjectPicture object={object} size={76} />
        ) : (
          <Text allowFontScaling={false} className="text-2xl font-extrabold text-ink">
            {left}
          </Text>
        )}
      </View>
      <View className="absolute flex-row flex-wrap-reverse content-start justify-center gap-1" style={rightPan}>
        {drawEach(weights, (weight) => (
          <View className="rounded-[7px] border-2 border-ink bg-[#F1F3F5] px-1.5 py-1">
            <FittingText allowFontScaling={false} className="text-lg font-extrabold text-ink" minimumFontScale={0.75}>
              {weight}
            </FittingText>
          </View>
        ))}
      </View>
    </SpokenPicture>
  );
}

/**
 * The view box has the same size as the drawing, so one unit of the figure is one unit of layout
 * and the pan styles can use its coordinates.
 */
const canvas = { width: 300, height: 190 } as const;
/** One line of text leaves the space above it free: the options move up. */
const lowCanvas = { ...canvas, marginTop: -60 } as const;
const leftPan = { left: 10, top: 0, width: 120, height: 111 } as const;
/**
 * Centred on 230 like the right pan, but 8 wider on either side. Its bottom at 111 meets the pan's
 * top edge at 112, and the reversed wrap piles further rows upwards from there.
 */
const rightPan = { left: 162, top: 0, width: 136, height: 111 } as const;

function balanceLabel({ left, right }: MeasureBalance): string {
  return `Balanza equilibrada: ${left} a un lado; ${right} al otro.`;
}
