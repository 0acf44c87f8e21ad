import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from './CardRows';
import type { Detail } from './fact';

export { type Detail, fact } from './fact';

/** A card with labels and values. Without details nothing is drawn. */
export const Details = ({ title, details }: { title?: string; details: Detail[] }) => (
  <CardRows title={title} empty={null}>
    {details.map(({ label, value }) => (
      <SimpleLine key={label} label={label} value={value} />
    ))}
  </CardRows>
);
