import { KovError } from '@/core/errors';
import { KovRNUtils } from '@/core/shell';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { getCurrentDate } from '../shared/customer';
import { dayForBank } from '../shared/dayForBank';
import { inPilot } from '../shared/pilots';
import { AccountOrigin, PAYMENT_ORIGIN } from '../shared/tables';
import { type Consult, isPaidBy, isScheduled, type PixDraft } from './draft';
import { type PaymentBody, verificationDictPayment, verificationManualPayment, verificationQRCodePayment } from './operations';

/** The payment in the words of the bank's payment system. */
export async function paymentBody(draft: PixDraft): Promise<PaymentBody> {
  const { payee, code, source, amount, withdrawal, date, comment, repetition } = draft;
  return {
    pjLogado: KovUser.isPJ(),
    valor: Money.decimal(amount),
    dataPagamento: dayForBank(date),
    textoDescricao: comment.trim(),
    codigoPrioridadePagamento: isScheduled(draft, getCurrentDate()) ? 1 : 0,
    tipoContaOrigem: source?.kind ?? AccountOrigin.AVAILABLE,
    numeroVariacaoPoupanca: source?.variation,
    remoteClick: await KovRNUtils.getTouchType(),
    identificadorBacen: payee.key,
    qrcode: code?.text,
    ...(payee.account && {
      codigoIspb: payee.ispb,
      agencia: payee.account.branch,
      conta: payee.account.number,
      tipoConta: payee.account.type,
      cpfCnpj: payee.document,
      nomeRecebedor: payee.name,
    }),
    valorSaqueTroco: withdrawal ? Money.decimal(withdrawal) : undefined,
    indicadorRecorrente: draft.repeats ? 'S' : 'N',
    dadosRecorrentePeriodicidade: repetition?.frequency,
    dadosRecorrentePrazo: repetition?.count,
    dadosRecorrenteDataFim: repetition?.lastDay,
    endToEndPix: draft.endToEndId,
    gerarNovoIdentificadorPagamento: !draft.endToEndId,
  };
}

/** A code goes before a key, and a key before account data. */
const requestFor = ({ code, payee }: PixDraft) =>
  code ? verificationQRCodePayment : payee.key ? verificationDictPayment : verificationManualPayment;

/** Asks the bank what it would make of exactly this payment. Nothing is paid yet. */
export async function consultPayment(draft: PixDraft): Promise<Consult> {
  const answer = await requestFor(draft)(await paymentBody(draft));
  const { tokenPgr, endToEndPix = draft.endToEndId, valorUsadoChequeEspecial = 0, indicadorExigeSenha } = answer;
  // Without it nobody could find out what became of the payment.
  if (!tokenPgr || !endToEndPix) throw new KovError('Algo deu errado, tente novamente mais tarde.');
  // Credit needs no overdraft, and is always signed.
  const isOwnMoney = isPaidBy(draft, AccountOrigin.AVAILABLE);
  const overdraft = isOwnMoney && inPilot('PIX_BANK_LIMIT') ? Money.cents(valorUsadoChequeEspecial) : 0;
  const needsNoPassword = draft.origin === PAYMENT_ORIGIN.NFC && isOwnMoney && indicadorExigeSenha === 'N';
  return { token: tokenPgr, endToEndId: endToEndPix, overdraft, needsNoPassword };
}
