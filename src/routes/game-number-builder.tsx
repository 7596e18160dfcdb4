export { ComingSoonScreen as default } from '@/app/shell/coming-soon-screen';
