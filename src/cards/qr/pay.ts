import type { Navigation } from '@/core/navigation';
import { countOf, Money } from '@/core/text';
import { headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { paramsOf } from '../options';
import { showPage } from '../pages';
import { type Card, nameCard } from '../store';
import { requestTimeline } from '../timeline/operations';
import { type PaymentData, payQrCode } from './operations';

export const movementOf = ({ valor, nomeEstabelecimento }: PaymentData): Movement => ({
  does: 'pay',
  amount: Money.cents(valor),
  payee: nomeEstabelecimento,
});

export function detailsOf({ nomeEstabelecimento, quantidadeParcelas: count }: PaymentData, card: Card) {
  return [
    ...fact('Estabelecimento', nomeEstabelecimento),
    ...fact('Cartão', nameCard(card)),
    ...fact('Forma de pagamento', count > 1 ? `Crédito em ${countOf(count, 'parcela')}` : 'Crédito à vista'),
  ];
}

/** The timeline doesn't number its entries, so equal payments are told apart by their place. */
const findPayments = async ({ nomeEstabelecimento, valor }: PaymentData, { numeroContaCartao }: Card) =>
  (await requestTimeline({ numeroContaCartao }))
    .filter((each) => each.textoTituloTransacao === nomeEstabelecimento && each.valorTransacaoReal === valor)
    // Without the code that the lost answer contained.
    .map((_, place) => ({ place, codigoAutorizacao: '' }));

export async function payByCard(payment: PaymentData, card: Card, navigation: Navigation) {
  const done = await signWithCard(card, {
    title: movementOf(payment),
    leave: () => navigation.replace('CardActivity', paramsOf(card)),
    ...newIn(
      () => findPayments(payment, card),
      ({ place }) => place,
      () => true,
    ),
    send: (entradaValidacaoSenha6) => payQrCode({ ...payment, entradaValidacaoSenha6 }),
  });
  if (!done) return;
  const details = [...detailsOf(payment, card), ...fact('Autorização', done.answer.codigoAutorizacao)];
  showPage(navigation, 'FeedbackFlow', { title: 'Pagamento aprovado', amount: headOf(movementOf(payment)).amount, details });
}
