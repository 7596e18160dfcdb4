/** What the page tells an answer input about the room that the feedback leaves it. */
import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';

export type AnswerRoom = {
  /** Hangs on the part of a checked answer that is to stay in sight above the feedback. */
  toSee: RefObject<View | null>;
  /** The question and its feedback are longer than the page: title and answers are smaller. */
  crowded: boolean;
};

export const AnswerRoomContext = createContext<AnswerRoom | undefined>(undefined);
