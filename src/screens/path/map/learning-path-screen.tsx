/** The tab "Mi camino": the learner's path as a map, on which they see at once where to go. */
import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import MapIcon from 'lucide-react-native/icons/map';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { useStateInFront } from '@/app/state/use-state-in-front';
import { Icon } from '@/app/ui/icon';
import { SafeArea } from '@/app/ui/safe-area';
import { Card, Copy, DemoNote, GradeHeader, Heading, Screen } from '@/app/ui/ui-kit';
import { withoutGroups } from '@/exercises/core/numbers/number-format';
import { pimuTipSeen } from '@/learning/learner/pimu-tips';
import { learningPathForGrade } from '@/learning/path/learning-path';
import { learningPathNodePracticeStatus } from '@/learning/path/learning-path-progress';
import { openNodePractice } from '@/learning/practice/open-practice';
import { usePageSize } from '@/platform/page-size';
import { useReducedMotion } from '@/platform/reduced-motion';
import { type LearningMap, learningMap } from './learning-map';
import { LearningMapCanvas } from './learning-map-canvas';
import { LearningPathEndingCard } from './learning-path-ending-card';
import { MapAtmosphere } from './map-atmosphere';
import { MapHeader } from './map-header';
import { isInSight, type MapPoint, mapWidthFor, offscreenSide, scrollOffsetTo } from './map-layout';
import { MapNotices } from './map-notices';
import { useArrivalTip } from './use-arrival-tip';
import { useCelebrationFollowUp } from './use-celebration-follow-up';
import { type MapScroller, useMapReturn } from './use-map-return';

export function MyPathScreen() {
  const activeGrade = useLiveData(({ state }) => state.activeGrade);
  if (learningPathForGrade(activeGrade)) return <LearningPathScreen />;
  return (
    <Screen spacing={20} tabs>
      <GradeHeader />
      <Card>
        <Icon color="brand" icon={MapIcon} size={36} />
        <Heading>Tu camino llegará pronto</Heading>
        <Copy>Pronto podrás seguir aquí tu camino de aprendizaje.</Copy>
        <DemoNote>Seguimos preparando nuevas aventuras.</DemoNote>
      </Card>
    </Screen>
  );
}

export function LearningPathScreen() {
  const state = useStateInFront();
  // The map is remembered for as long as these are the same: a game does not change it, nor does the screen's focus.
  const { activeGrade, learningPath, sessions } = state;
  const tipSeen = pimuTipSeen(state, 'mapArrival');
  const { width: windowWidth } = usePageSize();
  const path = learningPathForGrade(activeGrade);
  return path ? (
    <PathMap
      key={path.grade}
      map={learningMap(path, { learningPath, sessions }, mapWidthFor(windowWidth))}
      pathTitle={path.title}
      tipSeen={tipSeen}
      windowWidth={windowWidth}
    />
  ) : null;
}

type PathMapProps = {
  /** Handed down, as all that it shows of the learner: a map that asked for live data would be drawn again with every answer. */
  map: LearningMap;
  pathTitle: string;
  tipSeen: boolean;
  windowWidth: number;
};

