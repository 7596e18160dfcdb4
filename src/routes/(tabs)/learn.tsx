/*
 * Puts the learn screen on its tab, wrapped once by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { LearnScreen } from '@/screens/dev/learn/learn-screen';

export default developmentOnly(LearnScreen);
