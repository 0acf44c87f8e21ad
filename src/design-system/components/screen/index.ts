export { useInsets, useSafeFrame, useScreenPaddings } from './insets';
export { ImageBackground, ScrollView, View } from './primitives';
export {
  ScreenContainer,
  type ScreenContainerPropsType,
  ScreenContainerStyles,
  type ScreenContainerStylesType,
} from './ScreenContainer';
