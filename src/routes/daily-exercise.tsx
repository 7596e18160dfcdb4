/*
 * Serves the challenge's questions; its address carries the `sessionId`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { DailyExerciseScreen } from '@/screens/dev/daily/daily-challenge-screen';

export default developmentOnly(DailyExerciseScreen);
