export { ComingSoonScreen as default } from '@/app/coming-soon-screen';
