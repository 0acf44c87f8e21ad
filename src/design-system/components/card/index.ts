export { Card, type CardPropsType, CardStyles, type CardStylesType } from './Card';
export { CardIcon, type CardIconPropsType, CardIconStyles, type CardIconStylesType } from './CardIcon';
export { CardImage, type CardImagePropsType, CardImageStyles, type CardImageStylesType } from './CardImage';
export { CardImageBase, type CardImageBasePropsType, CardImageBaseStyles, type CardImageBaseStylesType } from './CardImageBase';
export { CardImageProduct, type CardImageProductPropsType } from './CardImageProduct';
export { CardListRow } from './CardListRow';
export {
  SelectableCardCompact,
  type SelectableCardCompactPropsType,
  SelectableCardComplete,
  type SelectableCardCompletePropsType,
  SelectableCardCustom,
  type SelectableCardCustomPropsType,
  SelectableCardImageOnly,
  type SelectableCardImageOnlyPropsType,
  SelectableCardSimple,
  type SelectableCardSimplePropsType,
  SelectableCardsCompact,
  type SelectableCardsCompactItem,
  type SelectableCardsCompactPropsType,
  SelectableCardsComplete,
  type SelectableCardsCompleteItem,
  type SelectableCardsCompletePropsType,
  SelectableCardsCustom,
  type SelectableCardsCustomItem,
  type SelectableCardsCustomPropsType,
  SelectableCardsImageOnly,
  type SelectableCardsImageOnlyItem,
  type SelectableCardsImageOnlyPropsType,
  SelectableCardsSimple,
  type SelectableCardsSimpleItem,
  type SelectableCardsSimplePropsType,
} from './SelectableCards';
