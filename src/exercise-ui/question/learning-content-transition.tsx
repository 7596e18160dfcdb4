/** New content slides in from the side on which it lies: the next question from the right, an earlier one from the left. */
import type { ReactNode } from 'react';
import Animated, { FadeInLeft, FadeInRight } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/reduced-motion';
import type { TransitionDirection } from './question-flow';

const DURATION = 240;

type LearningContentTransitionProps = {
  children: ReactNode;
  /** Content with another key is new. */
  transitionKey: string;
  direction?: TransitionDirection | undefined;
};

export function LearningContentTransition({
  children,
  transitionKey,
  direction = 'forward',
}: LearningContentTransitionProps) {
  const reducedMotion = useReducedMotion();
  const entering = (direction === 'backward' ? FadeInLeft : FadeInRight).duration(DURATION);
  return (
    <Animated.View key={transitionKey} style={fullWidth} {...(reducedMotion ? {} : { entering })}>
      {children}
    </Animated.View>
  );
}

const fullWidth = { width: '100%' } as const;
