export interface HeaderButton {
  imageName?: string;
  labelName?: string;
  accessibilityLabel?: string;
  onPress?(): void;
  /** Draws a button also without `imageName`. */
  animationJson?: object;
  selected?: boolean;
  /** How many things wait behind it. The label must say it too. */
  count?: number;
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
 * icons.
 */
export function arrangeButtons(given: HeaderButtons, side: 'left' | 'right'): ShownButton[] {
  if (!given) return [];
  const asText = (button: HeaderButton): ShownButton => ({ ...button, look: 'text' });
  const asIcon = (button: HeaderButton | Nothing): ShownButton[] =>
    button && (button.imageName || (side === 'right' && button.animationJson)) ? [{ ...button, look: 'icon' }] : [];

  if (!Array.isArray(given)) return [asIcon(given)[0] ?? asText(given)];
  const first = given[0] || undefined;
  return first?.labelName ? [asText(first)] : given.flatMap(asIcon);
}
