/*
 * Plays the bank for the batch operations and adds their entry to the sandbox menu. The handlers
 * take batches and payments from the remittance sandbox; the receipt is put together here from the
 * payment's details. The debit parameters come from the customer's first account.
 */
import { inReais } from '@/core/text';
import { ANY, answer, drawPdf, drawPng, type MenuEntry, refuse } from '@/sandbox';
import {
  batchesOf,
  batchRecord,
  dueIn,
  findBatch,
  paymentDetails,
  paymentRecords,
  SIGNATURES_NEEDED,
} from '../remittances/record/sandbox';
import { getBatchDetails, getConsultarParametros, getReceipt, getReleaseDetails, listBatches } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Pagamentos',
    place: 60,
    text: 'Controle de lotes',
    screen: 'BatchControlHome',
    description: 'Situação dos lotes e comprovantes',
    kinds: ['PJ'],
    movesMoney: false,
  },
];

/**
 * Shared by the two operations that address a single payment, whose requests carry both numbers.
 */
const onePayment = { fields: { numeroLote: ANY, numeroLancamento: ANY } };

/**
 * Listing first narrows the customer's batches to the period in the body, then converts them for
 * the current user.
 */
export const answers = [
  answer(listBatches, ({ bank, customer, user, body }) => ({
    listaLotes: dueIn(batchesOf(bank, customer), body).map((batch) => batchRecord(batch, user)),
  })),

  answer(getBatchDetails, ({ bank, customer, user, body }) => {
    // The batch is looked up among those of this customer, and its record and payments are both
    // derived from that one result.
    const batch = findBatch(bank, customer, body.numeroLote);
    return { lote: batchRecord(batch, user), listaLancamentos: paymentRecords(batch) };
  }),

  answer(getReleaseDetails, ({ bank, customer, body }) => paymentDetails(bank, customer, body), onePayment),

  answer(
    getReceipt,
    async ({ bank, asker, customer, body }) => {
      const { dataEfetivaPagamento, nomeBeneficiario, valorLancamento, agenciaDebito, contaDebito } = paymentDetails(
        bank,
        customer,
        body,
      );
      // Only a payment with an effective date has a receipt; the check comes before any drawing,
      // and its text reaches the caller as the error.
      if (!dataEfetivaPagamento) throw refuse(422, 'Este lançamento ainda não foi pago');
      const amount = inReais(valorLancamento);
      // Object.entries keeps the order written here, and the text and both files use this one
      // array, so they show the same facts in the same order.
      const facts = Object.entries({
        Data: dataEfetivaPagamento,
        Favorecido: nomeBeneficiario,
        Pagador: asker.name,
        Agência: agenciaDebito,
        Conta: contaDebito,
        Lote: String(body.numeroLote),
      }).map(([label, value]) => ({ label, value }));
      const document = { title: 'Comprovante de pagamento', amount, blocks: [{ facts }], issuedAt: bank.clock.now() };
      const lines = [
        'KOVARA',
        'COMPROVANTE DE PAGAMENTO',
        `Valor: ${amount}`,
        ...facts.map(({ label, value }) => `${label}: ${value}`),
      ];
      return { texto: lines.join('\n'), imagem: await drawPng(document), pdf: await drawPdf(document) };
    },
    onePayment,
  ),

  answer(
    getConsultarParametros,
    ({
      customer: {
        accounts: [account],
      },
    }) => ({
      quantidadeAssinaturas: SIGNATURES_NEEDED,
      agenciaDebito: account.branch,
      contaDebito: account.number,
    }),
  ),
];
