export { FamilyInviteScreen as default } from '@/screens/profile/family-invite-screen';
