/** A line icon in a colour of the theme. It is decoration: the control around it carries the words. */
import type { LucideIcon } from 'lucide-react-native';
import { useThemeColor } from '@/platform/theme-color';
import type { ColorRole } from '@/platform/theme-color-roles';

type IconProps = { icon: LucideIcon; color?: ColorRole; size?: number; strokeWidth?: number };

export function Icon({ icon: Drawing, color = 'ink', size = 24, strokeWidth = 2 }: IconProps) {
  return <Drawing aria-hidden color={useThemeColor(color)} size={size} strokeWidth={strokeWidth} />;
}
