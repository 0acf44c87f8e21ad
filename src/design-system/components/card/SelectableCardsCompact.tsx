/*
 * Draws options as compact rows, with the selection mark in front of the label. The list hands its
 * props and this card to SelectableCards. Each card keeps only the label for itself and passes the
 * rest on to SelectableFrame.
 */
import { Label } from '../text/Label';
import {
  type SelectableCardProps,
  SelectableCards,
  type SelectableCardsProps,
  SelectableFrame,
  type SelectableItem,
  SelectableMark,
} from './SelectableCards';

export type SelectableCardsCompactItem = SelectableItem;
export type SelectableCardsCompactPropsType = SelectableCardsProps<SelectableCardsCompactItem>;
export type SelectableCardCompactPropsType = SelectableCardProps & Pick<SelectableItem, 'label'>;

const row = { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 8 } as const;

/**
 * The style from the props comes after the row layout, so it wins where both set the same
 * property.
 */
export function SelectableCardCompact({ label, ...props }: SelectableCardCompactPropsType) {
  return (
    <SelectableFrame {...props} label={label} style={[row, props.style]}>
      <SelectableMark selected={props.selected} />
      <Label>{label}</Label>
    </SelectableFrame>
  );
}

/** For options with one or two words. */
export const SelectableCardsCompact = (props: SelectableCardsCompactPropsType) => (
  <SelectableCards {...props} Card={SelectableCardCompact} />
);
