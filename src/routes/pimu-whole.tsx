export { PimuWholeScreen as default } from '@/screens/games/whole-game-screen';
