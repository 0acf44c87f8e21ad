import { DateUtil } from '@/core/date';
import { Money, StringUtil } from '@/core/text';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { ANY, type Answer, answer, refuse } from '@/sandbox';
import { maskDocument } from '../shared/document';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { type Transfer, transferOf } from '../statement/transfers/sandbox';
import {
  fetchCardPaymentReceipt,
  fetchPaymentReceipt,
  fetchReceiverReceipt,
  getPixReceipt,
  getPixReceiptInSafeMode,
  getPixRequestReceipt,
} from './operations';

type Visit = Parameters<typeof transferOf>[0];

function paidOne(visit: Visit, id: string): Transfer {
  const transfer = transferOf(visit, id);
  if (!transfer.hasMoved || transfer.state === states.PENDENTE.code) throw refuse(404, 'O comprovante ainda não está pronto');
  return transfer;
}

const reais = (cents: number) => `R$ ${Money.format(cents)}`;
const name = (text: string) => StringUtil.captilizeWithExceptions(text);
const when = (moment: Date) => [
  `Data: ${DateUtil.format(moment, 'DD/MM/YYYY')}`,
  `Horário: ${DateUtil.format(moment, 'HH:mm:ss')}`,
];

function linesOf({ endToEndId, payer, payee, key, amount, moment, description, state }: Transfer, title: string): string[] {
  return [
    'KOVARA',
    title,
    '------------------------------',
    `Valor: ${reais(amount)}`,
    // What is scheduled has a day, and no time yet.
    ...when(moment).slice(0, state === states.AGENDADO.code ? 1 : 2),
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
    `Nome: ${name(payer.name)}`,
    `Documento: ${maskDocument(payer.document)}`,
    `Agência: ${payer.branch}`,
    `Conta: ${payer.number}`,
    '------------------------------',
    `Identificação: ${endToEndId}`,
  ];
}

function ofSender(visit: Visit, id: string) {
  const transfer = transferOf(visit, id);
  if (transfer.state === states.AGENDADO.code) return issueReceipt(visit.bank, linesOf(transfer, 'COMPROVANTE DE PIX AGENDADO'));
  return issueReceipt(visit.bank, linesOf(paidOne(visit, id), `COMPROVANTE DE PIX ${transfer.refund ? 'DEVOLVIDO' : 'ENVIADO'}`));
}
const ofReceiver = (visit: Visit, id: string) =>
  issueReceipt(visit.bank, linesOf(paidOne(visit, id), 'COMPROVANTE DE PIX RECEBIDO'));
const byDay = { fields: { dataPagamento: ANY, identificadorBacen: ANY } };

export const answers: Answer[] = [
  answer(fetchPaymentReceipt, (visit) => ofSender(visit, visit.body.identificadorBacen), byDay),
  // The older addresses give no token for a file.
  answer(getPixReceipt, (visit) => ({ comprovante: ofSender(visit, visit.body.identificadorBacen).comprovante }), byDay),
  answer(
    getPixReceiptInSafeMode,
    (visit) => ({ comprovante: ofSender(visit, visit.body.codigoIdentificadorTransacao).comprovante }),
    {
      fields: { codigoIdentificadorTransacao: ANY },
    },
  ),
  answer(fetchReceiverReceipt, (visit) => ofReceiver(visit, visit.body.identificadorBacen)),
  answer(getPixRequestReceipt, (visit) => ({
    comprovante: ofReceiver(visit, visit.body.codigoIdentificadorTransacao).comprovante,
  })),
  answer(
    fetchCardPaymentReceipt,
    ({ body, bank, customer }) => {
      const { amount, endToEndId } = paidOne({ bank, customer }, body.codigoIdentificadorPagamentoInstantaneoCartao);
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
