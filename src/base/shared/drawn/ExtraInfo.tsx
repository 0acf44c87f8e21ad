import type { Box } from '@/design-system/box';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovView } from '@/ui-kit/basics/KovView';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface Props {
  textContent: string;
  /** Replace the standard styles of the text and its container. */
  style?: Box['style'];
  viewStyle?: Box['style'];
}

/** An explanation below another element. */
export const ExtraInfo = ({ textContent, style, viewStyle }: Props) => (
  <KovView style={viewStyle ?? { flexDirection: 'row', paddingTop: 10, paddingLeft: 20, paddingRight: 30, paddingBottom: 40 }}>
    <KovText
      body2
      style={style ?? { flexShrink: 1, fontSize: 14, lineHeight: 24, letterSpacing: 0.25, color: KovColors.BlackSecondary }}
    >
      {textContent}
    </KovText>
  </KovView>
);
