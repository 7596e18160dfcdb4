export { FamilyScreen as default } from '@/screens/profile/family-screen';
