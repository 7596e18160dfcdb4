/*
 * Names the screen of this tab for `laterScreen` to provide.
 */
import { laterScreen } from '@/screens/later-screen';

export default laterScreen('MeScreen');
