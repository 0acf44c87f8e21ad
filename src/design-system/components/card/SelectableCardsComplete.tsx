/*
 * Draws options as columns with an optional icon, value and description around the label. The list
 * leaves the items to SelectableCards and only supplies the card. The card takes out the fields it
 * draws and passes the other props on to SelectableFrame.
 */
import { View } from 'react-native';
import { useTokens } from '../../theme';
import { Icon } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Title } from '../text/Title';
import {
  type SelectableCardProps,
  SelectableCards,
  type SelectableCardsProps,
  SelectableFrame,
  type SelectableItem,
  SelectableMark,
} from './SelectableCards';

export interface SelectableCardsCompleteItem extends SelectableItem {
  iconName?: string;
  /** Such as the price of a plan. */
  value?: string;
  description?: string;
}
export type SelectableCardsCompletePropsType = SelectableCardsProps<SelectableCardsCompleteItem>;
export type SelectableCardCompletePropsType = SelectableCardProps & Omit<SelectableCardsCompleteItem, 'id'>;

const column = { width: 220, gap: 8, padding: 16 } as const;
/**
 * Pushes the icon and the mark to opposite sides. Without an icon an empty View takes its place,
 * since a single child would move to the left.
 */
const top = { flexDirection: 'row', justifyContent: 'space-between' } as const;

/**
 * The frame's label joins the texts that aren't empty: "Gold" with the value "R$ 10" and no
 * description becomes "Gold, R$ 10".
 */
export function SelectableCardComplete({ iconName, label, value, description, ...props }: SelectableCardCompletePropsType) {
  const tokens = useTokens();
  return (
    <SelectableFrame {...props} label={[label, value, description].filter(Boolean).join(', ')} style={[column, props.style]}>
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
