import { ComingSoonScreen } from '@/app/coming-soon-screen';
import { developmentOnly } from '@/app/development-only';

export default developmentOnly(ComingSoonScreen);
