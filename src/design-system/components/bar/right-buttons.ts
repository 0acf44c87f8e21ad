import type { IconButtonPropsType } from '../press/IconButton';

export interface NavbarButton extends IconButtonPropsType {
  /** What the button is called when there is no room for it and it stands in the menu. */
  overflowMenuLabel?: string;
  overflowMenuChevron?: boolean;
}

type Given = NavbarButton | false | null | undefined;

/** As many things as fit at the right end of the bar. */
const MAX_BUTTONS_QUANTITY = 3;

/**
 * Shares the buttons out to the bar and its menu. `fixed` counts what stands beside them and always stays; the button
 * that opens the menu takes a place too.
 */
export function splitRightIconButtons(given: Given | Given[], fixed: number) {
  const buttons = [given].flat().filter((button): button is NavbarButton => Boolean(button));
  const hasOverflowed = buttons.length + fixed > MAX_BUTTONS_QUANTITY;
  const kept = hasOverflowed ? Math.max(0, MAX_BUTTONS_QUANTITY - 1 - fixed) : buttons.length;
  return { rightIconButtonsArray: buttons.slice(0, kept), overflowedButtons: buttons.slice(kept) };
}
