/*
 * Draws products with quantity buttons and keeps a running total. The customer's changes are held
 * in state by product name; quantities, prices and the values to send are derived from them at
 * each render. Lists already drawn stay in a map under their `globalVariable`, so the total and
 * the sent values cover former lists as well as the current one.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type Cents, countOf, Money, writeMoney } from '@/core/text';
import { useLiveRegion } from '@/design-system/accessibility';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Label } from '@/design-system/components/text/Label';
import { CardRows } from '@/journeys/pages/CardRows';
import { ContentLine } from '../content/lines';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { addInPath, entryOf, isSafeName, numberOf, recordsOf } from '../description/reading';
import { useChosenValues } from '../frame/gathering';
import { ListFrame } from '../frame/ListFrame';
import { TypedItem } from '../items/Items';
import { smallTypes, TemplateSectionTitle } from '../items/small';

const otherTypes = { ...smallTypes, title: TemplateSectionTitle };
const centred = { alignSelf: 'center' } as const;
const counter = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 24, minHeight: 52 } as const;

/**
 * 99 is the limit if the product has no usable `maxQuantity`.
 */
const mostOf = ({ maxQuantity }: Item) => numberOf(maxQuantity) ?? 99;

/**
 * A list of products with their quantities. Prices are in cents. The quantities are sent by name, as `globalVariable`. If a refresh
 * brings a list with another `globalVariable`, those of the former one still count.
 */
export function ProductListTemplate({ params: { products, globalVariable = 'products' } }: TemplateProps) {
  // Holds just what the customer changed. A change goes before the server's `quantity`, and that
  // before 1. The result is then capped, so a change to 5 with a `maxQuantity` of 3 counts as 3.
  const [changed, setChanged] = useState<Params>({});
  const rows = recordsOf<Item>(products);
  /** After a refresh, fewer may be available. */
  const quantityOf = (product: Item): number =>
    Math.min(entryOf(changed, product.name) ?? numberOf(product.quantity) ?? 1, mostOf(product));
  const priceOf = (product: Item) => Money.times(Money.fromCents(product.price), quantityOf(product));

  const goods = rows.filter(({ type }) => type === 'product');
  const allValues = Object.fromEntries(
    goods.filter(({ name }) => isSafeName(name)).map((product) => [product.name, quantityOf(product)]),
  );
  const lists = useRef(new Map<string, { allValues: Params; price: Cents }>()).current;
  // Has to run before the lines below read the map, which the ref keeps between renders. Setting
  // the same name again replaces the entry, so repeated renders don't count a list twice.
  lists.set(String(globalVariable), { allValues, price: Money.sum(goods.map((product) => priceOf(product))) });
  useChosenValues([...lists].reduce((values, [name, list]) => addInPath(values, name, list.allValues), {}));

  // A former list worth 3000 and a current one worth 2000 give 5000 cents.
  const total = Money.sum([...lists.values()].map(({ price }) => price));
  return (
    <ListFrame
      rows={rows}
      footerLines={goods.length > 0 ? [{ label: 'Total', value: writeMoney(total) }] : undefined}
      renderRow={(row) =>
        row.type === 'product' ? (
          <CardRows>
            <ContentLine line={{ ...row, value: writeMoney(Money.fromCents(row.price)) }} />
            {isSafeName(row.name) && (
              <Quantity
                product={row}
                value={quantityOf(row)}
                onChange={(next) => setChanged({ ...changed, [row.name as string]: next })}
              />
            )}
          </CardRows>
        ) : (
          <TypedItem item={row} types={otherTypes} />
        )
      }
    />
  );
}

/**
 * Keeps no quantity of its own: it shows `value` and passes the next one to `onChange`, whose
 * state change brings the new value.
 */
function Quantity({ product, value, onChange }: { product: Item; value: number; onChange(value: number): void }) {
  const count = countOf(value, 'unidade');
  const counted = useLiveRegion(count);
  // `next` is the quantity after the press. At 0 the first button would lead to -1, and at a limit
  // of 3 the second would lead to 4, so they are disabled there. Zero itself is allowed: the
  // product then stays listed and is sent as 0.
  const button = (icon: string, says: string, next: number) => (
    <IconButton
      iconProps={{ name: icon }}
      accessibilityLabel={`${says}: ${product.label}`}
      debounceTime={0}
      style={centred}
      disabled={next < 0 || next > mostOf(product)}
      onPress={() => onChange(next)}
    />
  );
  return (
    <View {...counted} style={counter}>
      {button('ui-subtract', 'Um a menos', value - 1)}
      <Label>{count}</Label>
      {button('ui-append', 'Um a mais', value + 1)}
    </View>
  );
}
