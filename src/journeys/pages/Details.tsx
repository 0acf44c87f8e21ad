import type { ComponentProps } from 'react';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from './CardRows';
import type { Detail } from './fact';

export { type Detail, fact } from './fact';

interface Props extends Omit<ComponentProps<typeof CardRows>, 'empty' | 'children'> {
  details: Detail[];
}

/** A card with labels and values. Without details nothing is drawn. */
export const Details = ({ details, ...card }: Props) => (
  <CardRows {...card}>
    {details.map(({ label, value, isFolded }) =>
      isFolded ? (
        <Accordion key={label} isFact title={label}>
          <Paragraph>{value}</Paragraph>
        </Accordion>
      ) : (
        <SimpleLine key={label} label={label} value={value} />
      ),
    )}
  </CardRows>
);
