/** The sky behind the map: pale blues with soft hills at the top and the foot. It takes no touches. */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { Path, Svg } from 'react-native-svg';

/**
 * No positions are given with the colours, so they spread evenly and the middle one lies halfway
 * down the slant.
 */
const sky = ['#F5FAFF', '#E9F4FE', '#F1F9FC'] as const;
/**
 * Fractions of the gradient's own box: on a list much longer than it is wide, the slant comes
 * close to vertical.
 */
const skyAxis = { start: { x: 0.15, y: 0 }, end: { x: 0.85, y: 1 } } as const;

/**
 * The path is drawn in the same points as the Svg, so its lowest control, at 204, stays inside
 * this height.
 */
const TOP_HEIGHT = 210;
/**
 * The hills are measured up from the foot by subtraction; the highest control, 214 above it, lands
 * exactly on the top edge.
 */
const FOOT_HEIGHT = 214;

/** Fills the list that it stands in, however long that is. */
export function MapAtmosphere({ width: w }: { width: number }) {
  const foot = FOOT_HEIGHT;
  return (
    <View aria-hidden pointerEvents="none" style={everywhere}>
      <LinearGradient colors={sky} {...skyAxis} style={fill} />
      <Svg height={TOP_HEIGHT} style={atTop} width={w}>
        <Path
          d={`M0 158C${0.23 * w} 105 ${0.38 * w} 204 ${0.62 * w} 154C${0.79 * w} 119 ${0.9 * w} 116 ${w} 145V0H0Z`}
          fill="#CFE5F8"
          fillOpacity={0.32}
        />
      </Svg>
      <Svg height={foot} style={atFoot} width={w}>
        <Path
          d={`M0 ${foot - 146}C${0.22 * w} ${foot - 214} ${0.38 * w} ${foot - 102} ${0.62 * w} ${foot - 145}C${0.79 * w} ${foot - 174} ${0.9 * w} ${foot - 130} ${w} ${foot - 158}V${foot}H0Z`}
          fill="#C6E1F7"
          fillOpacity={0.48}
        />
        <Path
          d={`M0 ${foot - 105}C${0.2 * w} ${foot - 160} ${0.42 * w} ${foot - 72} ${0.64 * w} ${foot - 104}C${0.8 * w} ${foot - 129} ${0.9 * w} ${foot - 91} ${w} ${foot - 119}V${foot}H0Z`}
          fill="#C9EBD6"
          fillOpacity={0.36}
        />
      </Svg>
    </View>
  );
}

const everywhere = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
const fill = { flex: 1 } as const;
/**
 * Being absolute, the hills lie over the gradient and take no height from it.
 */
const atTop = { position: 'absolute', top: 0, left: 0 } as const;
const atFoot = { position: 'absolute', bottom: 0, left: 0 } as const;
