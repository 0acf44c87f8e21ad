import { memo, type ReactNode } from 'react';

interface Props {
  list: { renderItem?: ((row: any) => ReactNode) | null };
  [ofRow: string]: any;
}

/**
 * React Native's lists redraw every row while the customer scrolls. Memoising the row avoids that. `list` is a new object
 * whenever the list's owner renders, and then the row is redrawn.
 */
export const Item = memo(function Item({ list, ...row }: Props) {
  return list.renderItem?.(row);
});
