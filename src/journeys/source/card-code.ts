import { takeSecret } from '@/core/user';
import { askSecret } from '../secret/askSecret';
import type { PaymentSource } from './source';

/** If the source is a card that is charged at once, asks for its security code. Resolves to undefined if the customer cancels. */
export async function askCardCode<S extends PaymentSource>(source: S): Promise<S | undefined> {
  if (!source.card || source.inInstalments) return source;
  const cvv = await askSecret({
    title: 'Confirme o CVV',
    text: 'Digite o código de segurança (CVV) situado na parte de trás do cartão.',
    label: 'CVV',
    confirm: 'Confirmar',
    length: /amex/i.test(source.card.brand ?? '') ? 4 : 3,
  });
  return cvv ? { ...source, cvv } : undefined;
}

/** Returns the code for a single request, and deletes it. */
export const takeCardCode = ({ cvv }: PaymentSource) => (cvv ? takeSecret(cvv) : undefined);

/** Call it when the customer chooses another source. */
export const forgetCardCode = (source: PaymentSource) => void takeCardCode(source);
