export { ComingSoonTab as default } from '@/app/shell/coming-soon-screen';
