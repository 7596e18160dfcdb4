/** The map itself: the route at the back, the headings and the mascot over it, and the stops in front. */
import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { practiceQuestionCountForNode } from '@/learning/path/learning-path';
import { learningPathNodePracticeStatus } from '@/learning/path/learning-path-progress';
import { examQuestionCount } from '@/learning/practice/learning-path-exams';
import { usePageSize } from '@/platform/page-size';
import { useReducedMotion } from '@/platform/reduced-motion';
import type { LearningMap } from './learning-map';
import { COMPANION_SIZE, MapCompanion } from './map-companion';
import { BlockHeading } from './map-heading';
import { headingRule, type MapPoint, partSeenFirst, routeEdge, stopColumnWidth } from './map-layout';
import { RouteStretch } from './map-route';
import { ExamStop, NodeStop, type StopSetting } from './map-stops';
import type { ArrivalTip } from './use-arrival-tip';
import type { MapReturn } from './use-map-return';

type LearningMapCanvasProps = {
  map: LearningMap;
  mapReturn: MapReturn;
  mapWidth: number;
  /** The height at which the map opens. */
  opensAt: number;
  tip: ArrivalTip;
  onOpenStop: (stopId: string) => void;
};

/**
 * Draws in layers by the order of its children, since later siblings lie over earlier ones: moving
 * the stops before the route would put the lines on top of them. All coordinates come from
 * map.layout, which must have been computed for the same mapWidth.
 */
export function LearningMapCanvas({ map, mapReturn, mapWidth, opensAt, tip, onOpenStop }: LearningMapCanvasProps) {
  const { layout, next } = map;
  const { played } = mapReturn;
  // False in the first render and true in a deferred one that React starts right after it. It
  // stays true from then on, so later changes of the map draw all of it at once.
  const complete = useDeferredValue(true, false);
  const isDrawn = useDrawnPart(complete, opensAt, layout.height);
  const reducedMotion = useReducedMotion();
  const celebrated = played?.completion.kind === 'celebration' ? played : undefined;
  // The mascot stands beside the stop being celebrated through the earlier phases and moves to the
  // next stop when the phase becomes 'next'. Without a celebration it is at the next stop from the
  // start. On a finished path there is no next stop, so it disappears once the celebration leaves
  // the node.
  const anchor =
    celebrated && celebrated.phase !== 'next'
      ? layout.points.find(({ id }) => id === celebrated.completion.nodeId)
      : next;
  return (
    <View style={{ width: mapWidth, height: layout.height }}>
      <MapRoute isDrawn={isDrawn} map={map} mapReturn={mapReturn} mapWidth={mapWidth} />
      <MapHeadings isDrawn={isDrawn} map={map} mapWidth={mapWidth} />
      {/* The puppet has many joints: the stop beside it can be tapped before they are ready. */}
      {anchor && complete && (
        <MapCompanion
          arriving={tip.eligible || tip.phase !== 'none'}
          celebrating={tip.phase === 'landed' || celebrated?.phase === 'node'}
          left={anchor.x < mapWidth / 2 ? anchor.x + 54 : anchor.x - 54 - COMPANION_SIZE}
          reducedMotion={reducedMotion}
          top={anchor.y - 70}
        />
      )}
      {layout.points.map(
        (point) =>
          isDrawn(point.y) && (
            <MapStop
              bubbleHeld={tip.eligible || tip.phase === 'falling'}
              bubblePops={tip.phase === 'landed'}
              key={point.id}
              map={map}
              mapReturn={mapReturn}
              mapWidth={mapWidth}
              onOpen={onOpenStop}
              point={point}
            />
          ),
      )}
    </View>
  );
}

/** Tells what the map draws yet: first what the learner sees, and the rest right after, while it can already be tapped. */
function useDrawnPart(complete: boolean, opensAt: number, mapHeight: number): (y: number) => boolean {
  // Before the map is complete, only heights strictly between top and bottom are drawn. The window
  // is placed around opensAt, so this must be the height to which the screen scrolls first, or the
  // learner would open on an empty stretch.
  const { height } = usePageSize();
  const { top, bottom } = partSeenFirst(opensAt, height, mapHeight);
  return (y) => complete || (y > top && y < bottom);
}

type LayerProps = { map: LearningMap; mapWidth: number };
type DrawnLayerProps = LayerProps & { isDrawn: (y: number) => boolean };

