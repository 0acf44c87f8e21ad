// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { createContext, useContext, useMemo } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Image } from '@/design-system/components/icon/Image';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { stillOffered } from '@/journeys/asking/stillOffered';
import { CardRows } from '@/journeys/pages/CardRows';
import { useBindAction } from '../actions/screen';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { asText, entryOf, givenId, recordsOf } from '../description/reading';
import { useChoices } from '../forms/useChoices';
import { useChosenValues } from '../frame/gathering';
import { ListFrame } from '../frame/ListFrame';
import { type ItemProps, type ItemTypes, knownItems, TypedItem } from '../items/Items';
import { optionsOf, sourceOf, TemplateSectionTitle } from '../items/small';
import { blockTypes, Folded } from './blocks';
import { ContentLine } from './lines';

/**
 * The default applies to a `Choice` that is drawn outside `VizItemListTemplate`: it finds no
 * values, and changing one does nothing.
 */
const Inputs = createContext({ values: {} as Params, changeInputValue(_name: string, _value: unknown) {} });

/**
 * Keeps no selection of its own. It shows what `valuesOf` has calculated for its name and reports
 * changes through the context, so the buttons and the values of the screen can't differ.
 */
function Choice({ item }: ItemProps) {
  const { name, title, options, multiple, stacked = true, disabled, action } = item.selectButton;
  const { values, changeInputValue } = useContext(Inputs);
  const bind = useBindAction();
  // Takes a list or a set, because several choices arrive together while a single one is wrapped
  // as `[id]`.
  function select(ids: Iterable<string>) {
    // The buttons use texts as ids, but requests need the server's form: for an option with the id
    // 7, "7" becomes 7 again.
    const given = [...ids].map((id) => givenId(options, id));
    const value = multiple ? given : given[0];
    changeInputValue(name, value);
    // The value is handed over directly, because `values` still holds the state from before this
    // tap.
    bind(action, { [name]: value })?.();
  }
  // A single value and a list are both turned into a set of texts for the buttons: 7 gives "7",
  // and [1, 2] gives "1" and "2".
  return (
    <SelectButtons
      stacked={stacked}
      multiple={multiple}
      disabled={disabled}
      label={title}
      options={optionsOf(options)}
      checkedIds={new Set([entryOf(values, name)].flat().map(String))}
      // Not only for another choice: if the action opens another screen, customers who return may tap the same button.
      {...(multiple ? { onSelect: select } : { onPress: (id: string) => select([id]) })}
    />
  );
}

/**
 * Without a label nothing is drawn. If `lineAction` is undefined, the default in `ContentLine`
 * applies and the item's own `action` is used.
 */
const Row = ({ item }: ItemProps) =>
  item.label ? (
    <CardRows>
      <ContentLine line={item} action={item.lineAction} />
    </CardRows>
  ) : null;

/**
 * A component of its own because it calls hooks: inside the loop of `ProductCards`, their number
 * would change with the number of products.
 */
function ProductCard({ product: { image, label, value, action } }: { product: Params }) {
  const styles = useStyles(ItemListStyles);
  return (
    <Card onPress={useBindAction()(action)} style={styles.card} contentStyle={styles.product}>
      <Image source={sourceOf(image)} width={72} height={72} resizeMode="contain" />
      <Caption soft>{label}</Caption>
      <Label>{value}</Label>
    </Card>
  );
}

const ProductCards = ({ item }: ItemProps) => (
  <View style={useStyles(ItemListStyles).cards}>
    {recordsOf<Params>(item.products).map((product, index) => (
      <ProductCard key={index} product={product} />
    ))}
  </View>
);

function SaleInfo({ item }: ItemProps) {
  const styles = useStyles(ItemListStyles);
  // Empty and missing texts become undefined, so their lines are left out. An old price of 99 is
  // shown as "De 99 por".
  const [oldPrice, price, tag, conditions] = [item.oldPrice, item.price, item.tag, item.conditions].map(asText);
  return (
    <View style={styles.sale}>
      {tag && <Tag label={tag} type="success" light />}
      {oldPrice && <Caption soft>{`De ${oldPrice} por`}</Caption>}
      <Title>{price}</Title>
      {conditions && <Caption soft>{conditions}</Caption>}
    </View>
  );
}

