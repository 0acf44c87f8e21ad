import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from './CardRows';

export interface Detail {
  label: string;
  value: string;
}

/** A longer value stands below its label. */
const LONGEST_BESIDE = 22;

/** A card that says what something consists of. Without details there is none. */
export const Details = ({ details }: { details: Detail[] }) => (
  <CardRows>
    {details.map(({ label, value }) => {
      const isLong = value.length > LONGEST_BESIDE;
      return <SimpleLine key={label} label={label} {...(isLong ? { description: value } : { value })} />;
    })}
  </CardRows>
);
