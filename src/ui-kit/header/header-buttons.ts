export interface HeaderButton {
  imageName?: string;
  labelName?: string;
  accessibilityLabel?: string;
  onPress?(): void;
  /** Draws a button also without `imageName`. */
  animationJson?: object;
  selected?: boolean;
  size?: string;
  key?: string;
}

export type HeaderButtons = HeaderButton | HeaderButton[] | false | null;

export interface ShownButton extends HeaderButton {
  look: 'icon' | 'text';
}

/**
 * The buttons that one side of the header draws. A list whose first entry is a text is that one text; other lists are
 * icons. Every entry takes its room, also one that draws nothing.
 */
export function arrangeButtons(given: HeaderButtons | undefined, side: 'left' | 'right') {
  if (!given) return { count: 0, buttons: [] };
  const hasIcon = ({ imageName, animationJson }: HeaderButton) => Boolean(imageName || (side === 'right' && animationJson));
  const asIcon = (button: HeaderButton): ShownButton => ({ ...button, look: 'icon' });
  const asText = (button: HeaderButton): ShownButton => ({ ...button, look: 'text' });

  if (!Array.isArray(given)) return { count: 1, buttons: [hasIcon(given) ? asIcon(given) : asText(given)] };
  const buttons = given[0]?.labelName ? [asText(given[0])] : given.filter(hasIcon).map(asIcon);
  return { count: given.length, buttons };
}
