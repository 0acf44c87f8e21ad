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

type Nothing = false | null | undefined;

export type HeaderButtons = HeaderButton | (HeaderButton | Nothing)[] | Nothing;

export interface ShownButton extends HeaderButton {
  look: 'icon' | 'text';
}

/**
 * The buttons that one side of the header draws. A list whose first entry is a text is that one text; other lists are
 * icons. Every entry takes its room, also one that draws nothing.
 */
export function arrangeButtons(given: HeaderButtons, side: 'left' | 'right') {
  if (!given) return { count: 0, buttons: [] };
  const asText = (button: HeaderButton): ShownButton => ({ ...button, look: 'text' });
  const asIcon = (button: HeaderButton | Nothing): ShownButton[] =>
    button && (button.imageName || (side === 'right' && button.animationJson)) ? [{ ...button, look: 'icon' }] : [];

  if (!Array.isArray(given)) return { count: 1, buttons: [asIcon(given)[0] ?? asText(given)] };
  const first = given[0] || undefined;
  return { count: given.length, buttons: first?.labelName ? [asText(first)] : given.flatMap(asIcon) };
}
