export { MeScreen as default } from '@/screens/profile/profile-screen';
