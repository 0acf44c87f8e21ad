/*
 * Collects and checks the details of a card from another bank. The fields show what the customer
 * types from local state, which starts with the earlier values if there are any. On submit,
 * `otherCardSource` turns the form's values, read by the same field names, into a payment source.
 */
import { useState } from 'react';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { ListField } from '@/journeys/asking/ListField';
import { ExpiryField, readExpiry, writeExpiry } from '@/journeys/source/ExpiryField';
import { maskCreditCard, type PaymentOptions } from './payment';

/** A card of another bank, as typed by the customer. */
export interface OtherCard {
  number: string;
  holder: string;
  month: number;
  year: number;
  /** Ids from the insurer's lists. */
  brand: string;
  issuer: string;
}

/** The field itself checks the length. The last digit finds almost all other typing errors. */
export function cardNumberProblem(typed: string): string {
  // Counted from the right, so that the check digit has place 0 whatever the length of the number.
  const digits = [...onlyDigits(typed)].reverse().map(Number);
  // A doubled digit counts as the sum of its digits: 7 gives 14, and 14 % 9 is 5. For 9 the
  // remainder is 0, so 9 is put back, while 0 stays 0. "18" gives 8 + 2 = 10 and passes, "81"
  // gives 1 + 7 = 8 and fails.
  const sum = digits.reduce((total, digit, place) => total + (place % 2 ? (digit * 2) % 9 || (digit && 9) : digit), 0);
  return sum % 10 === 0 ? '' : 'Confira o número do cartão';
}

export function otherCardSource({ number, holder, expiry, brand, issuer }: Values) {
  const item: OtherCard = {
    number: onlyDigits(number),
    holder: holder.trim().toUpperCase(),
    ...readExpiry(expiry),
    brand,
    issuer,
  };
  // The label shows the first and last four digits, but `item` holds the full number.
  return { label: maskCreditCard(item.number), item };
}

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
  // Builds on the former state, so that a change to one field keeps the others.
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
