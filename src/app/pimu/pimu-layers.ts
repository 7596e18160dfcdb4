/** The mascot as a puppet: its pictures and the points about which its parts turn, all on one canvas. */
import armLeft from '@assets/pimu/arm-left.webp';
import armRight from '@assets/pimu/arm-right.webp';
import body from '@assets/pimu/body.webp';
import brows from '@assets/pimu/brows.webp';
import eyesClosed from '@assets/pimu/eyes-closed.webp';
import eyesOpen from '@assets/pimu/eyes-open.webp';
import handLeft from '@assets/pimu/hand-left.webp';
import handRight from '@assets/pimu/hand-right.webp';
import mouthClosed from '@assets/pimu/mouth-closed.webp';
import mouthOpen from '@assets/pimu/mouth-open.webp';
import thinkArmHip from '@assets/pimu/think-arm-hip.webp';
import thinkArmPoint from '@assets/pimu/think-arm-point.webp';
import thinkBody from '@assets/pimu/think-body.webp';
import thinkBrows from '@assets/pimu/think-brows.webp';
import thinkEyesClosed from '@assets/pimu/think-eyes-closed.webp';
import thinkEyesOpen from '@assets/pimu/think-eyes-open.webp';
import thinkMouthClosed from '@assets/pimu/think-mouth-closed.webp';
import thinkMouthOpen from '@assets/pimu/think-mouth-open.webp';
import thinkShoulders from '@assets/pimu/think-shoulders.webp';

/**
 * The unit of every position, pivot and lift of the puppet. `AnimatedPimu` divides the wanted
 * width by this width and multiplies the rest by the result: a size of 176 gives a scale of about
 * 0.169 and a height of about 168 points.
 */
export const PIMU_CANVAS = { width: 1040, height: 992 } as const;

/**
 * `x` and `y` are the top left corner of the picture on the canvas, not its middle. `source` is
 * the number by which React Native knows a bundled picture.
 */
export type PimuLayer = Readonly<{ source: number; x: number; y: number; width: number; height: number }>;

/**
 * The order here does not decide what covers what; the order in which the two puppets draw their
 * layers does. The `think` entries belong to the thinking puppet, the others to the standing one.
 * Neighbouring parts overlap so that a joint stays covered while it turns: the left hand ends at
 * 176.6, the left arm begins at 143.3, and the hand turns about x 172, between the two. A picture
 * that is moved therefore needs its pivot in `pimuPivots` moved with it. `satisfies` checks each
 * entry but keeps the names, from which `LayerId` is made.
 */
export const pimuLayers = {
  armLeft: { source: armLeft, x: 143.3, y: 438.3, width: 186.7, height: 75 },
  armRight: { source: armRight, x: 710, y: 438.3, width: 186.7, height: 75 },
  handLeft: { source: handLeft, x: 8.3, y: 361.7, width: 168.3, height: 185 },
  handRight: { source: handRight, x: 863.3, y: 361.7, width: 168.3, height: 185 },
  body: { source: body, x: 245, y: 35, width: 550, height: 901.7 },
  mouthClosed: { source: mouthClosed, x: 455, y: 511.7, width: 128.3, height: 36.7 },
  mouthOpen: { source: mouthOpen, x: 453.3, y: 506.7, width: 133.3, height: 86.7 },
  brows: { source: brows, x: 365, y: 291.7, width: 308.3, height: 51.7 },
  eyesOpen: { source: eyesOpen, x: 345, y: 358.3, width: 348.3, height: 143.3 },
  eyesClosed: { source: eyesClosed, x: 353.3, y: 428.3, width: 331.7, height: 35 },
  thinkShoulders: { source: thinkShoulders, x: 231.7, y: 505, width: 615, height: 111.7 },
  thinkBody: { source: thinkBody, x: 245, y: 105, width: 551.7, height: 831.7 },
  thinkMouthOpen: { source: thinkMouthOpen, x: 501.7, y: 550, width: 138.3, height: 103.3 },
  thinkMouthClosed: { source: thinkMouthClosed, x: 513.3, y: 575, width: 126.7, height: 58.3 },
  thinkBrows: { source: thinkBrows, x: 365, y: 330, width: 293.3, height: 125 },
  thinkEyesOpen: { source: thinkEyesOpen, x: 368.3, y: 385, width: 333.3, height: 200 },
  thinkEyesClosed: { source: thinkEyesClosed, x: 378.3, y: 446.7, width: 315, height: 96.7 },
  thinkArmHip: { source: thinkArmHip, x: 176.7, y: 568.3, width: 166.7, height: 200 },
  thinkArmPoint: { source: thinkArmPoint, x: 770, y: 325, width: 175, height: 268.3 },
} satisfies Record<string, PimuLayer>;

/** By the value that turns the part. */
export const pimuPivots = {
  armLeft: { x: 270, y: 468 },
  armRight: { x: 770, y: 468 },
  handLeft: { x: 172, y: 468 },
  handRight: { x: 868, y: 468 },
  tap: { x: 822, y: 557 },
} as const;
