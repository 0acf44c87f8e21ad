/*
 * Lets each option bring its own content, which is drawn below the selection mark. SelectableCards
 * gets the list's props together with this card, and SelectableFrame gets the label and the
 * layout.
 */
import type { ReactNode } from 'react';
import {
  type SelectableCardProps,
  SelectableCards,
  type SelectableCardsProps,
  SelectableFrame,
  type SelectableItem,
  SelectableMark,
} from './SelectableCards';

/** Screen readers read the label. */
export interface SelectableCardsCustomItem extends SelectableItem {
  /**
   * The card doesn't draw the label, so text that customers should see has to be in here too.
   */
  children: ReactNode;
}
export type SelectableCardsCustomPropsType = SelectableCardsProps<SelectableCardsCustomItem>;
export type SelectableCardCustomPropsType = SelectableCardProps & Omit<SelectableCardsCustomItem, 'id'>;

const column = { gap: 8, padding: 16 } as const;

export function SelectableCardCustom({ label, children, ...props }: SelectableCardCustomPropsType) {
  return (
    <SelectableFrame {...props} label={label} style={[column, props.style]}>
      <SelectableMark selected={props.selected} />
      {children}
    </SelectableFrame>
  );
}

/** For options that the screen draws itself. */
export const SelectableCardsCustom = (props: SelectableCardsCustomPropsType) => (
  <SelectableCards {...props} Card={SelectableCardCustom} />
);
