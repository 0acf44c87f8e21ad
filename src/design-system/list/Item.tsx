import { memo, type ReactNode } from 'react';

interface Props {
  /** The list's properties. They are new ones when its owner draws it again. */
  list: { renderItem?: ((row: any) => ReactNode) | null };
  [ofRow: string]: any;
}

/** A row of the platform's lists. These draw all rows again while somebody scrolls; this one then stays as it is. */
export const Item = memo(function Item({ list, ...row }: Props) {
  return list.renderItem?.(row);
});
