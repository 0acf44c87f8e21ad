import { CardImage, type CardImagePropsType } from './CardImage';

export type CardImageProductPropsType = CardImagePropsType;

/** A product's picture is shown whole, however it is shaped. */
export const CardImageProduct = (props: CardImageProductPropsType) => <CardImage imageResizeMode="contain" {...props} />;
