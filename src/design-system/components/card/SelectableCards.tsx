import type { ComponentType, ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { Box } from '../../box';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { ChoiceGroup } from '../choice/ChoiceGroup';
import type { GroupProps } from '../choice/options';
import { useChoice } from '../choice/useChoice';
import { Icon } from '../icon/Icon';

export interface SelectableItem {
  id: string;
  label: string;
  disabled?: boolean;
}

export interface SelectableCardProps extends Omit<Box, 'children'> {
  selected?: boolean;
  disabled?: boolean;
  onPress?(): void;
}

export interface SelectableCardsProps<Item> extends Omit<GroupProps, 'options' | 'borderless'> {
  items: Item[] | null;
  /** Leave it out if the cards should keep the choice themselves. */
  selectedId?: string;
  /** Called when another card is chosen. */
  onSelect?(id: string): void;
}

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
export type SelectableCardsStylesType = ReturnType<typeof SelectableCardsStyles>;

interface Props<Item> extends SelectableCardsProps<Item> {
  Card: ComponentType<Item & SelectableCardProps>;
}

/** A row of cards. The customer chooses one. */
export function SelectableCards<Item extends SelectableItem>({ Card, selectedId, onSelect, ...props }: Props<Item>) {
  const items = props.items ?? []; // servers send null for an empty list
  const styles = useStyles(SelectableCardsStyles);
  const { ref, chosen, error, press } = useChoice(
    { ...props, options: items },
    { given: selectedId == null ? undefined : [selectedId], onChoose: ([id]) => onSelect?.(id) },
  );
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

interface FrameProps extends SelectableCardProps {
  label?: string;
  children: ReactNode;
}

/** The touchable part of a card. It has no pause after a tap, so the choice can be changed quickly. */
export function SelectableFrame({ selected = false, label, style, ...props }: FrameProps) {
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
  const styles = useStyles(SelectableCardsStyles);
  return (
    <Icon
      name={selected ? 'ui-success' : 'ui-radiobutton-off'}
      color={selected ? styles.mark : styles.emptyMark}
      testID={testID}
    />
  );
}
