import { ScrollView, type ScrollViewProps } from 'react-native';
import { closeSearchKeyboard } from '@/design-system/search/keyboard';
import { type Held, useElementRef } from '../held';

/** While the keyboard is open, the first tap already presses a button instead of only closing the keyboard. */
export function KovScrollView({ onRef, ref, ...props }: ScrollViewProps & Held<ScrollView>) {
  return (
    <ScrollView
      ref={useElementRef({ onRef, ref })}
      focusable
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={closeSearchKeyboard}
      {...props}
    />
  );
}
