export { KovActivityIndicator, type KovActivityIndicatorProps } from './KovActivityIndicator';
export { KovBadge, type KovBadgeProps } from './KovBadge';
export { KovButton, type KovButtonProps } from './KovButton';
export { KovContainer, KovSafeBarsColorsTemplates, type SafeAreaTemplate } from './KovContainer';
export { KovIcon, type KovIconProps } from './KovIcon';
export { KovScrollView } from './KovScrollView';
export { KovText, type KovTextProps } from './KovText';
export { KovTouchable, type KovTouchableProps } from './KovTouchable';
export { KovView, type KovViewProps } from './KovView';
