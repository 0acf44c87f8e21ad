import { presetColour } from '@/design-system/components/icon/icon-colours';
import { useTokens } from '@/design-system/theme';

/** Gives the function that tells in which colour a group is drawn. */
export function useGroupColour() {
  const tokens = useTokens();
  return ({ color, iconName }: { color?: string; iconName: string }): string =>
    color ?? presetColour(iconName, tokens) ?? tokens.ColorIconHighlight;
}
