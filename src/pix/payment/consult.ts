import { inPilot } from '@/core/features';
import { answerAtHand, optional } from '@/core/query';
import { inLogin } from '@/core/request';
import { KovRNUtils } from '@/core/shell';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { listClientKeys } from '../keys/operations';
import { documentIn } from '../keys/queries';
import { dayForBank } from '../shared/dayForBank';
import { reserveIdentifier } from '../shared/end-to-end/reserveIdentifier';
import { addressFor } from '../shared/gateway';
import { givesCashBack, parseTransactionPaymentType } from '../shared/operation';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { AccountOrigin, PAYMENT_ORIGIN } from '../shared/tables';
import { type Consult, isPaidBy, isScheduled, type PixDraft, termsOf } from './draft';
import {
  consultPixTransfer,
  consultRefund,
  type PaymentBody,
  verificationDictPayment,
  verificationManualPayment,
  verificationQRCodePayment,
} from './operations';

/** Like older shells, a phone that can't tell must still be able to pay. */
const touchType = () => KovRNUtils.getTouchType().catch(() => '');

/** The payment in the format of the bank's payment system. */
export async function paymentBody(draft: PixDraft): Promise<PaymentBody> {
  const { payee, code, source, amount, withdrawal, date, comment, repetition } = draft;
  return {
    pjLogado: KovUser.isPJ(),
    valor: Money.decimal(amount),
    dataPagamento: dayForBank(date),
    textoDescricao: comment.trim(),
    codigoPrioridadePagamento: isScheduled(draft) ? 1 : 0,
    tipoContaOrigem: source?.kind ?? AccountOrigin.AVAILABLE,
    numeroVariacaoPoupanca: source?.variation,
    remoteClick: pixProfile().tellsTouch ? await inLogin(touchType()) : undefined,
    tokenPgr: code?.token ?? payee.token,
    identificadorBacen: payee.key,
    qrcode: code?.text,
    ...(payee.account && {
      codigoIspb: payee.ispb,
      agencia: payee.account.branch,
      conta: payee.account.number,
      tipoConta: payee.account.type,
      variacaoPoupanca: payee.account.variation,
      cpfCnpj: payee.document,
      nomeRecebedor: payee.name,
    }),
    valorSaqueTroco: withdrawal ? Money.decimal(withdrawal) : undefined,
    ...(draft.refundOf && {
      identificadorPagamentoOriginal: draft.refundOf,
      indicadorDevolucaoRetirada: givesCashBack(draft.operation) ? 'S' : 'N',
      codigoTipoFinalidadeTransacao: parseTransactionPaymentType(draft.operation),
    }),
    indicadorRecorrente: draft.repeats ? 'S' : 'N',
    dadosRecorrentePeriodicidade: repetition?.frequency,
    dadosRecorrentePrazo: repetition?.count,
    dadosRecorrenteDataFim: repetition?.lastDay,
    endToEndPix: draft.endToEndId,
    // Otherwise the bank uses our identifier, so that we find the payment again if its answer is lost.
    gerarNovoIdentificadorPagamento: (draft.wasRefused && !draft.endToEndId) || draft.origin === PAYMENT_ORIGIN.NFC,
  };
}

function requestFor({ code, payee, refundOf }: PixDraft) {
  if (refundOf) return consultRefund;
  const { hasOlderServices, cashPilot } = pixProfile();
  if (hasOlderServices) return addressFor(consultPixTransfer, { pilot: passesPilot(cashPilot) });
  // A code has priority over a key, and a key over an account.
  return code ? verificationQRCodePayment : payee.key ? verificationDictPayment : verificationManualPayment;
}

/** Without the customer's document, the bank may still accept the payment. */
const findPayer = async () => documentIn((await optional(answerAtHand(listClientKeys, { numeroChamado: 1 }))) ?? {});

/** Asks the bank to check the payment and calculate its costs. Nothing is paid yet. */
export async function consultPayment(draft: PixDraft): Promise<Consult> {
  const purpose = { date: draft.date, isRefund: Boolean(draft.refundOf), findPayer };
  const reserved = draft.endToEndId ?? (await reserveIdentifier(purpose));
  const body = { ...(await paymentBody(draft)), endToEndPix: reserved };
  const answer = await requestFor(draft)(body);
  const { tokenPgr, valorUsadoChequeEspecial = 0 } = answer;
  const endToEndId = answer.endToEndPix || reserved;
  // Only the older operation supports repeated payments. It comes last, so that no other check makes the bank forget the series.
  if (draft.repetition) {
    await addressFor(consultPixTransfer, { pilot: inPilot('PIX_DICT_ESTATISTICA') })({ ...body, endToEndPix: endToEndId });
  }
  // Payments by loan or card don't use the overdraft.
  const overdraft =
    isPaidBy(draft, AccountOrigin.AVAILABLE) && inPilot('PIX_BANK_LIMIT') ? Money.cents(valorUsadoChequeEspecial) : 0;
  return { terms: termsOf(draft), token: tokenPgr, endToEndId, overdraft };
}
