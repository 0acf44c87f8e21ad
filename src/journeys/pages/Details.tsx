import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from './CardRows';

export interface Detail {
  label: string;
  value: string;
}

/** To spread into a list of details: without a value there is no line. */
export const fact = (label: string, value?: string | false | null): Detail[] => (value ? [{ label, value }] : []);

/** A card that says what something consists of. Without details there is none. */
export const Details = ({ title, details }: { title?: string; details: Detail[] }) => (
  <CardRows title={title}>
    {details.map(({ label, value }) => (
      <SimpleLine key={label} label={label} value={value} />
    ))}
  </CardRows>
);
