// Everything is exported by name, so that a bundle only contains the components that it uses.
export { getReadableNumberAccessibilityLabel, setFocusToAccessibility } from './accessibility';
export type { Box } from './box';
export { createConstValues, createKitComponent, useForceUpdate } from './component';
export * from './components';
export { ConfigContext, ConfigProvider, createConfig, useConfig } from './config';
export { useFormButtonBehavior, useScreenFormContext } from './form';
export { iconTypes } from './icons/glyphs';
export { SvgTypes } from './icons/illustrations';
export {
  checkRequiredProps,
  type LogEntry,
  onLog,
  type Report,
  reportDeprecation,
  setLogCallback,
  throwError,
  throwWarning,
} from './log';
export { DateClass, DefaultMasks, isVizMask, type Mask, PRE_DEFINED_PATTERNS } from './masks';
export { type Img, SourceController } from './pictures';
export { KovVIZRoot, type KovVIZRootPropsType } from './root';
export { filterBySearch } from './search/filterBySearch';
export {
  CONSTS,
  calcLineHeight,
  colors,
  createStyles,
  defaultTokens,
  getShadowLevelStyle,
  getStatusBarHeight,
  getWindowWidth,
  PrivateTheme,
  removeAllSubstringOccurrences,
  removeLeadingZeros,
  removeLetters,
  SceneVIZ,
  ThemeQuilven,
  type Tokens,
  useStyles,
  useTokens,
  VedaduTheme,
  VelmarTheme,
  verifyRestrictedWords,
} from './theme';
export { createTranslationGettersByNamespace, Translation } from './translations';
export { useTheme } from './useTheme';
