import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

interface Tip {
  label: string;
  icon: string;
}

export const Tips = ({ items }: { items: Tip[] }) => (
  <CardRows>
    {items.map(({ label, icon }) => (
      <SimpleLine key={label} label={label} prefixIconProps={{ name: icon }} />
    ))}
  </CardRows>
);
