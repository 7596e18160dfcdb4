/** Figures that lesson pages share: a line of whole numbers, a pattern with its answer, the units of length. */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { DecimalNumberLine } from '@/exercise-ui/drawings/decimal-number-line';
import { ShapeSequence } from '@/exercise-ui/drawings/pattern-shape';
import { type PatternShapeText, patternShapeName, shapeSequenceLabel } from '@/exercise-ui/drawings/pattern-shapes';
import { wholeNumberLine } from '@/exercises/core/making/generator-helpers';
import { CardLabel, ExampleCard, Note } from './lesson-frame';

type NumberLineProps = { start: number; end: number; marker: number; markerLabel?: string };

/** From one whole number to another in ten equal steps. */
export function NumberLine({ start, end, marker, markerLabel }: NumberLineProps) {
  return <DecimalNumberLine presentation={wholeNumberLine(start, end, marker, markerLabel)} />;
}

type ShapeExampleProps = {
  label: string;
  /** Ends with the box, which shows the answer. */
  sequence: string;
  answer: PatternShapeText;
  note: string;
};

export function ShapeExample({ label, sequence, answer, note }: ShapeExampleProps) {
  return (
    <ExampleCard
      spoken={`${label}. ${shapeSequenceLabel(sequence)} La figura que falta: ${patternShapeName(answer)}. ${note}`}
    >
      <CardLabel text={label} />
      <ShapeSequence sequence={sequence} value={answer} />
      <Note text={note} />
    </ExampleCard>
  );
}

/** Each unit with how many of the next one it makes. */
const lengthUnits = [
  { unit: 'km', factor: '·1\u00a0000' },
  { unit: 'm', factor: '·10' },
  { unit: 'dm', factor: '·10' },
  { unit: 'cm', factor: '·10' },
  { unit: 'mm', factor: undefined },
] as const;

/** It takes the whole width of a small phone, so its letters never grow. */
export function UnitLadder() {
  return (
    <ExampleCard spoken="De kilómetros a metros, multiplica por 1 000. De metros a decímetros, de decímetros a centímetros y de centímetros a milímetros, multiplica por 10. Al revés, divide.">
      <View className="flex-row items-end">
        {lengthUnits.map(({ unit, factor }) => (
          <Fragment key={unit}>
            <Text allowFontScaling={false} className="text-2xl font-extrabold text-ink">
              {unit}
            </Text>
            {factor ? (
              <View className="flex-1 items-center">
                <Text allowFontScaling={false} className="text-sm font-bold text-brand">
                  {factor}
                </Text>
                <Icon color="brand" icon={ArrowRight} size={20} strokeWidth={2.5} />
              </View>
            ) : null}
          </Fragment>
        ))}
      </View>
      <Note text={'Al revés se divide:\nde mm a cm, entre 10.'} />
    </ExampleCard>
  );
}
