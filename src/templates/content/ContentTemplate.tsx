// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { useMemo } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Tag } from '@/design-system/components/tag/Tag';
import { useValue } from '@/design-system/form';
import { CardRows } from '@/journeys/pages/CardRows';
import { useBindAction } from '../actions/screen';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { recordsOf, toBool } from '../description/reading';
import { FormVIZTemplate } from '../forms/FormVIZTemplate';
import { Frame } from '../frame/Frame';
import { InPortions } from '../frame/InPortions';
import { keysOf } from '../frame/parameters';
import { Heading } from '../frame/ScreenHead';
import { type ItemProps, type ItemTypes, TypedItem } from '../items/Items';
import { blockTypes, Folded } from './blocks';
import { ContentLine, ContentLines, DeviceIcons, hasContent } from './lines';

const beside = { flexDirection: 'row', alignItems: 'flex-start', gap: 12 } as const;
const wrapping = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;

/**
 * Two sources can decide whether the heart is full. With an action named `refresh` it's the
 * description's `favoriteButtonValue`, so the icon changes when a new description arrives. With
 * any other action, or none, it's the choice kept on this screen, which starts from the same
 * value.
 */
function Likable({ item }: ItemProps) {
  const { title, paragraph, enableFavoriteButton, favoriteButtonValue, favoriteAction } = item.titleAndParagraphLikable;
  const bind = useBindAction();
  const [ownChoice, choose] = useValue<boolean>(undefined, toBool(favoriteButtonValue));
  // After a refresh, the server tells whether it is a favourite. If the refresh fails, nothing changes.
  const isFavorite = favoriteAction?.name === 'refresh' ? toBool(favoriteButtonValue) : ownChoice;
  // The action is given the state that a tap leads to, not the current one: if the heart is full
  // now, it gets `isFavorite: false`. If `bind` returns nothing, the button is disabled.
  const toggle = bind(favoriteAction, { isFavorite: !isFavorite });
  return (
    <View style={beside}>
      <View style={{ flex: 1 }}>
        <Heading item={{ title, description: paragraph }} />
      </View>
      {enableFavoriteButton ? (
        <IconButton
          iconProps={{ name: isFavorite ? 'heart-full' : 'ui-fave' }}
          accessibilityLabel={isFavorite ? 'Tirar dos favoritos' : 'Adicionar aos favoritos'}
          disabled={!toggle}
          onPress={() => {
            // Has no visible effect if the action is a refresh, because `isFavorite` then ignores
            // the own choice.
            choose(!isFavorite);
            toggle?.();
          }}
        />
      ) : null}
    </View>
  );
}

/**
 * Entries that aren't records are dropped, and a missing list gives an empty row instead of an
 * error.
 */
const Tags = ({ item }: ItemProps) => (
  <View style={wrapping}>
    {recordsOf<Params>(item.tags).map(({ label, type }, index) => (
      <Tag key={index} label={label} type={type} light />
    ))}
  </View>
);

/**
 * Maps an item's `type` to the component that draws it. The entries after the spread win over a
 * shared block with the same name.
 */
export const contentTypes: ItemTypes = {
  ...blockTypes,
  titleAndParagraphLikable: Likable,
  accordion: Folded,
  tags: Tags,
  devices: DeviceIcons,
  formItems: ({ item }) => <FormVIZTemplate params={{ items: item.items, embeddedUse: true }} />,
  // Expects `lines`, which `joinLines` creates. The server's own items have a single `line`, so
  // they must pass through `joinLines` before they are drawn with this table.
  contentLine: ({ item }) => (
    <CardRows>
      {item.lines.map((line: Params, index: number) => (
        <ContentLine key={index} line={line} />
      ))}
    </CardRows>
  ),
};

/** With more lines, drawing a card would take too long. */
const LINES_IN_CARD = 8;

/** Puts consecutive lines into one card, which ends at a line with `lastItem`. */
function joinLines(items: Item[]): Item[] {
  // For the lines A, B with `lastItem`, C, then a title, then D, the result is a card with A and
  // B, a card with C, the title, and a card with D. Ten lines in a row without `lastItem` become
  // cards of eight and two.
  const joined: Item[] = [];
  for (const item of items) {
    // The list of the card that was added last, or undefined if the last element is something
    // else. Pushing to it extends that card. The list was created here, so the description itself
    // isn't changed.
    const open = joined.at(-1)?.type === 'contentLine' ? joined.at(-1)?.lines : undefined;
    // Any other item ends the card before it. A line without content is skipped, so the lines
    // around it can still share a card.
    if (item.type !== 'contentLine') joined.push(item);
    else if (!hasContent(item.line)) continue;
    else if (open && !open.at(-1).lastItem && open.length < LINES_IN_CARD) open.push(item.line);
    else joined.push({ type: item.type, lines: [item.line] });
  }
  return joined;
}

/** A page of different content blocks, which may include form fields. */
export function ContentTemplate({ params }: TemplateProps) {
  const items = useMemo(() => joinLines(recordsOf(params.items)), [params.items]);
  // Keys are made from the joined items, because joining changes the positions and `keys[index]`
  // must belong to the same item.
  const keys = keysOf(items);
  const blocks = items.map((item, index) => <TypedItem key={keys[index]} item={item} types={contentTypes} />);
  // The groups of `contentLinesProps` come after all blocks. They are one more element of the same
  // array and therefore need a key of their own.
  return (
    <Frame>
      <InPortions>{[...blocks, <ContentLines key="lines" groups={params.contentLinesProps} />]}</InPortions>
    </Frame>
  );
}
