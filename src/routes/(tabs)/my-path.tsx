export { MyPathScreen as default } from '@/screens/path/map/learning-path-screen';
