/*
 * Serves the epigraph's detail at its address, wrapped by `developmentOnly`.
 */
import { developmentOnly } from '@/app/shell/development-only';
import { EpigraphDetailScreen } from '@/screens/dev/learn/epigraph-detail-screen';

export default developmentOnly(EpigraphDetailScreen);
