export { PimuBalanceChallengeScreen as default } from '@/screens/games/balance-game-screen';
