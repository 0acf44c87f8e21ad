/*
 * Plays the bank's side of these payments in the sandbox. Letters come from the customer's quotas,
 * and a new payment is checked, put at the front of the customer's list and then analysed after a
 * short delay. The analysis changes that same payment object, so the next listing shows the new
 * state. A payment ends as paid or refused, and one for used goods first has its documents
 * returned. Resending them starts a second analysis.
 */
import { shift } from '@/core/date/shift';
import { bankName } from '@/journeys/bank-account/sandbox';
import {
  ANY,
  addressesOf,
  addUp,
  answer,
  type Bank,
  type Customer,
  cents,
  consortium,
  dayText,
  examine,
  reais,
  refuse,
  wireDay,
  writeMoney,
} from '@/sandbox';
import { paySeller, reachesSeller, sellerNamed } from '../../shared/seller/sandbox';
import { assetOf, creditLeft, paymentsOf, shownQuota } from '../sandbox';
import { paidAmount, worthOf } from './letters';
import {
  getAddresses,
  getSellerName,
  insertPayment,
  listCreditLetters,
  listPaymentMethods,
  listPayments,
  resendDocuments,
  sendDocument,
} from './operations';
import { PURPOSES } from './purposes';
import type { CreditLetter, Payment, PaymentRequest } from './records';

const { isSuspended } = consortium;

/**
 * Listed in reverse: with three entries, `ordemTipoPagamento` becomes 3 for services, 2 for used
 * goods and 1 for new ones. The screen has to sort by it.
 */
const METHODS = [
  [PURPOSES.SERVICE, 'Serviço ou reforma', 'De uma empresa ou de um profissional'],
  [PURPOSES.USED, 'Bem usado', 'De uma loja ou de uma pessoa'],
  [PURPOSES.NEW, 'Bem novo', 'De uma loja, com nota fiscal'],
];
const ANALYSIS_SECONDS = 3;
/** The state of addresses that still need proof. */
const AWAITS_PROOF = 2;

/** Nothing can be paid with a letter while an instalment of its quota is missing. */
const lettersOf = (bank: Bank, customer: Customer) =>
  customer.quotas.flatMap((quota): CreditLetter[] => {
    const { numeroAutorizacaoFaturamento: letter, codigoGrupo, codigoCota, textoBem, textoTipoGrupo } = shownQuota(bank, quota);
    const asset = assetOf(quota);
    // In cents, while `valorBem` is in reais. For a letter of 50,000 reais, 3,000,000 cents left
    // give a `valorDisponivel` of 30,000, but 5,000,000 leave it out, and `worthOf` then falls
    // back to the full value.
    const left = creditLeft(quota);
    // Quotas without a letter and letters that are used up are left out too.
    if (!letter || left === 0 || isSuspended(quota)) return [];
    return [
      {
        codigoGrupo,
        numeroCota: codigoCota,
        numeroAutorizacaoFaturamento: letter,
        valorBem: asset.valorBem,
        valorDisponivel: left < cents(asset.valorBem) ? reais(left) : undefined,
        numeroContratoOperacao: letter * 10,
        codigoBem: asset.codigoBem,
        textoBem,
        textoTipoGrupo,
      },
    ];
  });

/** After so many days the purchase is over, and its money can pay another one. */
const DAYS_TO_RESEND = 30;

