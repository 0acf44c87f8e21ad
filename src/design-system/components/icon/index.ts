export { Avatar, type AvatarPropsType, AvatarStyles, type AvatarStylesType } from './Avatar';
export { Badge, type BadgePropsType, BadgeStyles, type BadgeStylesType } from './Badge';
export { BrandMark } from './BrandMark';
export { Icon, type IconPropsType, type IconSize } from './Icon';
export {
  Illustration,
  type IllustrationPropsType,
  IllustrationStyles,
  type IllustrationStylesType,
  illustrationSizesConst,
} from './Illustration';
export { Image, type ImagePropsType, ImageStyles, type ImageStylesType } from './Image';
export { BrandsStyles, FinancialCategoriesStyles, StatusesStyles } from './icon-colours';
export { type NewsKind, NewsMark } from './NewsMark';
