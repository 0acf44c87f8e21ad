export { Avatar, type AvatarPropsType, AvatarStyles, type AvatarStylesType } from './Avatar';
export { Badge, type BadgePropsType, BadgeStyles, type BadgeStylesType } from './Badge';
export { BrandMark } from './BrandMark';
export { Icon, type IconPropsType, type IconSize } from './Icon';
export { BrandsStyles, FinancialCategoriesStyles, StatusesStyles } from './icon-colours';