function PathMap({ map, pathTitle, tipSeen, windowWidth }: PathMapProps) {
  const { setState } = useLiveOperations();
  const router = useRouter();
  const navigation = useNavigation();
  const reducedMotion = useReducedMotion();
  const mapWidth = mapWidthFor(windowWidth);
  const { layout, ending, next, exams } = map;

  const list = useRef<ScrollView>(null);
  const mapFrame = useRef<View>(null);
  const [opensAt] = useState(() => openingStop(map));
  const [laidOut, setLaidOut] = useState(false);
  const inFront = useIsFocused() && laidOut;
  const { side, measure, offsetTo } = useScrolledList(next?.y);
  const open = useEffectEvent(() => {
    if (!opensAt) return list.current?.scrollToEnd({ animated: false });
    const viewport = list.current?.getNativeScrollRef()?.clientHeight || Number.POSITIVE_INFINITY;
    const mapTop = (mapFrame.current?.offsetTop ?? 0) + MAP_PADDING;
    // Whoever goes on near the top also sees what stands over the map.
    const y = isInSight(opensAt, { y: 0, viewport, mapTop }) ? 0 : scrollOffsetTo(opensAt, { viewport, mapTop });
    list.current?.scrollTo({ y, animated: false });
    measure({ y });
  });
  // The first thing in sight is where the learner goes on.
  useLayoutEffect(() => open(), []);
  const scrollTo = (animated: boolean) => (stop: MapPoint, alsoShown?: MapPoint) => {
    // What has just been won makes the header higher, and no event has told that yet.
    const viewport = list.current?.getNativeScrollRef()?.clientHeight;
    const mapTop = mapFrame.current?.offsetTop;
    if (viewport && mapTop) measure({ viewport, mapTop: mapTop + MAP_PADDING });
    const y = offsetTo(stop, alsoShown);
    if (y === undefined) return;
    list.current?.scrollTo({ y, animated });
    if (!animated) measure({ y });
  };
  const scroller: MapScroller = {
    toStop: scrollTo(!reducedMotion),
    jumpToStop: scrollTo(false),
    toEnd: () => list.current?.scrollToEnd({ animated: !reducedMotion }),
  };
  const { inviteDue, closeInvite, followCelebration } = useCelebrationFollowUp();
  const mapReturn = useMapReturn(map, inFront, scroller, followCelebration);
  const tip = useArrivalTip(
    !tipSeen && !map.started && !reducedMotion && !mapReturn.played,
    inFront && next !== undefined,
  );

  const openNode = (nodeId: string, explanationId?: string) => {
    mapReturn.rememberOpened(nodeId);
    setState((latest) => openNodePractice(latest, nodeId, Date.now()));
    const explain = explanationId === undefined ? {} : { explain: explanationId };
    router.push({ pathname: '/learning-path-activity', params: { nodeId, ...explain } });
  };
  const openStop = (stopId: string) => {
    // The second of two quick taps comes when the first has opened its stop.
    if (!navigation.isFocused()) return;
    if (exams.some(({ id }) => id === stopId)) {
      mapReturn.rememberOpened(stopId);
      router.push({ pathname: '/learning-path-exam', params: { examId: stopId } });
    } else if (layout.points.some(({ id }) => id === stopId)) {
      openNode(stopId);
    }
  };

  return (
    <View className="flex-1 bg-paper" role="main">
      <SafeArea aboveTabs>
        <ScrollView
          contentContainerStyle={contentStyle}
          onLayout={({ nativeEvent }) => {
            if (nativeEvent.layout.height > 0) measure({ viewport: nativeEvent.layout.height });
            setLaidOut(true);
          }}
          onScroll={({ nativeEvent }) => {
            if (nativeEvent.layoutMeasurement.height > 0) measure({ y: nativeEvent.contentOffset.y });
          }}
          ref={list}
          scrollEventThrottle={64}
          showsVerticalScrollIndicator={false}
        >
          <MapAtmosphere width={windowWidth} />
          <View style={{ width: mapWidth }}>
            <MapHeader map={map} pathTitle={pathTitle} />
          </View>
          <View
            onLayout={({ nativeEvent }) => {
              if (nativeEvent.layout.height > 0) measure({ mapTop: nativeEvent.layout.y + MAP_PADDING });
            }}
            ref={mapFrame}
            style={{ paddingTop: MAP_PADDING }}
          >
            <LearningMapCanvas
              map={map}
              mapReturn={mapReturn}
              mapWidth={mapWidth}
              onOpenStop={openStop}
              opensAt={opensAt?.y ?? layout.height}
              tip={tip}
            />
          </View>
          <View className="pt-2" style={{ width: mapWidth }}>
            <LearningPathEndingCard ending={ending} onOpen={openStop} />
          </View>
        </ScrollView>
        {next && side && !mapReturn.played && (
          <JumpButton
            onPress={() => scroller.toStop(next)}
            review={learningPathNodePracticeStatus(map.progress, next.id) === 'failed'}
            side={side}
            title={(next.node ?? next.exam).title}
          />
        )}
        <MapNotices
          busy={mapReturn.played !== undefined}
          inFront={inFront}
          inviteDue={inviteDue}
          nodes={map.nodes}
          onInviteClosed={closeInvite}
          onOpenNode={openNode}
          progress={map.progress}
        />
      </SafeArea>
    </View>
  );
}

/** Where the map opens: at what is played first, or at the next stop. None: at the end of a finished path. */
function openingStop({ layout, progress, next }: LearningMap): MapPoint | undefined {
  const finished = layout.points.find(({ id }) => id === progress.pendingCompletion?.nodeId);
  return finished ?? next;
}

const MAP_PADDING = 12;
const contentStyle = { alignItems: 'center', paddingBottom: 96 } as const;

/**
 * Tells on which side the stop has scrolled out of sight. Scrolling draws nothing until that changes. A browser gives a
 * covered screen no height, and says that it is not scrolled: do not measure that, since the map scrolls as soon as it
 * is back in front.
 */
function useScrolledList(stopY: number | undefined) {
  const metrics = useRef({ y: 0, viewport: 0, mapTop: 0 });
  const [side, setSide] = useState<'above' | 'below'>();
  const measure = (changed: Partial<typeof metrics.current>) => {
    metrics.current = { ...metrics.current, ...changed };
    setSide(offscreenSide(stopY, metrics.current));
  };
  const measureAgain = useEffectEvent(() => measure({}));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another stop can lie on another side
  useEffect(() => measureAgain(), [stopY]);
  /** None for what is in sight: the learner may be tapping it already. */
  const offsetTo = (stop: MapPoint, next?: MapPoint) =>
    isInSight(stop, metrics.current, next) ? undefined : scrollOffsetTo(stop, metrics.current, next);
  return { side, measure, offsetTo };
}

/** A stop that the map is scrolling to by itself needs no button. */
const JUMP_AFTER_MS = 600;

type JumpButtonProps = { side: 'above' | 'below'; review: boolean; title: string; onPress: () => void };

function JumpButton({ side, review, title, onPress }: JumpButtonProps) {
  const [needed, setNeeded] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setNeeded(true), JUMP_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!needed) return null;
  return (
    <Pressable
      accessibilityLabel={`Ir al paso recomendado: ${withoutGroups(title)}`}
      className="absolute bottom-[14px] min-h-[50px] flex-row items-center gap-2 self-center rounded-full border-b-4 border-brand-pressed bg-brand px-5 active:bg-brand-pressed"
      onPress={onPress}
      role="button"
      style={{ boxShadow: '0 6px 16px rgba(23, 50, 77, 0.25)' }}
    >
      <Icon color="white" icon={side === 'above' ? ArrowUp : ArrowDown} size={20} strokeWidth={3} />
      <Text className="text-base font-extrabold text-white">{review ? 'Repasa aquí' : 'Sigue aquí'}</Text>
    </Pressable>
  );
}
