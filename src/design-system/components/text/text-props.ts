import type { TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import type { Box } from '../../box';

/** "\n" in the text starts a new line. */
export interface TextProps extends Box {
  color?: string;
  numberOfLines?: number;
}

/** Styles that apply to the text. All others apply to its container. */
const TEXT_STYLE_PROPS = [
  'textAlign',
  'textAlignVertical',
  'textDecorationLine',
  'textShadowColor',
  'textShadowOffset',
  'textShadowRadius',
  'maxWidth',
] as const;

export function textStyleOf(style: Box['style']): TextStyle | undefined {
  if (!style) return undefined;
  const flat = StyleSheet.flatten(style);
  return Object.fromEntries(TEXT_STYLE_PROPS.filter((name) => flat[name] !== undefined).map((name) => [name, flat[name]]));
}
