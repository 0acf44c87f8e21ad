import { KovFade } from '@/ui-kit/basics/KovFade';
import { KovSimpleItem, type SimpleItemProps } from '@/ui-kit/row/KovSimpleItem';
import type { AlertItem } from './alert-item';

export const AlertRow = (row: SimpleItemProps) => (
  <KovSimpleItem
    {...row}
    cell
    separator={false}
    titleLineConfig={{ rightColor: 'warning', rightBalanceValue: false }}
    style={{ borderRadius: 20 }}
  />
);

export const AlertItemRow = ({ item }: { item?: AlertItem }) => (
  <KovFade visible={Boolean(item?.title)}>
    <AlertRow title={item?.title} subtitle={item?.subtitle} description={item?.description} value={item?.value} />
  </KovFade>
);
