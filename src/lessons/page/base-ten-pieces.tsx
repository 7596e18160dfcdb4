/**
 * Base-ten pieces: a cube is a unit, a rod a ten, a plate a hundred and a large cube a thousand. They are drawn inside
 * a picture, in its units. Each place has its colour on all pages: red, yellow, green and blue.
 */
import type { ReactNode } from 'react';
import Svg, { G, Path, Polygon, Rect } from 'react-native-svg';
import { drawTimes } from '@/exercise-ui/text/draw-each';

type Position = { x: number; y: number };

const GRID = '#FFFFFF';

/** The cuts that show the ten parts of a side. */
const cuts = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

export function UnitCube({ x, y }: Position) {
  return (
    <G stroke="#B42318" strokeWidth={0.9} transform={`translate(${x} ${y})`}>
      <Polygon fill="#FCA5A5" points="0,4 5,0 12,0 7,4" />
      <Polygon fill="#F87171" points="0,4 7,4 7,14 0,14" />
      <Polygon fill="#EF4444" points="7,4 12,0 12,10 7,14" />
    </G>
  );
}

export function TenRod({ x }: { x: number }) {
  return <Rod cutWidth={0.8} height={38} outline={1} x={x} y={5} />;
}

export function SmallTenRod(position: Position) {
  return <Rod cutWidth={0.55} height={18} outline={0.8} {...position} />;
}

type RodProps = Position & { height: number; outline: number; cutWidth: number };

function Rod({ x, y, height, outline, cutWidth }: RodProps) {
  return (
    <>
      <Rect fill="#FACC15" height={height} rx={1} stroke="#9A5B00" strokeWidth={outline} width={10} x={x} y={y} />
      <Path
        d={cuts.map((cut) => `M${x} ${y + (height / 10) * cut}h10`).join('')}
        stroke={GRID}
        strokeWidth={cutWidth}
      />
    </>
  );
}

export function HundredPlate({ x, y }: Position) {
  return (
    <G transform={`translate(${x} ${y})`}>
      <Rect fill="#22C55E" height={20} stroke="#137A4B" strokeWidth={1} width={22} />
      <Path d={plateGrid} stroke={GRID} strokeWidth={0.55} />
    </G>
  );
}

const plateGrid = cuts.map((cut) => `M${2.2 * cut} 0v20M0 ${2 * cut}h22`).join('');

export function ThousandCube({ x }: { x: number }) {
  return (
    <G transform={`translate(${x} 0)`}>
      <Polygon fill="#93C5FD" points="0,11 14,17 14,35 0,29" />
      <Polygon fill="#60A5FA" points="14,17 28,11 28,29 14,35" />
      <Polygon fill="#DBEEFF" points="0,11 14,4 28,11 14,17" />
      <Path d={cubeGrid} fill="none" stroke={GRID} strokeWidth={0.6} />
      <Path
        d="M0 11L14 4L28 11V29L14 35L0 29ZM0 11L14 17L28 11M14 17V35"
        fill="none"
        stroke="#195DB5"
        strokeLinejoin="round"
        strokeWidth={1.2}
      />
    </G>
  );
}

/** Columns and rows on the two sides in sight. */
const cubeGrid = cuts
  .map((cut) => cut / 10)
  .map(
    (part) => `M${14 * part} ${11 + 6 * part}v18M${14 + 14 * part} ${17 - 6 * part}v18M0 ${11 + 18 * part}l14 6l14 -6`,
  )
  .join('');

// Ten of one kind, in two rows

export function TenUnitsGroup() {
  return <TenPieces piece={(column, row) => <UnitCube x={5 + 18 * column} y={2 + 19 * row} />} />;
}

export function TenTensGroup() {
  return <TenPieces piece={(column, row) => <SmallTenRod x={5 + 18 * column} y={1 + 20 * row} />} />;
}

export function TenHundredsGroup() {
  return (
    <TenPieces
      piece={(column, row) => (
        <G transform={`translate(${4 + 19.5 * column} ${1 + 21 * row}) scale(0.72)`}>
          <HundredPlate x={0} y={0} />
        </G>
      )}
    />
  );
}

function TenPieces({ piece }: { piece: (column: number, row: number) => ReactNode }) {
  return (
    <Svg height={60} viewBox="0 0 100 40" width="100%">
      {drawTimes(10, (index) => piece(index % 5, Math.floor(index / 5)))}
    </Svg>
  );
}
