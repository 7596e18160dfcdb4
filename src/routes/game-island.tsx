/*
 * Passes a screen named for `laterScreen` through `developmentOnly` as well.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { laterScreen } from '@/screens/later-screen';

export default developmentOnly(laterScreen('IslandAdventureScreen'));
