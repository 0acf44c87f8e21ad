/*
 * Draws options as pictures with the selection mark in the top right corner. The list passes its
 * props and this card to SelectableCards. The label goes to SelectableFrame and isn't drawn.
 */
import { View } from 'react-native';
import type { Img } from '../../pictures';
import { Image } from '../icon/Image';
import {
  type SelectableCardProps,
  SelectableCards,
  type SelectableCardsProps,
  SelectableFrame,
  type SelectableItem,
  SelectableMark,
} from './SelectableCards';

/** Screen readers read the label. */
export interface SelectableCardsImageOnlyItem extends SelectableItem {
  source: Img;
  imageAspectRatio?: 'wide' | 'square';
}
export type SelectableCardsImageOnlyPropsType = SelectableCardsProps<SelectableCardsImageOnlyItem>;
export type SelectableCardImageOnlyPropsType = SelectableCardProps & Omit<SelectableCardsImageOnlyItem, 'id'>;

/**
 * The key type is string, so a lookup can miss, and the card then uses wide. At a width of 200,
 * wide gives a height of 112.5 and square gives 200.
 */
const ratios: Record<string, number> = { wide: 16 / 9, square: 1 };
const frame = { width: 200, overflow: 'hidden' } as const;
/**
 * Takes the mark out of the layout, so it adds no height. It has to come after the picture to lie
 * on top of it.
 */
const markPlace = { position: 'absolute', top: 8, right: 8, borderRadius: 12, backgroundColor: '#FFFFFF' } as const;

/**
 * The frame's testID stands before the other props, so a caller can replace it. The label and
 * style stand after them.
 */
export function SelectableCardImageOnly({
  imageAspectRatio = 'wide',
  label,
  source,
  ...props
}: SelectableCardImageOnlyPropsType) {
  return (
    <SelectableFrame testID="SELECTABLE_CARD_IMAGE_ONLY_CONTAINER_TEST_ID" {...props} label={label} style={[frame, props.style]}>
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
