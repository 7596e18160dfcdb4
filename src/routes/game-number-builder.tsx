export { NumberBuilderGameScreen as default } from '@/screens/games/number-builder-game-screen';
