/*
 * Draws the rows of a delivery step, with radio buttons for shipments and `TypedItem` for the
 * other rows. A press stores an option's id under the shipment's name. The next render derives the
 * chosen option from it, and from that the reported values, the freight and the total.
 */
import { useState } from 'react';
import { type Cents, Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { ContentLines } from '../content/lines';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { entryOf, recordsOf } from '../description/reading';
import { useChosenValues } from '../frame/gathering';
import { ListFrame } from '../frame/ListFrame';
import { TypedItem } from '../items/Items';
import { optionsOf, smallTypes } from '../items/small';

const otherTypes = { ...smallTypes, subsection: ({ item }: { item: Item }) => <ContentLines groups={[item]} /> };

const priceOf = (option?: Params) => Money.fromCents(option?.price);
const writeFreight = (cents: Cents) => (cents === 0 ? 'Grátis' : writeMoney(cents));

/**
 * Lets the customer choose a delivery option for each "shipment". Prices are in cents. The choices are sent by the shipments'
 * names.
 */
export function DeliveryDetailsTemplate({ params: { products, fixedfooterParams } }: TemplateProps) {
  const [ids, setIds] = useState<Record<string, string>>({});
  const rows = recordsOf<Item>(products);
  const shipments = rows.filter(({ type }) => type === 'shipment');
  const waysOf = ({ options }: Item) => recordsOf<Params>(options);
  // Ids are compared as strings, so a numeric id 7 matches the stored '7'. Before a choice, or if
  // the chosen id is no longer offered, the first option counts. Without options the result is
  // undefined.
  const wayOf = (shipment: Item) =>
    waysOf(shipment).find(({ id }) => String(id) === entryOf(ids, shipment.name)) ?? waysOf(shipment)[0];

  // Defaults are reported too, so a customer who presses nothing still sends the first option.
  useChosenValues(Object.fromEntries(shipments.map((shipment) => [shipment.name, wayOf(shipment)?.id])));

  const freight = Money.sum(shipments.map((shipment) => priceOf(wayOf(shipment))));
  // A subtotal of 5000 and a freight of 1290 give a total of 6290 cents. A freight of 0 reads
  // 'Grátis'.
  const sums = [
    { label: 'Frete', value: writeFreight(freight) },
    { label: 'Total', value: writeMoney(Money.sum([Money.fromCents(fixedfooterParams?.subtotal), freight])) },
  ];
  // Prices are matched to options by place, so `optionsOf` has to keep the order and number of the
  // ways it is given.
  return (
    <ListFrame
      testID="delivery-details-flatlist"
      rows={rows}
      footerLines={fixedfooterParams?.showFooter === true ? sums : undefined}
      renderRow={(row) =>
        row.type === 'shipment' ? (
          <RadioButtonGroup
            label={row.label}
            options={optionsOf(waysOf(row)).map((option, place) => ({
              ...option,
              value: writeFreight(priceOf(waysOf(row)[place])),
            }))}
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
