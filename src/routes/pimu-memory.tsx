export { PimuMemoryChallengeScreen as default } from '@/screens/games/memory-game-screen';
