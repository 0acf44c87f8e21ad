import { type ComponentType, memo, type ReactNode } from 'react';
import { closeSearchKeyboard } from '../search/keyboard';

interface Props {
  list: { renderItem?: ((row: any) => ReactNode) | null };
  [ofRow: string]: any;
}

/** `list` is a new object whenever the list's owner renders, and then the row is redrawn. */
const Item = memo(function Item({ list, ...row }: Props) {
  return list.renderItem?.(row);
});

/**
 * React Native's lists redraw every row while the customer scrolls. This one doesn't. While the keyboard is open, the first tap already
 * presses a row.
 */
export const withStillRows = (PlatformList: ComponentType<any>) =>
  memo(function List(props: any) {
    return (
      <PlatformList
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={closeSearchKeyboard}
        {...props}
        renderItem={(row: object) => <Item {...row} list={props} />}
      />
    );
  });
