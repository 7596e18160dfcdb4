export { MemoryGameScreen as default } from '@/screens/games/memory-game-screen';
