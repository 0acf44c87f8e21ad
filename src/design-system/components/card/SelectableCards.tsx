/*
 * Lets the customer choose one card from a horizontal row. SelectableCards holds the shared logic:
 * it hands the items to useChoice, marks the chosen one and binds each press to an id. Each
 * exported group passes it a different card component, and those components share SelectableFrame
 * for touch, border and accessibility, and SelectableMark for the icon. A new kind therefore needs
 * only an item type, a card and a one-line group.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { Box } from '../../box';
import type { Img } from '../../pictures';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles, useTokens } from '../../theme';
import { ChoiceGroup } from '../choice/ChoiceGroup';
import type { GroupProps } from '../choice/options';
import { useChoice } from '../choice/useChoice';
import { Icon } from '../icon/Icon';
import { Image } from '../icon/Image';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Title } from '../text/Title';

/**
 * The fields that every kind of item shares. The id must be unique within a row, because it is
 * both the React key and the value that identifies the choice.
 */
interface SelectableItem {
  id: string;
  label: string;
  disabled?: boolean;
}

/**
 * What the group sets on each card, besides the box props. Children are left out, because most
 * cards build their content from the item's fields.
 */
interface SelectableCardProps extends Omit<Box, 'children'> {
  selected?: boolean;
  disabled?: boolean;
  onPress?(): void;
}

/**
 * The group's options are always made from items, so callers can't pass options themselves.
 */
interface SelectableCardsProps<Item> extends Omit<GroupProps, 'options' | 'borderless'> {
  items: Item[] | null;
  /** Leave it out if the cards should keep the choice themselves. */
  selectedId?: string;
  /** Called when another card is chosen. */
  onSelect?(id: string): void;
}

/**
 * The list's negative margin and the padding of its content cancel each other out. The first card
 * lines up with the rest of the screen, yet cards can scroll through the space at the side. An
 * unselected card has a border in its own background colour, so selecting it changes the colour
 * without moving the content.
 */
const SelectableCardsStyles = createStyles((tokens) => ({
  cards: { flexDirection: 'row', gap: tokens.SizeSpaceSmall, paddingHorizontal: tokens.SizeSpaceRegular },
  list: { marginHorizontal: -tokens.SizeSpaceRegular },
  card: {
    minHeight: 44,
    borderWidth: tokens.SizeBorderWidthLarge,
    borderColor: tokens.ColorBackgroundNeutralDefault,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  selected: { borderColor: tokens.ColorBorderSelected },
  disabled: { opacity: 0.5 },
  mark: tokens.ColorIconSelected,
  emptyMark: tokens.ColorBorderPrimary,
}));

interface Props<Item> extends SelectableCardsProps<Item> {
  /**
   * The name has a capital letter because JSX would take a lower-case name for a built-in element.
   */
  Card: ComponentType<Item & SelectableCardProps>;
}

/** A row of cards. The customer chooses one. */
function SelectableCards<Item extends SelectableItem>({ Card, selectedId, onSelect, ...props }: Props<Item>) {
  const items = props.items ?? []; // servers send null for an empty list
  const styles = useStyles(SelectableCardsStyles);
  // useChoice works with lists of ids, so a single id is wrapped on the way in and unwrapped on
  // the way out: "b" becomes ["b"]. A selectedId of null counts as not given, just like undefined,
  // whereas an empty text would count as given.
  const { ref, chosen, error, press } = useChoice(
    { ...props, options: items },
    { given: selectedId == null ? undefined : [selectedId], onChoose: ([id]) => onSelect?.(id) },
  );
  // On each card the item is spread first, so the selected, disabled and onPress set by the group
  // win over fields of the same name in the item. A card is disabled if either the whole group or
  // its own item is.
  return (
    <ChoiceGroup {...props} ref={ref} count={items.length} role="radiogroup" error={error} testPrefix="SELECTABLE_CARDS">
      <ScrollView
        keyboardShouldPersistTaps="handled"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
      >
        {items.map((item) => (
          <Card
            key={item.id}
            {...item}
            selected={chosen.has(item.id)}
            disabled={props.disabled || item.disabled}
            onPress={() => press(item.id)}
          />
        ))}
      </ScrollView>
    </ChoiceGroup>
  );
}

/**
 * The label here is only spoken. Whatever should be visible has to be among the children.
 */
interface FrameProps extends SelectableCardProps {
  label?: string;
  children: ReactNode;
}

/** The touchable part of a card. It has no pause after a tap, so the choice can be changed quickly. */
export function SelectableFrame({ selected = false, label, style, ...props }: FrameProps) {
  // The role, label and state stand before the spread props, so a card can replace them. The style
  // comes after and is merged, with the caller's part last. The disabled prop stays in props: it
  // reaches PressArea and also fades the card.
  const styles = useStyles(SelectableCardsStyles);
  return (
    <PressArea
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: selected }}
      {...props}
      style={[styles.card, selected && styles.selected, props.disabled && styles.disabled, style]}
    />
  );
}

