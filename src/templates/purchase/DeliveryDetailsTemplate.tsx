import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { writeReais } from '@/journeys/amounts/amounts';
import { ContentLines } from '../content/lines';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { entryOf, numberOf, recordsOf } from '../description/reading';
import { useManipulateParams } from '../frame/gathering';
import { ListFrame } from '../frame/ListFrame';
import { TypedItem } from '../items/Items';
import { optionsOf, smallTypes } from '../items/small';

const otherTypes = { ...smallTypes, subsection: ({ item }: { item: Item }) => <ContentLines groups={[item]} /> };

const priceOf = (option?: Params) => numberOf(option?.price) ?? 0;
const writeFreight = (cents: number) => (cents ? writeReais(cents) : 'Grátis');

/**
 * Lets the customer choose a delivery option for each "shipment". Prices are in cents. The choices are sent by the shipments'
 * names.
 */
export function DeliveryDetailsTemplate({ params: { products, fixedfooterParams } }: TemplateProps) {
  const [ids, setIds] = useState<Record<string, string>>({});
  const rows = recordsOf<Item>(products);
  const shipments = rows.filter(({ type }) => type === 'shipment');
  const waysOf = ({ options }: Item) => recordsOf<Params>(options);
  const wayOf = (shipment: Item) =>
    waysOf(shipment).find(({ id }) => String(id) === entryOf(ids, shipment.name)) ?? waysOf(shipment)[0];

  useManipulateParams(({ values }) => ({
    values: { ...values, ...Object.fromEntries(shipments.map((shipment) => [shipment.name, wayOf(shipment)?.id])) },
  }));

  const freight = shipments.reduce((sum, shipment) => sum + priceOf(wayOf(shipment)), 0);
  const sums = [
    { label: 'Frete', value: writeFreight(freight) },
    { label: 'Total', value: writeReais((numberOf(fixedfooterParams?.subtotal) ?? 0) + freight) },
  ];
  return (
    <ListFrame
      rows={rows}
      footerLines={fixedfooterParams?.showFooter === true ? sums : undefined}
      renderRow={(row) =>
        row.type === 'shipment' ? (
          <RadioButtonGroup
            label={row.label}
            options={optionsOf(waysOf(row).map((way) => ({ ...way, label: `${way.label}: ${writeFreight(priceOf(way))}` })))}
            selectedId={String(wayOf(row)?.id)}
            onSelect={(id) => setIds({ ...ids, [String(row.name)]: id })}
          />
        ) : (
          <TypedItem item={row} types={otherTypes} />
        )
      }
    />
  );
}
