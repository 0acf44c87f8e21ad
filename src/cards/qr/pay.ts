import type { Navigation } from '@/core/navigation';
import { identifiersIn, withMembers } from '@/core/request';
import { countOf, Money } from '@/core/text';
import { headOf, type Movement } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { showPage } from '../pages';
import { type Card, nameCard } from '../store';
import { type PaymentData, payQrCode } from './operations';

/** For reading only. The bank gets its own names back. */
const readable: (payment: PaymentData) => PaymentData = withMembers({
  nomeEstabelecimento: /^nome/i,
  valor: /^valor/i,
  quantidadeParcelas: /^quantidade/i,
});

export function movementOf(payment: PaymentData): Movement {
  const { valor, nomeEstabelecimento } = readable(payment);
  return { does: 'pay', amount: Money.cents(valor), payee: nomeEstabelecimento };
}

export function detailsOf(payment: PaymentData, card: Card) {
  const { nomeEstabelecimento, quantidadeParcelas: count } = readable(payment);
  return [
    ...fact('Estabelecimento', nomeEstabelecimento),
    ...fact('Cartão', nameCard(card)),
    ...fact('Forma de pagamento', count > 1 ? `Crédito em ${countOf(count, 'parcela')}` : 'Crédito à vista'),
  ];
}

/** Customers may scan a code again. The bank's answer can then differ, for example in the time or the card's limit, but not in this. */
const idOf = (payment: PaymentData) =>
  payment.identificadorTransacao || JSON.stringify([identifiersIn(payment), movementOf(payment)]);

export async function payByCard(payment: PaymentData, card: Card, navigation: Navigation) {
  const done = await signWithCard(card, {
    title: movementOf(payment),
    showsEnding: 'refusal',
    id: () => idOf(payment),
    send: (entradaValidacaoSenha6) => payQrCode({ ...payment, entradaValidacaoSenha6 }),
  });
  if (!done) return;
  const details = [...detailsOf(payment, card), ...fact('Autorização', done.answer.codigoAutorizacao)];
  showPage(navigation, 'FeedbackFlow', { title: 'Pagamento aprovado', amount: headOf(movementOf(payment)).amount, details });
}
