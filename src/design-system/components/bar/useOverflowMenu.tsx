/*
 * Opens a sheet with the buttons that found no place in the bar, and closes it when the screen
 * loses focus or the bar unmounts. A ref tracks whether this bar's sheet is open, from opening
 * until the sheet reports its dismissal.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { throwError } from '../../log';
import { Divider } from '../line/Divider';
import { NavigationLine } from '../line/NavigationLine';
import { closeBottomSheet, openBottomSheet } from '../overlay/openBottomSheet';
import type { NavbarButton } from './right-buttons';

export const OVERFLOW_MENU_TITLE = 'Mais opções';
export const NAVBAR_BOTTOM_SHEET_ID = 'NAVBAR_OVERFLOW_MENU';

/**
 * Remembers buttons by identity without keeping them in memory. A screen that creates new button
 * objects is told again when the menu next opens.
 */
const reported = new WeakSet<NavbarButton>();

/** A button in the menu needs a text. Developers are told if it is missing. */
function checkLabel(button: NavbarButton) {
  if (button.overflowMenuLabel !== undefined || reported.has(button)) return;
  reported.add(button);
  throwError({
    origin: 'NavbarHeader',
    description: 'A prop "overflowMenuLabel" é obrigatória para os botões que ficam no menu.',
  });
}

/**
 * Returns a function that shows buttons in a sheet. The sheet stays open after a tap, because some buttons continue inside it. It
 * closes with the screen.
 */
export function useOverflowMenu() {
  const navigation = useContext(NavigationContext);
  const isOpen = useRef(false);
  useEffect(() => {
    const close = () => {
      // Every bar uses the same sheet id, so without this check a bar could close a menu that
      // another one opened.
      if (isOpen.current) closeBottomSheet(NAVBAR_BOTTOM_SHEET_ID);
    };
    // Outside a navigator there is no `navigation`, and only unmounting closes the sheet.
    const stopListening = navigation?.addListener('blur', close);
    return () => {
      stopListening?.();
      close();
    };
  }, [navigation]);

  return (buttons: NavbarButton[]) => {
    buttons.forEach(checkLabel);
    isOpen.current = true;
    openBottomSheet({
      bottomSheetId: NAVBAR_BOTTOM_SHEET_ID,
      title: OVERFLOW_MENU_TITLE,
      onDismiss: () => {
        isOpen.current = false;
      },
      children: buttons.map((button, index) => <MenuLine key={index} button={button} isFirst={index === 0} />),
    });
  };
}

/**
 * Dividers go before every line but the first, so none ends up at the edge of the list.
 */
function MenuLine({ button, isFirst }: { button: NavbarButton; isFirst: boolean }) {
  const { overflowMenuLabel, overflowMenuChevron, accessibilityLabel, iconProps, disabled, onPress } = button;
  return (
    <>
      {!isFirst && <Divider />}
      <NavigationLine
        label={overflowMenuLabel}
        accessibilityLabel={overflowMenuLabel || accessibilityLabel}
        chevron={Boolean(overflowMenuChevron)}
        prefixIconProps={iconProps}
        disabled={disabled}
        onPress={onPress}
      />
    </>
  );
}