/** Shows the choice with an icon, because colour alone isn't enough for everybody. */
export function SelectableMark({ selected, testID }: { selected?: boolean; testID?: string }) {
  // The mark has no accessibility text of its own, since the frame around it already reports the
  // checked state.
  const styles = useStyles(SelectableCardsStyles);
  return (
    <Icon
      name={selected ? 'ui-success' : 'ui-radiobutton-off'}
      color={selected ? styles.mark : styles.emptyMark}
      testID={testID}
    />
  );
}

export type SelectableCardsCompactItem = SelectableItem;
export type SelectableCardsCompactPropsType = SelectableCardsProps<SelectableCardsCompactItem>;
/**
 * A single card needs no id, because the group has already bound it into onPress.
 */
export type SelectableCardCompactPropsType = SelectableCardProps & Pick<SelectableItem, 'label'>;

/**
 * These layouts are constants outside the components, as they don't depend on the theme. "as
 * const" keeps values such as 'row' as literal types, which the style types require.
 */
const compact = { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 8 } as const;

/**
 * The caller's style follows the layout in the array, so it can override single values such as the
 * padding. The other cards below do the same.
 */
export function SelectableCardCompact({ label, ...props }: SelectableCardCompactPropsType) {
  return (
    <SelectableFrame {...props} label={label} style={[compact, props.style]}>
      <SelectableMark selected={props.selected} />
      <Label>{label}</Label>
    </SelectableFrame>
  );
}

/** For options with one or two words. */
export const SelectableCardsCompact = (props: SelectableCardsCompactPropsType) => (
  <SelectableCards {...props} Card={SelectableCardCompact} />
);

export interface SelectableCardsSimpleItem extends SelectableItem {
  description?: string;
}
export type SelectableCardsSimplePropsType = SelectableCardsProps<SelectableCardsSimpleItem>;
export type SelectableCardSimplePropsType = SelectableCardProps & Omit<SelectableCardsSimpleItem, 'id'>;

/**
 * The fixed width makes long texts wrap. In a horizontal list the card would otherwise grow with
 * its text.
 */
const simple = { width: 156, gap: 8, padding: 12 } as const;

/**
 * The spoken label joins the visible texts, for example "Essencial, Assistência em casa". Missing
 * parts are filtered out first, so no stray comma is left when there is no description.
 */
export function SelectableCardSimple({ label, description, ...props }: SelectableCardSimplePropsType) {
  return (
    <SelectableFrame {...props} label={[label, description].filter(Boolean).join(', ')} style={[simple, props.style]}>
      <SelectableMark selected={props.selected} />
      <Label>{label}</Label>
      {description ? <Caption>{description}</Caption> : null}
    </SelectableFrame>
  );
}

/** For options with a short explanation. */
export const SelectableCardsSimple = (props: SelectableCardsSimplePropsType) => (
  <SelectableCards {...props} Card={SelectableCardSimple} />
);

/**
 * All fields but the id and the label are optional, and the card leaves out the line of a field
 * that is missing or empty.
 */
export interface SelectableCardsCompleteItem extends SelectableItem {
  iconName?: string;
  /** Such as the price of a plan. */
  value?: string;
  description?: string;
}
export type SelectableCardsCompletePropsType = SelectableCardsProps<SelectableCardsCompleteItem>;
export type SelectableCardCompletePropsType = SelectableCardProps & Omit<SelectableCardsCompleteItem, 'id'>;

const complete = { width: 220, gap: 8, padding: 16 } as const;
/**
 * With space-between a lone child would sit at the left. The card therefore puts an empty View
 * where the icon is missing, which keeps the mark at the right.
 */
const top = { flexDirection: 'row', justifyContent: 'space-between' } as const;

/**
 * The price is read before the description, in the order in which they appear: "Essencial, R$
 * 12,90, Assistência em casa".
 */
