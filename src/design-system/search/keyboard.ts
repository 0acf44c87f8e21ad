import type { RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';

/** The field that the customer used last for a search. */
let latest: RefObject<TextInput | null> | undefined;

export function noteSearch(field: RefObject<TextInput | null>) {
  latest = field;
}

/**
 * For `onScrollBeginDrag`: whoever scrolls through the results of a search needs the space under the keyboard. In a form the
 * keyboard stays open, because the customer goes on typing.
 */
export function closeSearchKeyboard() {
  if (latest?.current?.isFocused()) Keyboard.dismiss();
}
