/** A line icon in a colour of the theme. It is decoration: the control around it carries the words. */
import type { LucideIcon } from 'lucide-react-native';
import { useThemeColor } from '@/platform/theme-color';
import type { ColorRole } from '@/platform/theme-color-roles';

type IconProps = { icon: LucideIcon; color?: ColorRole; size?: number; strokeWidth?: number; filled?: boolean };

export function Icon({ icon: Drawing, color = 'ink', size = 24, strokeWidth = 2, filled = false }: IconProps) {
  const value = useThemeColor(color);
  return <Drawing aria-hidden color={value} fill={filled ? value : 'none'} size={size} strokeWidth={strokeWidth} />;
}
