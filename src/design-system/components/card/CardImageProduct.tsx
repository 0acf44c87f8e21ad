import { CardImage, type CardImagePropsType } from './CardImage';

export type CardImageProductPropsType = CardImagePropsType;

/** Products have pictures of all shapes, so the whole picture is shown. */
export const CardImageProduct = (props: CardImageProductPropsType) => <CardImage imageResizeMode="contain" {...props} />;
