import { DateUtil } from '@/core/date';
import { Money, StringUtil } from '@/core/text';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { ANY, type Answer, answer, type Bank, refuse } from '@/sandbox';
import { type Payment, payments } from '../payment/sandbox';
import { maskDocument } from '../shared/document';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import {
  fetchCardPaymentReceipt,
  fetchPaymentReceipt,
  fetchReceiverReceipt,
  getPixReceipt,
  getPixReceiptInSafeMode,
} from './operations';

function paidOne(bank: Bank, endToEndId: string): Payment {
  const payment = payments(bank).get(endToEndId);
  if (payment?.state !== states.PAGO.code) throw refuse(404, 'O comprovante ainda não está pronto');
  return payment;
}

const reais = (cents: number) => `R$ ${Money.format(cents)}`;
const name = (text: string) => StringUtil.captilizeWithExceptions(text);
const when = (moment: Date) => [
  `Data: ${DateUtil.format(moment, 'DD/MM/YYYY')}`,
  `Horário: ${DateUtil.format(moment, 'HH:mm:ss')}`,
];

function linesOf({ endToEndId, from, payee, key, amount, day, paidAt = day, description }: Payment, title: string): string[] {
  return [
    'KOVARA',
    title,
    '------------------------------',
    `Valor: ${reais(amount)}`,
    ...when(paidAt),
    ...(description ? [`Mensagem: ${description}`] : []),
    '------------------------------',
    'Quem recebeu',
    `Nome: ${name(payee.name)}`,
    `Documento: ${maskDocument(payee.document)}`,
    `Instituição: ${name(payee.bank)}`,
    ...(key
      ? [`Chave Pix: ${key === payee.document ? maskDocument(key) : key}`]
      : [`Agência: ${payee.branch}`, `Conta: ${payee.number}`, ...(payee.variation ? [`Variação: ${payee.variation}`] : [])]),
    '------------------------------',
    'Quem pagou',
    `Nome: ${from.owner.name}`,
    `Documento: ${maskDocument(from.owner.document)}`,
    `Agência: ${from.branch}`,
    `Conta: ${from.number}`,
    '------------------------------',
    `Identificação: ${endToEndId}`,
  ];
}

const ofSender = (bank: Bank, endToEndId: string) =>
  issueReceipt(bank, linesOf(paidOne(bank, endToEndId), 'COMPROVANTE DE PIX ENVIADO'));
const byDay = { fields: { dataPagamento: ANY, identificadorBacen: ANY } };

export const answers: Answer[] = [
  answer(fetchPaymentReceipt, ({ body, bank }) => ofSender(bank, body.identificadorBacen), byDay),
  // The older addresses give no token for a file.
  answer(getPixReceipt, ({ body, bank }) => ({ comprovante: ofSender(bank, body.identificadorBacen).comprovante }), byDay),
  answer(
    getPixReceiptInSafeMode,
    ({ body, bank }) => ({ comprovante: ofSender(bank, body.codigoIdentificadorTransacao).comprovante }),
    {
      fields: { codigoIdentificadorTransacao: ANY },
    },
  ),
  answer(fetchReceiverReceipt, ({ body, bank }) =>
    issueReceipt(bank, linesOf(paidOne(bank, body.identificadorBacen), 'COMPROVANTE DE PIX RECEBIDO')),
  ),
  answer(
    fetchCardPaymentReceipt,
    ({ body, bank, customer }) => {
      const { amount, endToEndId } = paidOne(bank, body.codigoIdentificadorPagamentoInstantaneoCartao);
      const bought = customer.cards.flatMap((card) => card.purchases.map((purchase) => ({ card, purchase })));
      const { card, purchase } = bought.find(({ purchase }) => purchase.reference === endToEndId) ?? {};
      if (!card || !purchase) throw refuse(404, 'Este Pix não foi pago com cartão');
      const lines = [
        'KOVARA',
        'PIX NO CARTÃO DE CRÉDITO',
        '',
        `Valor: ${reais(amount)}`,
        `Total na fatura: ${reais(purchase.amount)}`,
        `Cartão: ${card.name}, final ${card.ending}`,
        ...when(purchase.date),
      ];
      return { comprovante: issueReceipt(bank, lines).comprovante };
    },
    { fields: { codigoIdentificadorPagamentoInstantaneoCartao: ANY, dataAutorizacao: ANY } },
  ),
];
