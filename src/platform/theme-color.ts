/** The value of a theme colour, for drawings and properties that take a colour instead of a class name. */
import { useCSSVariable } from 'uniwind';
import type { ColorRole } from './theme-color-roles';

export function useThemeColor(role: ColorRole): string {
  return String(useCSSVariable(`--color-${role}`));
}
