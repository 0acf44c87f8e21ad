import type { Box } from '@/design-system/box';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovView } from '@/ui-kit/basics/KovView';

interface Props {
  text?: string;
  textStyles?: Box['style'];
  fontSize?: 'small' | 'regularText' | (string & {});
}

const LONGEST = 28;

/** A text that may be longer than its line. Read aloud, it is whole. */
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
