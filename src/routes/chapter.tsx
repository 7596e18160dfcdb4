/*
 * Serves the chapter screen at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { ChapterScreen } from '@/screens/dev/learn/chapter-screen';

export default developmentOnly(ChapterScreen);
