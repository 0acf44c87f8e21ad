import { readSecret, takeSecret } from '@/core/user';
import { askSecret } from '../order/askSecret';
import type { PaymentSource } from './source';

/** Gives the handle of the code. `card` begins with the brand or the number, by which a longer code is known. */
export const askSecurityCode = (card = '') =>
  askSecret({
    title: 'Confirme o CVV',
    text: 'Digite o código de segurança (CVV) situado na parte de trás do cartão.',
    label: 'CVV',
    length: /amex|^3[47]/i.test(card) ? 4 : 3,
  });

/** Asks for the security code of a card that pays at once; other sources come back as they are. Nothing: the customer gave up. */
export async function askCardCode<S extends PaymentSource>(source: S): Promise<S | undefined> {
  if (!source.card || source.inInstalments) return source;
  const cvv = await askSecurityCode(source.card.brand);
  return cvv ? { ...source, cvv } : undefined;
}

/** Before a request: a code that was sent once, or has waited too long, is asked for again. */
export const withCardCode = async <S extends PaymentSource>(source: S): Promise<S | undefined> =>
  source.cvv && readSecret(source.cvv) ? source : askCardCode(source);

/** Gives the code for the one request that carries it, and keeps nothing. */
export const takeCardCode = ({ cvv }: PaymentSource) => (cvv ? takeSecret(cvv) : undefined);

/** For a card that is no longer the chosen one. */
export const forgetCardCode = (source: PaymentSource) => void takeCardCode(source);
