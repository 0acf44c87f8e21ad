import { presetColour } from '@/design-system/components/icon/icon-colours';
import { useTokens } from '@/design-system/theme';

/** Returns a function that finds the colour of a category. */
export function useCategoryColour() {
  const tokens = useTokens();
  return ({ color, iconName }: { color?: string; iconName: string }): string =>
    color ?? presetColour(iconName, tokens) ?? tokens.ColorIconHighlight;
}
