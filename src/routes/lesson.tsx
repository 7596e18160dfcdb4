import { ComingSoonScreen } from '@/app/shell/coming-soon-screen';
import { developmentOnly } from '@/app/shell/development-only';

export default developmentOnly(ComingSoonScreen);
