/** Gives every screen the live learner, the phone's settings and the operations that change them. */
import { createContext, type ReactNode, useContext } from 'react';
import type { LiveData, LiveOperations } from './live-state';

export type DemoContextValue = LiveData & LiveOperations;

const DemoContext = createContext<DemoContextValue | null>(null);

export function useDemo(): DemoContextValue {
  const value = useContext(DemoContext);
  if (!value) throw new Error('DemoProvider is missing');
  return value;
}

/** Mount once, around all screens. It shows the start-up screen until the learner is loaded. */
export declare function DemoProvider(props: { children: ReactNode }): ReactNode;
