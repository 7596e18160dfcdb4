export { ComingSoonTab as default } from '@/app/coming-soon-screen';
