export { MeScreen as default } from '@/screens/path/profile-screen';
