export { Button, type ButtonPropsType } from './Button';
export { ButtonStyles, type ButtonStylesType } from './ButtonBase';
export { IconAction, type IconActionPropsType, IconActionStyles, type IconActionStylesType } from './IconAction';
export { IconButton, type IconButtonPropsType, IconButtonStyles, type IconButtonStylesType } from './IconButton';
export {
  LinkNavigation,
  type LinkNavigationPropsType,
  LinkNavigationStyles,
  type LinkNavigationStylesType,
} from './LinkNavigation';
export { type PressProps, Touchable, type TouchableProps } from './Touchable';
