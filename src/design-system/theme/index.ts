export { activeTheme, changeTheme, SceneVIZ, setNewerLook, type ThemeRecord, useActiveTheme } from './active';
export { CONSTS, getStatusBarHeight, getWindowWidth } from './consts';
export { calcLineHeight, fontFamily, loadFont, textStyle } from './font';
export { hexToRgba } from './hexToRgba';
export type { Palette } from './palette';
export { getShadowLevelStyle } from './shadow';
export { createStyles, registerStyles, type StyleFactory, TokensContext, useStyles, useTokens } from './styles';
export { colors, defaultTokens, PrivateTheme, ThemeQuilven, type Tokens, VedaduTheme, VelmarTheme } from './tokens';
export { removeAllSubstringOccurrences, removeLeadingZeros, removeLetters, verifyRestrictedWords } from './words';
