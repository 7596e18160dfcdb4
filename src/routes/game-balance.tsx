export { BalanceGameScreen as default } from '@/screens/games/balance-game-screen';
