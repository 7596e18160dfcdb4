export { GamesScreen as default } from '@/screens/games/games-screen';