/** Makes every state reachable: documents for used goods are returned once, and sellers whose account doesn't exist are refused. */
function analyse(bank: Bank, customer: Customer, payment: Payment, isFirst: boolean) {
  // Also clears the reason of an earlier return, which would otherwise stay visible during the
  // second analysis.
  Object.assign(payment, { codigoEstadoSolicitacao: 'EM_ANALISE', textoMotivo: undefined });
  const opens = { opr: 'ConsortiumQuotas' };
  // Sets the state and returns the message for the customer, so that callers can refuse and report
  // in one step.
  function refused(mensagem: string) {
    Object.assign(payment, { codigoEstadoSolicitacao: 'RECUSADO', textoMotivo: mensagem });
    return { titulo: 'Consórcio: pagamento recusado', mensagem, opens };
  }
  examine(bank, customer, ANALYSIS_SECONDS, () => {
    // Only the first analysis returns documents. Without `isFirst`, a payment for used goods would
    // be returned after every resend and never be paid.
    if (isFirst && payment.codigoTipoPagamento === PURPOSES.USED) {
      const until = dayText(shift(bank.clock.now(), DAYS_TO_RESEND, 'd'));
      const mensagem = `Não conseguimos ler o contrato. Envie uma imagem mais nítida até ${until}.`;
      Object.assign(payment, { codigoEstadoSolicitacao: 'DOCUMENTO_DEVOLVIDO', textoMotivo: mensagem });
      // This check runs when the 30 days are over, even if the documents have arrived. It refuses
      // only a payment that is still waiting; a resend has already changed the state, and a second
      // analysis can't set it back to returned.
      examine(bank, customer, DAYS_TO_RESEND * 86_400, () =>
        payment.codigoEstadoSolicitacao === 'DOCUMENTO_DEVOLVIDO' ? refused('O contrato não chegou no prazo.') : undefined,
      );
      return { titulo: 'Consórcio: documento devolvido', mensagem, opens };
    }
    const { codigoBanco: bankCode, agencia: agency, conta: account, numeroCpfCnpj: document } = payment;
    const seller = { bankCode, agency, account, document };
    // Comes before the state changes to paid, so a seller whose account isn't found gets no money.
    if (!reachesSeller(bank, seller)) return refused('O banco do vendedor não encontrou esta conta.');
    payment.codigoEstadoSolicitacao = 'PAGO';
    // Only the part from the letters reaches the seller here, as the customer pays the entrance
    // directly.
    const amount = cents(paidAmount(payment));
    const sale = { amount, description: 'Venda por consórcio', counterpart: customer.mainHolder.name };
    paySeller(bank, seller, sale);
    return { titulo: 'Consórcio: vendedor pago', mensagem: `Sua carta de crédito pagou ${writeMoney(amount)}.`, opens };
  });
}

/**
 * Throws on the first rule that the request breaks. It compares with the letters as they are now,
 * so credit used up by an earlier payment no longer counts.
 */
function check(bank: Bank, customer: Customer, request: PaymentRequest) {
  // Each letter only counts once, however often the request names it.
  const parts = lettersOf(bank, customer).map((letter) => {
    const used = request.listaCartaCredito.find((each) => each.numeroCartaCredito === letter.numeroAutorizacaoFaturamento);
    // A letter that the request doesn't name contributes 0.
    const part = cents(used?.valorUtilizadoCartaCredito ?? 0);
    if (part > worthOf(letter)) throw refuse(422, 'A carta não tem este valor');
    return part;
  });
  const paid = cents(paidAmount(request));
  // The parts must match to the cent: for a price of 50,000 reais and an entrance of 10,000,
  // letters with 25,000 and 15,000 pass. A letter that the customer doesn't have adds nothing to
  // `parts`, so the sum falls short. A payment of 0 is refused as well.
  if (!paid || addUp(parts) !== paid) throw refuse(422, 'As cartas não pagam este valor');
  if (!request.listaDocumento.length) throw refuse(422, 'Envie os documentos da compra');
  // Addresses that await proof are sent with -1, which ends up here if the customer doesn't update
  // them.
  if (request.codigoMunicipio < 0) throw refuse(422, 'Atualize seu endereço');
}

/**
 * Both counters are raised before use, so the first document gets 3101 and the first payment
 * 61,201.
 */
const received = (bank: Bank) => bank.records('supplier documents', () => ({ last: 3100, payments: 61_200 }));

