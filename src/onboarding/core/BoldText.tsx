import { Text } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { boldPieces } from './texts';

const bold = { fontWeight: '700' } as const;

/** A paragraph in which text between two asterisks is bold. */
export const BoldText = ({ children }: { children: string }) => (
  <Paragraph>
    {boldPieces(children).map(({ key, text, isBold }) => (
      <Text key={key} style={isBold && bold}>
        {text}
      </Text>
    ))}
  </Paragraph>
);
