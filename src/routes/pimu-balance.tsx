/*
 * Names the balance challenge's screen for `laterScreen` to provide.
 */
import { laterScreen } from '@/screens/later-screen';

export default laterScreen('PimuBalanceChallengeScreen');
