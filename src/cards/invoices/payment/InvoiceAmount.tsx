import { View } from 'react-native';
import { type Cents, writeMoney } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

/** Heading of all payment methods. The amount is in cents. */
export const InvoiceAmount = ({ amount, about }: { amount: Cents; about: string }) => (
  <View style={{ gap: 4 }}>
    <Title size="display">{writeMoney(amount)}</Title>
    <Paragraph>{about}</Paragraph>
  </View>
);
