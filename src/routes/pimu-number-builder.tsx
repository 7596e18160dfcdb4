export { PimuNumberBuilderScreen as default } from '@/screens/games/number-builder-game-screen';
