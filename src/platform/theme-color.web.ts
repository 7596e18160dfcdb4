/** The browser resolves the theme's variables by itself. */
import type { ColorRole } from './theme-color-roles';

export function useThemeColor(role: ColorRole): string {
  return `var(--color-${role})`;
}
