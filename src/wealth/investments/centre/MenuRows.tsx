/*
 * Draws a titled group of menu entries and hands the place to the handler of the one pressed.
 * Entries that open another app get the exit icon, even if they name their own, and no chevron.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { InvestmentMenuItem, Place } from './entries';

export const MenuRows = ({ title, items, place }: { title: string; items: InvestmentMenuItem[]; place: Place }) => (
  <CardRows title={title} empty={null}>
    {items.map(({ title, subTitle, icon = 'coins', external, handler }) => (
      <NavigationLine
        key={title}
        label={title}
        description={`${subTitle}.`}
        prefixIconProps={{ name: external ? 'logout' : icon }}
        chevron={!external}
        onPress={() => void handler(place)}
      />
    ))}
  </CardRows>
);
