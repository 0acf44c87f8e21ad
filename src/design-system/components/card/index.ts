export { Card, type CardPropsType, CardStyles, type CardStylesType } from './Card';
export { CardIcon, type CardIconPropsType, CardIconStyles, type CardIconStylesType } from './CardIcon';
export { CardImage, type CardImagePropsType, CardImageStyles, type CardImageStylesType } from './CardImage';
export { CardImageBase, type CardImageBasePropsType, CardImageBaseStyles, type CardImageBaseStylesType } from './CardImageBase';
export { CardImageProduct, type CardImageProductPropsType } from './CardImageProduct';
export { CardListRow } from './CardListRow';
export {
  SelectableCardCompact,
  type SelectableCardCompactPropsType,
  SelectableCardsCompact,
  type SelectableCardsCompactItem,
  type SelectableCardsCompactPropsType,
} from './SelectableCardsCompact';
export {
  SelectableCardComplete,
  type SelectableCardCompletePropsType,
  SelectableCardsComplete,
  type SelectableCardsCompleteItem,
  type SelectableCardsCompletePropsType,
} from './SelectableCardsComplete';
export {
  SelectableCardCustom,
  type SelectableCardCustomPropsType,
  SelectableCardsCustom,
  type SelectableCardsCustomItem,
  type SelectableCardsCustomPropsType,
} from './SelectableCardsCustom';
export {
  SelectableCardImageOnly,
  type SelectableCardImageOnlyPropsType,
  SelectableCardsImageOnly,
  type SelectableCardsImageOnlyItem,
  type SelectableCardsImageOnlyPropsType,
} from './SelectableCardsImageOnly';
export {
  SelectableCardSimple,
  type SelectableCardSimplePropsType,
  SelectableCardsSimple,
  type SelectableCardsSimpleItem,
  type SelectableCardsSimplePropsType,
} from './SelectableCardsSimple';
