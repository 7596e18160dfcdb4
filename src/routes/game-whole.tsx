export { WholeGameScreen as default } from '@/screens/games/whole-game-screen';
