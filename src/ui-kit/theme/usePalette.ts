import { useTokens } from '@/design-system/theme';
import { KovColors } from './KovColors';

/** The active theme's classic palette. The component is redrawn when the theme changes. */
export function usePalette() {
  useTokens();
  return KovColors.CurrentTheme;
}

/** Whether to draw the newer look. A component's own `is35Style` has priority over the theme. */
export function useNewerLook(is35Style?: boolean): boolean {
  const { mobile35Theme } = usePalette();
  return is35Style ?? mobile35Theme;
}
