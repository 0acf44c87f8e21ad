/*
 * Displays a transaction as a row on a card, with its value in the warning colour.
 */
import { CardRows } from '@/journeys/pages/CardRows';
import { KovFade } from '@/ui-kit/basics/KovFade';
import { KovSimpleItem, type SimpleItemProps } from '@/ui-kit/row/KovSimpleItem';
import type { AlertItem } from './alert-item';

export const AlertRow = (row: SimpleItemProps) => (
  <CardRows>
    <KovSimpleItem {...row} titleLineConfig={{ rightColor: 'warning', rightBalanceValue: false }} />
  </CardRows>
);

/**
 * KovFade gets the visibility from the title, so an item without one stays hidden even if it has a
 * value.
 */
export const AlertItemRow = ({ item }: { item?: AlertItem }) => (
  <KovFade visible={Boolean(item?.title)}>
    <AlertRow title={item?.title} subtitle={item?.subtitle} description={item?.description} value={item?.value} />
  </KovFade>
);
