import { presetColour } from '@/design-system/components/icon/icon-colours';
import { useTokens } from '@/design-system/theme';

/** Returns a function that finds the colour of a group. */
export function useGroupColour() {
  const tokens = useTokens();
  return ({ color, iconName }: { color?: string; iconName: string }): string =>
    color ?? presetColour(iconName, tokens) ?? tokens.ColorIconHighlight;
}
