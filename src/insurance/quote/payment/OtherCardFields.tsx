import { useState } from 'react';
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { ExpiryField, writeExpiry } from '@/journeys/source/ExpiryField';
import { cardNumberProblem, type OtherCard } from './other-card';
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
    expiry: known ? writeExpiry(known) : '',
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
      <ExpiryField {...field('expiry')} onChangeText={keep('expiry')} />
      <ListField {...field('brand')} label="Bandeira" load={lists.brands} onSelect={keep('brand')} />
      <ListField {...field('issuer')} label="Banco emissor" load={lists.issuers} onSelect={keep('issuer')} />
    </>
  );
}
