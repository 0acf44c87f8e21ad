import type { Box } from '@/design-system/box';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovView } from '@/ui-kit/basics/KovView';

interface Props {
  text?: string;
  textStyles?: Box['style'];
  fontSize?: 'small' | 'regularText' | (string & {});
}

const LONGEST = 28;

/** A text that is cut off if it is too long. Screen readers read all of it. */
export function TruncatedLabel({ text, textStyles, fontSize }: Props) {
  if (!text) return null;
  return (
    <KovView style={{ justifyContent: 'center' }}>
      <KovText
        small={fontSize === 'small'}
        regularText={fontSize === 'regularText'}
        accessibilityLabel={text}
        style={[{ textAlign: 'center' }, textStyles]}
      >
        {text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text}
      </KovText>
    </KovView>
  );
}
