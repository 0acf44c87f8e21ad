import type { IconButtonPropsType } from '../press/IconButton';

export interface NavbarButton extends IconButtonPropsType {
  /** The button's text if it ends up in the menu. */
  overflowMenuLabel?: string;
  overflowMenuChevron?: boolean;
}

type Given = NavbarButton | false | null | undefined;

/** Including the button that opens the menu. */
const MAX_BUTTONS_QUANTITY = 3;

/**
 * Decides which buttons fit into the bar and which go into the menu. `fixed` is the number of other elements that are always
 * shown. The menu's own button needs a place too.
 */
export function splitRightIconButtons(given: Given | Given[], fixed: number) {
  const buttons = [given].flat().filter((button): button is NavbarButton => Boolean(button));
  const hasOverflowed = buttons.length + fixed > MAX_BUTTONS_QUANTITY;
  const kept = hasOverflowed ? Math.max(0, MAX_BUTTONS_QUANTITY - 1 - fixed) : buttons.length;
  return { rightIconButtonsArray: buttons.slice(0, kept), overflowedButtons: buttons.slice(kept) };
}
