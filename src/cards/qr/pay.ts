import type { Navigation } from '@/core/navigation';
import { countOf, Money } from '@/core/text';
import { headOf, type Movement } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { newCharge } from '../invoices/model/newCharge';
import { paramsOf } from '../options';
import { showPage } from '../pages';
import { type Card, nameCard } from '../store';
import { type PaymentData, payQrCode } from './operations';

export const qrPaymentOf = ({ valor, nomeEstabelecimento }: PaymentData): Movement => ({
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

export async function payByCard(payment: PaymentData, card: Card, navigation: Navigation) {
  const done = await signWithCard(card, {
    title: qrPaymentOf(payment),
    leave: () => navigation.replace('CardActivity', paramsOf(card)),
    ...newCharge(
      card,
      ({ textoTituloTransacao, valorTransacaoReal, quantidadeParcelaTransacao }) =>
        textoTituloTransacao === payment.nomeEstabelecimento &&
        valorTransacaoReal === payment.valor &&
        (quantidadeParcelaTransacao || 1) === payment.quantidadeParcelas,
      { codigoAutorizacao: '' },
    ),
    send: (entradaValidacaoSenha6) => payQrCode({ ...payment, entradaValidacaoSenha6 }),
  });
  if (!done) return;
  const details = [...detailsOf(payment, card), ...fact('Autorização', done.answer.codigoAutorizacao)];
  showPage(navigation, 'FeedbackFlow', { title: 'Pagamento aprovado', amount: headOf(qrPaymentOf(payment)).amount, details });
}
