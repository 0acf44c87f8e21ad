export interface HeaderButton {
  imageName?: string;
  labelName?: string;
  accessibilityLabel?: string;
  onPress?(): void;
  /** With this, the button is drawn even without `imageName`. */
  animationJson?: object;
  selected?: boolean;
  /** Number of new items behind the button. It has to be part of the label too. */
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
 * Converts the buttons of one side. If the list starts with a text, that text is the only button. Otherwise all entries are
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
