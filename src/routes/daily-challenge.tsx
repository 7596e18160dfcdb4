/*
 * Serves the challenge's opening screen, from which a session is started.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { DailyChallengeScreen } from '@/screens/dev/daily/daily-challenge-screen';

export default developmentOnly(DailyChallengeScreen);
