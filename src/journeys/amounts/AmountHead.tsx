import { View } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  amount: string;
  /** The recipient, the payer or the purpose. */
  text?: string | false;
  isCentred?: boolean;
}

/** The large amount above the details of a Pix, a series or a charge. */
export function AmountHead({ amount, text, isCentred }: Props) {
  const style = isCentred ? centred : undefined;
  return (
    <View accessible>
      <Title size="display" style={style}>
        {amount}
      </Title>
      {text ? <Paragraph style={style}>{text}</Paragraph> : null}
    </View>
  );
}

const centred = { textAlign: 'center' } as const;
