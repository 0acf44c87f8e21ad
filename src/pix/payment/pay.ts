import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import type { Order } from '@/journeys/order/order';
import { poll } from '@/journeys/order/poll';
import { LOOK_UP_TIME } from '@/journeys/order/settle';
import { wayOut } from '@/journeys/task/wayOut';
import { askState, type State } from '../shared/askState';
import { getPaymentStatusByInt, PaymentState, PIX_ESTADO_PAGAMENTOS, refusalOf } from '../shared/states';
import { AccountOrigin } from '../shared/tables';
import { paymentBody } from './consult';
import { type Consult, isPaidBy, type Outcome, type PixDraft } from './draft';
import { titleOf } from './facts';
import { type ExecutionBody, remitCDCPayment, remitCreditCardPayment, remitPayment } from './operations';
import { prepare } from './value/prepare';

const { DESCONHECIDO, PENDENTE } = PIX_ESTADO_PAGAMENTOS;

/** The bank's conditions have changed since the customer read them. */
export class TermsChanged extends KovError {
  constructor() {
    super('As condições deste Pix mudaram. Confira e confirme de novo.');
  }
}

/** Whether the amount and the overdraft are still what the customer has read. Charges and balances may change at any time. */
const isAsShown = (shown: PixDraft, ready: PixDraft) =>
  shown.amount === ready.amount && (shown.consult?.overdraft ?? 0) === (ready.consult?.overdraft ?? 0);

type Consulted = PixDraft & { consult: Consult };

interface Ready {
  draft: Consulted;
  body: ExecutionBody;
}

/** `wasAsked` means that this state comes from a look-up, not from the order itself. */
type Progress = Outcome & { wasAsked?: boolean };

/** The payment as an order, for `sign`. `onConsulted` receives the draft with the bank's latest answer. */
export function pixOrder(shown: PixDraft, onConsulted?: (draft: Consulted) => void) {
  const plan = {
    title: titleOf(shown),
    async prepare() {
      const draft = (await prepare(shown)) as Consulted;
      onConsulted?.(draft);
      if (!isAsShown(shown, draft)) throw new TermsChanged();
      if (lacksTerms(draft)) throw new KovError('Volte e escolha de novo como pagar este Pix.');
      return { draft, body: await executionBody(draft) };
    },
    async lookUp({ draft }, told) {
      const endToEndId = told?.endToEndId ?? draft.consult.endToEndId;
      const found: State = told ? await askUntilEnded(endToEndId).catch(() => told) : await askState(endToEndId);
      const refusal = refusalOf(found.state, found.bankText);
      if (refusal) return refusal;
      // A payment that was under way may have been refused since then, if its state is one that we don't know.
      const isNews = found.state !== DESCONHECIDO.code || (told && isOpen(told.state));
      return isNews ? { ...told, ...found, endToEndId, wasAsked: true } : told && { ...told, wasAsked: true };
    },
    isUnderWay: ({ state, wasAsked }) => !wasAsked && state !== PaymentState.PAID,
  } satisfies Omit<Order<Progress, Ready>, 'send'>;
  return { ...plan, send };
}

async function send(password: string, { draft, body }: Ready): Promise<Progress> {
  const answer = await remits[draft.source?.kind ?? AccountOrigin.AVAILABLE](body, password);
  const state = getPaymentStatusByInt(answer.estadoPagamento).code;
  if (state === DESCONHECIDO.code) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
  return {
    endToEndId: answer.endToEndPix ?? draft.consult.endToEndId,
    state,
    bankText: answer.textoComplementarErro,
    moment: answer.timestampAtual,
    creditReceipt: answer.comprovanteCDC ?? answer.pagarTransferenciaPIXOutputComprovanteCDCV2,
  };
}

/** Payments by loan or card need a plan or card that the customer has chosen. */
const lacksTerms = (draft: PixDraft) =>
  (isPaidBy(draft, AccountOrigin.CDC) && !draft.instalments) || (isPaidBy(draft, AccountOrigin.CREDIT_CARD) && !draft.card);

const remits = {
  [AccountOrigin.AVAILABLE]: remitPayment,
  [AccountOrigin.CDC]: remitCDCPayment,
  [AccountOrigin.CREDIT_CARD]: remitCreditCardPayment,
};

async function executionBody(draft: Consulted): Promise<ExecutionBody> {
  const { consult, instalments, debits, card } = draft;
  return {
    ...(await paymentBody(draft)),
    tokenPgr: consult.token,
    endToEndPix: consult.endToEndId,
    gerarNovoIdentificadorPagamento: false,
    quantidadeParcela: instalments?.count,
    codigoLinhaCredito: instalments?.creditLine,
    // Loaded here, because most payments don't need anything of the credit area.
    ...(debits && (await import('@/credit')).debitFlagsOf(debits)),
    identificadorCartao: card?.cardId,
  };
}

/** To try again after a refusal, the bank has to check the payment again, with a new identifier. */
export const AFTER_REFUSAL: Partial<PixDraft> = { consult: undefined, endToEndId: undefined, wasRefused: true };

/** Number and interval of look-ups. The server can change both. */
export const getPollParams = () => ({
  count: Number(FeatureFlag.getFeatureValue('PixPollQtdMax')) || 5,
  interval: Number(FeatureFlag.getFeatureValue('PixPollPer')) || 1500,
});

/** The payment is in progress, or its state is unknown. */
export const isOpen = (state: number) => state === PENDENTE.code || state === DESCONHECIDO.code;

/** For a payment that is on its way. */
const askUntilEnded = (endToEndId: string) =>
  poll(
    () => askState(endToEndId),
    ({ state }) => !isOpen(state),
    { ...getPollParams(), within: LOOK_UP_TIME },
  );

/**
 * Looks up a payment from its result screen. Returns the final state, or `told` if the bank can't be asked. It only throws if the
 * bank has refused the payment, because one that the bank doesn't know yet may still arrive, or if the customer first has to log in
 * again.
 */
export async function followPayment(endToEndId: string, told: number = DESCONHECIDO.code): Promise<number> {
  const found = await askUntilEnded(endToEndId).catch((failure): State => {
    if (wayOut(failure)) throw failure;
    return { state: told };
  });
  const refusal = refusalOf(found.state, found.bankText);
  if (refusal) throw refusal;
  return found.state;
}
