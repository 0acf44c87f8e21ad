import type { Navigation } from '@/core/navigation';
import { inReais } from '@/journeys/amounts/amounts';
import { fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { showPage } from '../pages';
import { type Card, nameCard } from '../store';
import { type PaymentData, payQrCode } from './operations';

export const amountOf = ({ valor }: PaymentData) => inReais(valor);

export const detailsOf = ({ nomeEstabelecimento, quantidadeParcelas }: PaymentData, card: Card) => [
  ...fact('Estabelecimento', nomeEstabelecimento),
  ...fact('Cartão', nameCard(card)),
  ...fact('Forma de pagamento', quantidadeParcelas > 1 ? `Crédito em ${quantidadeParcelas} parcelas` : 'Crédito à vista'),
];

export async function payByCard(payment: PaymentData, card: Card, navigation: Navigation) {
  const { identificadorTransacao } = payment;
  const ending = await signWithCard(card, {
    title: `Pagar ${amountOf(payment)}`,
    showsEnding: 'refusal',
    id: () => identificadorTransacao,
    send: (entradaValidacaoSenha6) => payQrCode({ identificadorTransacao, entradaValidacaoSenha6 }),
  });
  if (ending.kind !== 'done') return;
  const details = [...detailsOf(payment, card), ...fact('Autorização', ending.answer.codigoAutorizacao)];
  showPage(navigation, 'FeedbackFlow', { title: 'Pagamento aprovado', amount: amountOf(payment), details }, 'replace');
}
