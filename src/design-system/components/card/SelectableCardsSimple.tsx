/*
 * Draws options as narrow columns: the mark, the label and, if there is one, a description. The
 * list only connects SelectableCards with this card, which passes what it doesn't draw on to
 * SelectableFrame.
 */
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import {
  type SelectableCardProps,
  SelectableCards,
  type SelectableCardsProps,
  SelectableFrame,
  type SelectableItem,
  SelectableMark,
} from './SelectableCards';

export interface SelectableCardsSimpleItem extends SelectableItem {
  description?: string;
}
export type SelectableCardsSimplePropsType = SelectableCardsProps<SelectableCardsSimpleItem>;
export type SelectableCardSimplePropsType = SelectableCardProps & Omit<SelectableCardsSimpleItem, 'id'>;

const column = { width: 156, gap: 8, padding: 12 } as const;

/**
 * The frame's label includes the description after a comma. Without a description, filter drops
 * the empty entry, so no comma is left at the end.
 */
export function SelectableCardSimple({ label, description, ...props }: SelectableCardSimplePropsType) {
  return (
    <SelectableFrame {...props} label={[label, description].filter(Boolean).join(', ')} style={[column, props.style]}>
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
