/** Keeps screens for the people who make the app out of children's hands. */
import { Redirect } from 'expo-router';
import type { ComponentType } from 'react';

/** `npm run dev` opens them, and so do the journeys, which set this before the app loads. A child's phone has neither. */
const opened = __DEV__ || 'vamopimuTests' in globalThis;

/** A route for the screen when it is enabled; otherwise one that leads to the start and never creates the screen. */
export function developmentOnly<Props extends object>(Screen: ComponentType<Props>, enabled = opened) {
  return function DevelopmentOnlyRoute(props: Props) {
    return enabled ? <Screen {...props} /> : <Redirect href="/" />;
  };
}
