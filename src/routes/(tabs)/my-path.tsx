export { MyPathScreen as default } from '@/screens/path/learning-path-screen';
