/*
 * Serves the demo screen at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { DemoScreen } from '@/screens/dev/demo-screen';

export default developmentOnly(DemoScreen);
