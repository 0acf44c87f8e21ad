import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from './CardRows';

export interface Detail {
  label: string;
  value: string;
}

/** A long value stands below its label, and so does one that can't be broken. */
const isLong = (value: string) => value.length > 24 || /\S{17}/.test(value);

/** A card that says what something consists of. Without details there is none. */
export const Details = ({ details }: { details: Detail[] }) => (
  <CardRows>
    {details.map(({ label, value }) => (
      <SimpleLine key={label} label={label} {...(isLong(value) ? { description: value } : { value })} />
    ))}
  </CardRows>
);