export function SelectableCardComplete({ iconName, label, value, description, ...props }: SelectableCardCompletePropsType) {
  const tokens = useTokens();
  return (
    <SelectableFrame {...props} label={[label, value, description].filter(Boolean).join(', ')} style={[complete, props.style]}>
      <View style={top}>
        {iconName ? <Icon name={iconName} color={tokens.ColorIconHighlight} /> : <View />}
        <SelectableMark selected={props.selected} />
      </View>
      <Label>{label}</Label>
      {value ? <Title size="small">{value}</Title> : null}
      {description ? <Caption color={tokens.ColorTextSoft}>{description}</Caption> : null}
    </SelectableFrame>
  );
}

/** For options with a price, such as plans. */
export const SelectableCardsComplete = (props: SelectableCardsCompletePropsType) => (
  <SelectableCards {...props} Card={SelectableCardComplete} />
);

/** Screen readers read the label. */
export interface SelectableCardsCustomItem extends SelectableItem {
  /**
   * Drawn below the mark, inside the touchable frame.
   */
  children: ReactNode;
}
export type SelectableCardsCustomPropsType = SelectableCardsProps<SelectableCardsCustomItem>;
export type SelectableCardCustomPropsType = SelectableCardProps & Omit<SelectableCardsCustomItem, 'id'>;

/**
 * No width is set here, so the content or the caller's style decides it.
 */
const custom = { gap: 8, padding: 16 } as const;

/**
 * The label isn't drawn, so content that should show it has to include it.
 */
export function SelectableCardCustom({ label, children, ...props }: SelectableCardCustomPropsType) {
  return (
    <SelectableFrame {...props} label={label} style={[custom, props.style]}>
      <SelectableMark selected={props.selected} />
      {children}
    </SelectableFrame>
  );
}

/** For options that the screen draws itself. */
export const SelectableCardsCustom = (props: SelectableCardsCustomPropsType) => (
  <SelectableCards {...props} Card={SelectableCardCustom} />
);

/** Screen readers read the label. */
export interface SelectableCardsImageOnlyItem extends SelectableItem {
  source: Img;
  imageAspectRatio?: 'wide' | 'square';
}
export type SelectableCardsImageOnlyPropsType = SelectableCardsProps<SelectableCardsImageOnlyItem>;
export type SelectableCardImageOnlyPropsType = SelectableCardProps & Omit<SelectableCardsImageOnlyItem, 'id'>;

/**
 * Width divided by height: a picture 160 wide is 90 high when wide and 160 high when square. An
 * unknown name falls back to wide.
 */
const ratios: Record<string, number> = { wide: 16 / 9, square: 1 };
/**
 * The hidden overflow cuts the picture off at the frame's round corners.
 */
const picture = { width: 200, overflow: 'hidden' } as const;
/**
 * The mark lies over the picture, and the white background keeps it visible on dark images.
 */
const markPlace = { position: 'absolute', top: 8, right: 8, borderRadius: 12, backgroundColor: '#FFFFFF' } as const;

/**
 * The label is needed even though it isn't shown, because it is the only text that describes the
 * picture to a screen reader.
 */
export function SelectableCardImageOnly({
  imageAspectRatio = 'wide',
  label,
  source,
  ...props
}: SelectableCardImageOnlyPropsType) {
  // The View around the picture gets its height from the aspect ratio, so the space is reserved
  // before the image has loaded. The mark comes after it and is therefore drawn on top.
  return (
    <SelectableFrame
      testID="SELECTABLE_CARD_IMAGE_ONLY_CONTAINER_TEST_ID"
      {...props}
      label={label}
      style={[picture, props.style]}
    >
      <View style={{ aspectRatio: ratios[imageAspectRatio] ?? ratios.wide }}>
        <Image source={source} resizeMode="cover" testID="SELECTABLE_CARD_IMAGE_ONLY_IMAGE_TEST_ID" />
      </View>
      <View testID="SELECTABLE_CARD_IMAGE_ONLY_ICON_CONTAINER_TEST_ID" style={markPlace}>
        <SelectableMark selected={props.selected} testID="SELECTABLE_CARD_IMAGE_ONLY_ICON_TEST_ID" />
      </View>
    </SelectableFrame>
  );
}

/** For options that are pictures, such as card designs. */
export const SelectableCardsImageOnly = (props: SelectableCardsImageOnlyPropsType) => (
  <SelectableCards {...props} Card={SelectableCardImageOnly} />
);
