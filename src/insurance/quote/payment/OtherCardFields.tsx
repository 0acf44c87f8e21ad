import { useState } from 'react';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { TextField } from '@/design-system/components/field/TextField';
import { keyboards } from '@/design-system/masks';
import { ListField } from '@/journeys/asking/ListField';
import { cardNumberProblem, expiryProblem, type OtherCard, writeExpiry } from './other-card';
import type { PaymentOptions } from './payment';

interface Props {
  lists: NonNullable<PaymentOptions['otherCard']>;
  /** The values that the customer typed earlier. */
  known?: OtherCard;
}

export function OtherCardFields({ lists, known }: Props) {
  const [card, setCard] = useState({
    number: known?.number ?? '',
    holder: known?.holder ?? '',
    expiry: known ? writeExpiry(String(known.month * 100 + (known.year % 100)).padStart(4, '0')) : '',
    brand: known?.brand,
    issuer: known?.issuer,
  });
  const keep = (name: keyof typeof card) => (text: string) => setCard((former) => ({ ...former, [name]: text }));
  const field = (name: keyof typeof card) => ({ name, value: card[name], required: true });
  return (
    <>
      <TextField
        {...field('number')}
        label="Número do cartão"
        type="creditCard"
        onChangeText={keep('number')}
        customValidation={cardNumberProblem}
      />
      <TextField {...field('holder')} label="Nome impresso no cartão" maxLength={26} onChangeText={keep('holder')} />
      <FieldInput
        {...field('expiry')}
        label="Validade"
        placeholder="MM/AA"
        format={writeExpiry}
        check={(text) => expiryProblem(text)}
        inputProps={keyboards.digits}
        onChangeText={keep('expiry')}
      />
      <ListField {...field('brand')} label="Bandeira" load={lists.brands} onSelect={keep('brand')} />
      <ListField {...field('issuer')} label="Banco emissor" load={lists.issuers} onSelect={keep('issuer')} />
    </>
  );
}
