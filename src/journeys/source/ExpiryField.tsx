/*
 * A field for a card's expiry date, with the functions that turn its "MM/AA" text into numbers and
 * back. The mask shapes what is typed, and `cardExpiryError` judges the result by the bank's
 * clock.
 */
import { KovUser } from '@/core/user';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { keyboards, patternMask } from '@/design-system/masks';

const mask = patternMask(['99/99']);

/** Reads "08/31". */
export const readExpiry = (text: string) => ({ month: Number(text.slice(0, 2)), year: 2000 + Number(text.slice(3)) });

export const writeExpiry = ({ month, year }: ReturnType<typeof readExpiry>) =>
  [month, year % 100].map((part) => String(part).padStart(2, '0')).join('/');

/** Cards are valid until the end of the month printed on them. */
export function cardExpiryError(text: string): string {
  // `readExpiry` cuts at fixed places without checking, so the form has to be tested first.
  if (!/^(0[1-9]|1[0-2])\/\d\d$/.test(text)) return 'Digite o mês e o ano como estão no cartão';
  const { month, year } = readExpiry(text);
  // `Date` counts months from 0, so the printed number means the first day of the next month:
  // "05/26" gives 1 June 2026. For 12 it rolls over into January.
  return new Date(year, month) > KovUser.serverNow() ? '' : 'Cartão vencido';
}

interface Props {
  name: string;
  value?: string;
  onChangeText?(text: string): void;
}

/** For a card of another bank. */
export const ExpiryField = (props: Props) => (
  <FieldInput
    {...props}
    required
    label="Validade"
    placeholder="MM/AA"
    inputProps={keyboards.digits}
    format={mask.format}
    check={cardExpiryError}
  />
);
