import { View } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  amount: string;
  /** The recipient, the payer or the purpose. */
  text?: string | false;
}

/** The large amount above the details of a Pix, a series or a charge. */
export const AmountHead = ({ amount, text }: Props) => (
  <View accessible>
    <Title size="display">{amount}</Title>
    {text ? <Paragraph>{text}</Paragraph> : null}
  </View>
);
