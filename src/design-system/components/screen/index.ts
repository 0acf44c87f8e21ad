export { AccessibleView } from './AccessibleView';
export { useInsets, useSafeFrame, useScreenPaddings } from './insets';
export { MeasureSizes, useMeasureSizesConfig } from './MeasureSizes';
export { ImageBackground, ScrollView, View } from './primitives';
export { RefreshControl } from './RefreshControl';
export {
  ScreenContainer,
  type ScreenContainerPropsType,
  ScreenContainerStyles,
  type ScreenContainerStylesType,
  ScreenContext,
  type ScreenContextValue,
} from './ScreenContainer';
export {
  ScreenWidthContainer,
  type ScreenWidthContainerPropsType,
  ScreenWidthContainerStyles,
  type ScreenWidthContainerStylesType,
} from './ScreenWidthContainer';