/**
 * Used twice by `VizItemListTemplate`: `knownItems` gets it together with the server's items, and
 * `TypedItem` draws each row with it. A new type of item has to be added here or to `blockTypes`.
 */
export const itemTypes: ItemTypes = {
  ...blockTypes,
  subtitle: TemplateSectionTitle,
  navigation: Row,
  product: Row,
  selectButtons: Choice,
  extraInformation: Folded,
  productCards: ProductCards,
  saleInfo: SaleInfo,
};

/**
 * Items without a `selectButton` give undefined, which `recordsOf` drops. Groups without a name
 * are left out because the name is the key of their value.
 */
const groupsOf = (items: Item[]): Params[] => recordsOf(items.map(({ selectButton }) => selectButton)).filter(({ name }) => name);

/**
 * The ids are taken as the server sent them. Whether they belong to an option is left to
 * `valuesOf`. If two groups have the same name, the later one counts.
 */
const startsOf = (items: Item[]): Params => Object.fromEntries(groupsOf(items).map(({ name, checkedIds }) => [name, checkedIds]));

/** What is selected in each group of buttons. It's a list of ids if several can be selected. */
const valuesOf = (items: Item[], choices: Params): Params =>
  Object.fromEntries(
    groupsOf(items).map(({ name, checkedIds, options, multiple }) => {
      // Accepts one id or a list. The default matters: without it, a missing value would become a
      // list that contains undefined.
      const offered = (ids: unknown = []) =>
        stillOffered([ids].flat(), recordsOf<{ id: unknown }>(options)).map((id) => givenId(options, id));
      const own = entryOf(choices, name);
      // With several choices, an empty list of one's own counts, so customers can deselect
      // everything although `checkedIds` has entries. With a single choice, the first remaining id
      // wins: own "b" and preset "a" give "b", but "a" if "b" was dropped, and an empty text if
      // nothing is left.
      return [name, multiple ? offered(own ?? checkedIds) : ([...offered(own), ...offered(checkedIds)][0] ?? '')];
    }),
  );

/** A list of items with different types. The choices made with its buttons are sent with the footer's action. */
export function VizItemListTemplate({ params }: TemplateProps) {
  const styles = useStyles(ItemListStyles);
  // Must stay the same list between renders, because the starting choices and the context value
  // below are calculated again whenever it changes.
  const items = useMemo(() => knownItems(params.items, itemTypes), [params.items]);
  const { choices, choose } = useChoices(useMemo(() => startsOf(items), [items]));
  // Memoized because a new object would draw every `Choice` again, even if no value had changed.
  const inputs = useMemo(() => ({ values: valuesOf(items, choices), changeInputValue: choose }), [items, choices, choose]);
  // Gets the calculated values rather than the raw `choices`, so what is handed on matches what
  // the buttons show.
  useChosenValues(inputs.values);
  return (
    <Inputs value={inputs}>
      <ListFrame
        rows={items}
        renderRow={(item) => (
          <>
            <TypedItem item={item} types={itemTypes} />
            {item.extraBottomMargin === true && <View style={styles.extraMargin} />}
          </>
        )}
      />
    </Inputs>
  );
}

/**
 * At 40% each, two cards fit into a row and a third would need 120%, so it wraps. `flexGrow` lets
 * the cards fill the rest of their row, and a single last card takes the full width.
 */
const ItemListStyles = createStyles((tokens) => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSemiregular },
  card: { flexGrow: 1, flexBasis: '40%' },
  product: { gap: tokens.SizeSpaceXsmall, padding: tokens.SizeSpaceRegular },
  sale: { alignItems: 'flex-start', gap: tokens.SizeSpaceXsmall },
  extraMargin: { height: tokens.SizeSpaceSmall },
}));
