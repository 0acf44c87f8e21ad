import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { poll } from '@/journeys/order/poll';
import { getPaymentStatusByInt, isRefused, PaymentState, PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import { AccountOrigin } from '../shared/tables';
import { paymentBody } from './consult';
import { type Consult, isPaidBy, type Outcome, type PixDraft } from './draft';
import {
  consultPaymentState,
  type ExecutionAnswer,
  type ExecutionBody,
  type PaymentStateAnswer,
  remitCDCPayment,
  remitCreditCardPayment,
  remitPayment,
  remitPIIPayment,
} from './operations';

const { DESCONHECIDO, PENDENTE } = PIX_ESTADO_PAGAMENTOS;

/** The bank has taken the payment in and then refused it. */
export class StatePaymentError extends KovError {
  constructor(
    readonly state: number,
    text = 'Este Pix não foi realizado.',
  ) {
    super(text);
  }
}

export const NOT_SENT = 'O Pix não foi enviado. Confira sua conexão e tente de novo.';
/** An earlier order may still arrive. Trying again is safe, for both bear one identifier. */
export const STILL_UNCERTAIN =
  'Ainda não sabemos se este Pix foi enviado. Confira sua conexão e tente de novo: ele não será pago duas vezes.';

/** The bank hasn't heard of the payment. The order may still be on its way. */
export class PaymentNotSent extends KovError {
  constructor(readonly endToEndId: string) {
    super(NOT_SENT);
  }
}

/** The bank's newest word differs from what the customer has read. */
export class TermsChanged extends KovError {
  constructor() {
    super('As condições deste Pix mudaram. Confira e confirme de novo.');
  }
}

/** Whether it costs what the customer has read: the receiver can change a charge, and the account's balance what is borrowed. */
export const isAsShown = (shown: PixDraft, ready: PixDraft) =>
  shown.amount === ready.amount && (shown.consult?.overdraft ?? 0) === (ready.consult?.overdraft ?? 0);

/**
 * Has the bank carry the payment out, and follows it for a while. Fails only when it is certain that nothing was paid.
 * When nobody can tell, the state is unknown: the payment has to be looked after before another is offered.
 */
export async function pay(draft: PixDraft & { consult: Consult }, password?: string): Promise<Outcome> {
  if (lacksTerms(draft)) throw new KovError('Volte e escolha de novo como pagar este Pix.');
  const answer = await send(draft, password);
  const endToEndId = answer?.endToEndPix ?? draft.consult.endToEndId;
  const told = getPaymentStatusByInt(answer?.estadoPagamento).code;
  const state = told === PaymentState.PAID ? told : await followPayment(endToEndId, told);
  return { endToEndId, state, moment: answer?.timestampAtual, creditReceipt: answer?.comprovanteCDC };
}

/** Nobody borrows without having chosen the plan or the card. */
const lacksTerms = (draft: PixDraft) =>
  (isPaidBy(draft, AccountOrigin.CDC) && !draft.instalments) || (isPaidBy(draft, AccountOrigin.CREDIT_CARD) && !draft.card);

/** Gives nothing when the answer was lost. */
async function send(draft: PixDraft & { consult: Consult }, password?: string): Promise<ExecutionAnswer | undefined> {
  const body = await executionBody(draft);
  try {
    return await remitFor(draft)(body, password);
  } catch (failure) {
    const { outcomeUnknown, code } = failure as KovError;
    // Also a server that reports an error of its own may have paid before.
    if (outcomeUnknown || Number(code) >= 500) return undefined;
    throw failure;
  }
}

const remits = {
  [AccountOrigin.AVAILABLE]: remitPayment,
  [AccountOrigin.CDC]: remitCDCPayment,
  [AccountOrigin.CREDIT_CARD]: remitCreditCardPayment,
};
const remitFor = ({ source, consult }: PixDraft) =>
  consult?.needsNoPassword ? remitPIIPayment : remits[source?.kind ?? AccountOrigin.AVAILABLE];

async function executionBody(draft: PixDraft & { consult: Consult }): Promise<ExecutionBody> {
  const { consult, instalments, debits, card } = draft;
  const flag = (isOn?: boolean) => (isOn === undefined ? undefined : isOn ? 'S' : 'N');
  return {
    ...(await paymentBody(draft)),
    tokenPgr: consult.token,
    endToEndPix: consult.endToEndId,
    gerarNovoIdentificadorPagamento: false,
    quantidadeParcela: instalments?.count,
    codigoLinhaCredito: instalments?.creditLine,
    indicadorUtilizarLimite: flag(debits?.usesOverdraft),
    indicadorDebitarVencidas: flag(debits?.paysOverdue),
    identificadorCartao: card?.cardId,
  };
}

/**
 * Another try needs the bank's word anew. A payment that was refused has used its identifier up. One whose order may still
 * arrive keeps it until the bank has refused the payment itself, so that the two can't both be paid.
 */
export function afterRefusal(refusal: Error, { endToEndId, mayArrive }: PixDraft): Partial<PixDraft> {
  if (refusal instanceof PaymentNotSent) return { consult: undefined, endToEndId: refusal.endToEndId, mayArrive: true };
  const isOpen = mayArrive && !(refusal instanceof StatePaymentError);
  return { consult: undefined, endToEndId: isOpen ? endToEndId : undefined, mayArrive: isOpen };
}

/** How often and how fast the bank is asked; the server can change both. */
export const getPollParams = () => ({
  count: Number(FeatureFlag.getFeatureValue('PixPollQtdMax')) || 5,
  interval: Number(FeatureFlag.getFeatureValue('PixPollPer')) || 1500,
});

const isSettled = ({ codigoTipoEstado }: PaymentStateAnswer) =>
  ![PENDENTE, DESCONHECIDO].includes(getPaymentStatusByInt(codigoTipoEstado));

/**
 * Asks for the state until the payment is more than under way, and gives what is known in the end: `told` when there is no
 * better. A refusal fails with the bank's words.
 */
export async function followPayment(endToEndId: string, told: number = DESCONHECIDO.code): Promise<number> {
  const ask = () => consultPaymentState({ codigoIdentificadorPagamento: endToEndId });
  const { codigoTipoEstado, textoComplementarErro } = await poll(ask, isSettled, getPollParams()).catch((failure) => {
    if (told === DESCONHECIDO.code && failure.code === '404') throw new PaymentNotSent(endToEndId);
    return { codigoTipoEstado: told, textoComplementarErro: undefined };
  });
  const { code } = getPaymentStatusByInt(codigoTipoEstado);
  if (isRefused(code)) throw new StatePaymentError(code, textoComplementarErro);
  return code === DESCONHECIDO.code ? told : code;
}