export const answers = [
  answer(listPaymentMethods, ({ bank, customer }) => {
    if (lettersOf(bank, customer).length === 0)
      throw refuse(422, 'Não há carta de crédito disponível', { codigoMensagem: 6042561 });
    return {
      listaTipoPagamento: METHODS.map(([codigoTipoPagamento, nomeTipoPagamento, textoDescricaoTipoPagamento], place) => ({
        codigoTipoPagamento,
        nomeTipoPagamento,
        textoDescricaoTipoPagamento,
        ordemTipoPagamento: METHODS.length - place,
      })),
    };
  }),
  answer(listCreditLetters, ({ bank, customer }) => ({ listaCartaCredito: lettersOf(bank, customer) })),
  answer(getAddresses, ({ customer }) => ({
    listaEndereco: addressesOf(customer).map((address) => ({
      nrSeqlS: address.numeroSequencialEndereco,
      txTipoEndS: address.textoTipoEndereco,
      txLgrS: address.textoLogradouro,
      txCmptS: address.textoComplemento,
      txBaiS: address.textoBairro,
      nomeMunicipio: address.textoMunicipioEndereco,
      siglaUf: address.siglaUf,
      codigoMunicipio: address.codigoNotificacao === AWAITS_PROOF ? -1 : address.codigoMunicipioEndereco,
    })),
  })),
  answer(getSellerName, ({ bank, body }) => ({ nome: sellerNamed(bank, body.numeroCpfCnpj).name }), {
    fields: { numeroCpfCnpj: ANY },
  }),
  answer(sendDocument, ({ bank }) => ({ numeroDocumento: ++received(bank).last }), {
    fields: { textoConteudo: ANY, textoExtensao: ANY },
  }),
  answer(
    insertPayment,
    ({ bank, customer, body }) => {
      const request: PaymentRequest = JSON.parse(body.input);
      // Has to come before the payment gets a number and enters the list, so that a refused
      // request leaves no trace.
      check(bank, customer, request);
      // The bank's own fields follow the spread and win over fields of the same name in the
      // request. The bank code is padded to three digits for the lookup, so 1 becomes "001".
      const payment: Payment = {
        ...request,
        numeroSolicitacao: ++received(bank).payments,
        dataSolicitacao: wireDay(bank.clock.now()),
        nomeBanco: bankName(String(request.codigoBanco).padStart(3, '0')),
        codigoEstadoSolicitacao: 'EM_ANALISE',
      };
      paymentsOf(customer).unshift(payment);
      analyse(bank, customer, payment, true);
      return { indicadorRegistroSolicitacaoPagamento: 'S' };
    },
    { fields: { input: ANY } },
  ),
  answer(listPayments, ({ customer }) => ({ listaSolicitacao: paymentsOf(customer) })),
  answer(
    resendDocuments,
    ({ bank, customer, body }) => {
      const payment = paymentsOf(customer).find(({ numeroSolicitacao }) => numeroSolicitacao === body.numeroSolicitacao);
      // Refuses unknown numbers too. A repeated resend also fails here, because the first one has
      // already moved the payment on to `EM_ANALISE`.
      if (payment?.codigoEstadoSolicitacao !== 'DOCUMENTO_DEVOLVIDO') throw refuse(422, 'Este pagamento não espera documentos');
      const letters = payment.listaCartaCredito.map(({ numeroCartaCredito }) => numeroCartaCredito);
      // Only quotas whose letter pays for this purchase matter; another suspended quota doesn't
      // block it.
      if (customer.quotas.some((quota) => quota.letter && letters.includes(quota.letter) && isSuspended(quota)))
        throw refuse(422, 'Uma cota desta compra está suspensa', { providencia: 'Pague antes a parcela em atraso.' });
      // Replaces the old numbers instead of adding to them. The resend screen looks for its
      // numbers in this list.
      payment.listaDocumento = body.listaDocumento;
      analyse(bank, customer, payment, false);
    },
    { fields: { numeroSolicitacao: ANY, listaDocumento: ANY } },
  ),
];
