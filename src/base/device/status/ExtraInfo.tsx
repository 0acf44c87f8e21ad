/*
 * Draws a text in a row. Each style passed in replaces its default as a whole, so a caller that
 * sets only a colour also loses the font size and the shrinking.
 */
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface Props {
  textContent: string;
  /** Take the place of the text's and the block's own look. */
  style?: Box['style'];
  viewStyle?: Box['style'];
}

export const ExtraInfo = ({ textContent, style, viewStyle }: Props) => (
  <View style={viewStyle ?? { flexDirection: 'row' }}>
    <KovText
      style={style ?? { flexShrink: 1, fontSize: 14, lineHeight: 24, letterSpacing: 0.25, color: KovColors.BlackSecondary }}
    >
      {textContent}
    </KovText>
  </View>
);
