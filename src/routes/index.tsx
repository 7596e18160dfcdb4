export { Index as default } from '@/app/entry-screens';