function MapRoute({ isDrawn, map, mapReturn, mapWidth }: DrawnLayerProps & { mapReturn: MapReturn }) {
  const { layout, edges, next } = map;
  const { played, advances, routeReveal } = mapReturn;
  const reducedMotion = useReducedMotion();
  // The stop whose stretch must not look walked yet. It is held back even before playing begins,
  // since a missing phase is not 'next' either; otherwise the finished line would flash up before
  // its reveal.
  const advancingTo = advances && played?.phase !== 'next' ? next?.id : undefined;
  // Each stretch ends at its point and starts at the one before. Because of the slice, index
  // belongs to the start: index 0 joins points[0] to points[1].
  return layout.points.slice(1).map((point, index) => {
    const from = layout.points[index]!;
    // Left out only if both ends are undrawn, so a stretch that crosses the border of the drawn
    // part is not missing from a visible stop.
    if (!isDrawn(from.y) && !isDrawn(point.y)) return null;
    // Edges are keyed by the position of their starting stop, so layout.points has to keep the
    // same order as map.stops. No entry means that the stretch has not been walked.
    const walked = edges.get(index);
    const held = point.id === advancingTo;
    // A held stretch is drawn open, and in the 'path' phase the walked look grows over it by
    // routeReveal. With reduced motion there is no reveal: it stays open and changes in one step
    // when the phase becomes 'next'.
    return (
      <RouteStretch
        curve={routeEdge(from, point, layout.headings, mapWidth)}
        key={point.id}
        look={held || !walked ? 'open' : walked}
        reveal={
          walked && held && played?.phase === 'path' && !reducedMotion ? { as: walked, share: routeReveal } : undefined
        }
      />
    );
  });
}

function MapHeadings({ isDrawn, map, mapWidth }: DrawnLayerProps) {
  const { layout, passedIds } = map;
  // The number comes from the place in the full list, so headings that are not drawn yet do not
  // shift the numbers of the others.
  return layout.headings.map(
    (heading, index) =>
      isDrawn(heading.y) && (
        <BlockHeading
          key={heading.block.id}
          mapWidth={mapWidth}
          number={index + 1}
          passed={heading.block.nodes.filter(({ id }) => passedIds.has(id)).length}
          rule={headingRule(heading, layout.points, mapWidth)}
          title={heading.block.title}
          total={heading.block.nodes.length}
          y={heading.y}
        />
      ),
  );
}

type MapStopProps = LayerProps & {
  point: MapPoint;
  mapReturn: MapReturn;
  bubbleHeld: boolean;
  bubblePops: boolean;
  onOpen: (stopId: string) => void;
};

function MapStop({ point, map, mapReturn, mapWidth, bubbleHeld, bubblePops, onOpen }: MapStopProps) {
  const { id, x, y, node, exam } = point;
  const { progress, started } = map;
  const recommended = id === map.recommended?.id;
  const setting: StopSetting = {
    x,
    y,
    columnWidth: stopColumnWidth(mapWidth),
    recommended,
    ...effectsAt(id, recommended, mapReturn),
  };
  if (exam) {
    // Undefined for an exam never taken, and then neither crowns nor a result are passed on.
    const result = progress.examResults?.[id];
    return (
      <ExamStop
        {...setting}
        crowns={result && { count: result.crowns, maximum: examQuestionCount(exam) }}
        onPress={() => onOpen(id)}
        result={result && { passed: result.passedAt !== undefined, best: result.bestCorrect, total: result.lastTotal }}
        title={exam.title}
        unitTitle={exam.unitTitle}
      />
    );
  }
  const status = learningPathNodePracticeStatus(progress, id);
  const crowns = progress.nodeCrowns[id];
  // Separates a node that was tried without winning a crown, which shows 0 of its maximum, from an
  // untouched one, which shows no crowns at all.
  const attempted = status !== 'unstarted' || crowns !== undefined;
  // A failed status goes before the other two, so a learner who has started and failed the
  // recommended node reads '¡Repasa aquí!'. The text is used only at the recommended stop, and not
  // while that stop celebrates or the arrival tip holds the bubble back.
  const bubble = status === 'failed' ? '¡Repasa aquí!' : started ? '¡Sigue aquí!' : '¡Empieza aquí!';
  return (
    <NodeStop
      {...setting}
      bubble={recommended && !setting.celebrating && !bubbleHeld ? bubble : undefined}
      bubblePops={bubblePops}
      crowns={attempted ? { count: crowns ?? 0, maximum: practiceQuestionCountForNode(node) } : undefined}
      goal={node.goal}
      id={id}
      onPress={() => onOpen(id)}
      status={status}
      title={node.title}
    />
  );
}

/** What the completion that is being played does to a stop. */
function effectsAt(stopId: string, recommended: boolean, mapReturn: MapReturn) {
  // Played effects reach a stop by phase: the completed one scales during 'node', the recommended
  // one during 'next', and neither during 'path'. Completions of another kind scale nothing but
  // can still pop crowns.
  const { played, completedNodeScale, recommendedNodeScale } = mapReturn;
  const completion = played?.completion;
  const celebration = completion?.kind === 'celebration';
  const celebrating = celebration && completion.nodeId === stopId && played?.phase === 'node';
  const pulsesAsNext = celebration && recommended && played?.phase === 'next';
  // A missing crownsEarned counts as 0, so only a completion that won at least one crown makes
  // them pop, and only at its own stop.
  const wonCrowns = completion?.nodeId === stopId && (completion.crownsEarned ?? 0) > 0;
  return {
    celebrating,
    scale: celebrating ? completedNodeScale : pulsesAsNext ? recommendedNodeScale : undefined,
    crownPop: wonCrowns ? { key: completion.createdAt, delay: celebration ? 650 : 250 } : undefined,
  };
}
