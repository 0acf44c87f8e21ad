import { Children, Fragment, type ReactNode } from 'react';
import { Card } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';

/** A card with rows one below the other. Without any there is no card. */
export function CardRows({ children }: { children: ReactNode }) {
  const rows = Children.toArray(children);
  if (rows.length === 0) return null;
  return (
    <Card>
      {rows.map((row, index) => (
        <Fragment key={(row as { key?: string }).key}>
          {index > 0 && <Divider />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
