/*
 * Turns the draft of a transfer into the body of the authorisation request. The money goes either
 * to the customer's own account or to a chosen payee, and the two exclude each other in the
 * result.
 */
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import type { ChosenPayee } from '@/pix';
import { accountOf, type TransferDraft } from './flow';
import type { AuthorisationRequest, PixDestination } from './operations';

/**
 * Keeps undefined as it is, so that JSON drops the field instead of sending the word "undefined".
 */
const text = (value?: string | number) => (value === undefined ? undefined : String(value));

const formatPixData = (payee: ChosenPayee): PixDestination => ({
  identificadorBacen: payee.identificadorBacen,
  nomeRecebedor: payee.name,
  cpfCnpjRecebedor: text(payee.cpfCnpjDestination),
  codigoInstituicao: text(payee.bankCode),
  numeroAgencia: text(payee.branch),
  numeroConta: text(payee.account),
  codigoTipoConta: text(payee.accountType),
  variacaoPoupanca: text(payee.payerAccountVariation),
  tokenPgr: payee.tokenPgr,
});

/** The date is always today, even if the customer started earlier. */
export function formatRequestParams(draft: TransferDraft): AuthorisationRequest {
  const { brand, amount = 0, message, payee } = draft;
  // Read even if there is a payee. `ofAccount` then blanks all four parts.
  const { branch, branch_digit, number, number_digit } = accountOf(draft);
  // Money for someone else must never end up in the customer's own account, even if the bank overlooks `destinoPix`.
  const ofAccount = (part: unknown) => (payee ? '' : String(part));
  // An amount of 12000 becomes "120.00". A message of only spaces counts as none and gives
  // `false`, while a real one is sent untrimmed.
  return {
    dataPrevistoPagamento: DateUtil.format(KovUser.serverNow(), 'DD.MM.YYYY'),
    numeroMarcaParticipanteOpenbankingDebito: String(brand?.numero),
    textoInformativoPagamentoInstantaneo: message?.trim() ? message : false,
    valorSolicitacaoPagamento: Money.decimal(amount),
    codigoOperacao: 'ITP-P2P',
    numeroAgencia: ofAccount(branch),
    digitoAgencia: ofAccount(branch_digit),
    numeroConta: ofAccount(number),
    digitoConta: ofAccount(number_digit),
    destinoPix: payee && formatPixData(payee),
  };
}
