import { useTokens } from '@/design-system/theme';
import { KovColors } from './KovColors';

/** The classic palette of the active theme; the component is drawn again when the theme changes. */
export function usePalette() {
  useTokens();
  return KovColors.CurrentTheme;
}

/** Whether to draw the newer look: a component's own switch, else the theme's. */
export function useNewerLook(is35Style?: boolean): boolean {
  const { mobile35Theme } = usePalette();
  return is35Style ?? mobile35Theme;
}
