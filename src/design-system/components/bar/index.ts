export {
  NavbarHeader,
  NavbarHeader as HeaderToolbar,
  NavbarHeader as NavbarHeaderStatic,
  NavbarHeader as Toolbar,
  type NavbarHeaderPropsTypes,
  type NavbarHeaderPropsTypes as NavbarHeaderStaticPropsTypes,
  NavbarHeaderStyles,
  type NavbarHeaderStylesType,
} from './NavbarHeader';
export {
  NavbarHeaderAnimated,
  type NavbarHeaderAnimatedPropsTypes,
  NavbarHeaderAnimatedStyles,
  type NavbarHeaderAnimatedStylesType,
} from './NavbarHeaderAnimated';
export type { NavbarButton } from './right-buttons';
export { NAVBAR_BOTTOM_SHEET_ID } from './useOverflowMenu';
