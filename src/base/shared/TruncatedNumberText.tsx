import type { Box } from '@/design-system/box';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovView } from '@/ui-kit/basics/KovView';

interface Props {
  number?: string | number;
  textStyles?: Box['style'];
  fontSize?: 'regularText' | (string & {});
}

const LONGEST = 28;

/** A number of a document or a contract, which may be longer than its line. */
export function TruncatedNumberText({ number, textStyles, fontSize }: Props) {
  const text = String(number ?? '');
  if (!text) return null;
  return (
    <KovView style={{ justifyContent: 'center' }}>
      <KovText bold regularText={fontSize === 'regularText'} accessibilityLabel={text} style={textStyles}>
        {text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text}
      </KovText>
    </KovView>
  );
}
