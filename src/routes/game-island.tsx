import { developmentOnly } from '@/app/shell/development-only';
import { IslandAdventureScreen } from '@/screens/dev/island/island-adventure-screen';

export default developmentOnly(IslandAdventureScreen);
