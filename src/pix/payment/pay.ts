import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { poll } from '@/journeys/order/poll';
import { LOOK_UP_TIME, type Order } from '@/journeys/order/settle';
import { getPaymentStatusByInt, isRefused, PaymentState, PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import { AccountOrigin } from '../shared/tables';
import { paymentBody } from './consult';
import { type Consult, isPaidBy, type Outcome, type PixDraft } from './draft';
import {
  consultPaymentState,
  type ExecutionBody,
  remitCDCPayment,
  remitCreditCardPayment,
  remitPayment,
  remitPIIPayment,
} from './operations';
import { prepare } from './value/prepare';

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

/** The bank's newest word differs from what the customer has read. */
export class TermsChanged extends KovError {
  constructor() {
    super('As condições deste Pix mudaram. Confira e confirme de novo.');
  }
}

/** Whether it costs what the customer has read: the receiver can change a charge, and the account's balance what is borrowed. */
const isAsShown = (shown: PixDraft, ready: PixDraft) =>
  shown.amount === ready.amount && (shown.consult?.overdraft ?? 0) === (ready.consult?.overdraft ?? 0);

type Consulted = PixDraft & { consult: Consult };

interface Ready {
  draft: Consulted;
  body: ExecutionBody;
}

/** `wasAsked`: it is the answer to a question about the state, not to the order. */
type Progress = Outcome & { wasAsked?: boolean };

/** The payment as an order, for `sign` or `order`. `onConsulted` gets the draft with the bank's newest word on it. */
export function pixOrder(shown: PixDraft, onConsulted?: (draft: Consulted) => void) {
  const plan: Omit<Order<Progress, Ready>, 'send'> = {
    async prepare() {
      const draft = (await prepare(shown)) as Consulted;
      onConsulted?.(draft);
      if (!isAsShown(shown, draft)) throw new TermsChanged();
      if (lacksTerms(draft)) throw new KovError('Volte e escolha de novo como pagar este Pix.');
      return { draft, body: await executionBody(draft) };
    },
    id: ({ draft }) => draft.consult.endToEndId,
    async lookUp({ draft }, told) {
      const endToEndId = told?.endToEndId ?? draft.consult.endToEndId;
      const found = await askState(endToEndId);
      return found.state === DESCONHECIDO.code ? undefined : { ...told, ...found, endToEndId, wasAsked: true };
    },
    patience: getPollParams(),
    isUnderWay: ({ state, wasAsked }) => (wasAsked ? isOpen(state) : state !== PaymentState.PAID),
    refusalIn: (progress) => refusalIn(progress, shown.consult?.needsNoPassword ? NOT_AUTHORISED : undefined),
  };
  return { ...plan, send };
}

async function send(password: string | undefined, { draft, body }: Ready): Promise<Progress> {
  const answer = await remitFor(draft)(body, password);
  const state = getPaymentStatusByInt(answer.estadoPagamento).code;
  if (state === DESCONHECIDO.code) throw new KovError(UNKNOWN_OUTCOME_MESSAGE, { outcomeUnknown: true });
  return {
    endToEndId: answer.endToEndPix ?? draft.consult.endToEndId,
    state,
    bankText: answer.textoComplementarErro,
    moment: answer.timestampAtual,
    creditReceipt: answer.comprovanteCDC ?? answer.pagarTransferenciaPIXOutputComprovanteCDCV2,
  };
}

/** Nobody borrows without having chosen the plan or the card. */
const lacksTerms = (draft: PixDraft) =>
  (isPaidBy(draft, AccountOrigin.CDC) && !draft.instalments) || (isPaidBy(draft, AccountOrigin.CREDIT_CARD) && !draft.card);

const remits = {
  [AccountOrigin.AVAILABLE]: remitPayment,
  [AccountOrigin.CDC]: remitCDCPayment,
  [AccountOrigin.CREDIT_CARD]: remitCreditCardPayment,
};
const remitFor = ({ source, consult }: PixDraft) =>
  consult?.needsNoPassword ? remitPIIPayment : remits[source?.kind ?? AccountOrigin.AVAILABLE];

async function executionBody(draft: Consulted): Promise<ExecutionBody> {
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

/** Another try needs the bank's word anew, and a payment that was refused has used its identifier up. */
export const AFTER_REFUSAL: Partial<PixDraft> = { consult: undefined, endToEndId: undefined };

/** How often and how fast the bank is asked; the server can change both. */
export const getPollParams = () => ({
  count: Number(FeatureFlag.getFeatureValue('PixPollQtdMax')) || 5,
  interval: Number(FeatureFlag.getFeatureValue('PixPollPer')) || 1500,
});

/** Under way, or nobody knows. */
export const isOpen = (state: number) => state === PENDENTE.code || state === DESCONHECIDO.code;

type State = Pick<Outcome, 'state' | 'bankText'>;

async function askState(endToEndId: string): Promise<State> {
  const answer = await consultPaymentState({ codigoIdentificadorPagamento: endToEndId });
  return { state: getPaymentStatusByInt(answer.codigoTipoEstado).code, bankText: answer.textoComplementarErro };
}

/** Of a payment without the password that the bank refuses without a word. */
const NOT_AUTHORISED = 'Fluxo não autorizado!';

function refusalIn({ state, bankText }: State, otherwise?: string) {
  return isRefused(state) ? new StatePaymentError(state, bankText || otherwise) : undefined;
}

/**
 * Follows a payment on from its result screen, and gives what is known in the end: `told` when there is no better. Only the
 * bank's own refusal fails: an order that it hasn't heard of may still arrive.
 */
export async function followPayment(endToEndId: string, told: number = DESCONHECIDO.code): Promise<number> {
  const patience = { ...getPollParams(), within: LOOK_UP_TIME };
  const ask = () => askState(endToEndId);
  const found = await poll(ask, ({ state }) => !isOpen(state), patience).catch(() => ({ state: told }));
  const refusal = refusalIn(found);
  if (refusal) throw refusal;
  return found.state === DESCONHECIDO.code ? told : found.state;
}
