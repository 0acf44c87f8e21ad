// A payment has a number before it is confirmed, so that the payer can look it up.
import { DateUtil } from '@/core/date';
import { type Bank, type Customer, reais, refuse } from '@/sandbox';
import { PAYMENT_TYPE, type PaymentType } from '../../shared/codes';
import { PAYMENT_STATE, type PaymentDetails, type PaymentState } from '../../shared/payment-state';
import {
  type Charge,
  checkPayment,
  findCharge,
  findPayment,
  isPaidBy,
  newPaymentNumber,
  type Payment,
  payCharge,
  type Source,
} from '../sandbox';

type State = Exclude<keyof typeof PAYMENT_STATE, 'AGENDADO'>;

export interface Attempt {
  number: number;
  by: Customer;
  /** The CPF or CNPJ of whoever has begun it. The other holder of a joint account can't go on with it. */
  document: string;
  charge: Charge;
  kind: PaymentType;
  /** In cents. */
  amount: number;
  date: Date;
  state: State;
  /** Why it was refused. */
  reason?: string;
  /** Set if the source was chosen at the start. */
  from?: Source;
}

const attempts = (bank: Bank) => bank.records('checkout attempts', () => new Map<number, Attempt>());

export function beginAttempt(bank: Bank, by: Customer, chargeNumber: number, kind: PaymentType, given?: number): Attempt {
  const charge = findCharge(bank, chargeNumber);
  const amount = checkPayment(bank, { charge, kind, amount: given });
  const attempt: Attempt = {
    number: newPaymentNumber(bank),
    by,
    document: bank.signerOf(by).document,
    charge,
    kind,
    amount,
    date: bank.clock.now(),
    state: 'INICIADO',
  };
  attempts(bank).set(attempt.number, attempt);
  return attempt;
}

export function attemptOf(bank: Bank, customer: Customer, number: number): Attempt {
  const attempt = attempts(bank).get(number);
  if (attempt?.document !== bank.signerOf(customer).document) throw refuse(422, 'Não encontramos este pagamento');
  return attempt;
}

/** Carries out the payment, but only once. */
export function payAttempt(bank: Bank, attempt: Attempt, from: Source): PaymentState {
  if (attempt.state !== PAYMENT_STATE.CONFIRMADO) payCharge(bank, { ...attempt, from });
  attempt.state = PAYMENT_STATE.CONFIRMADO;
  const { numeroPagamento, codigoEstadoPagamento, dataPagamento } = detailsOf(attempt);
  return { numeroPagamento, codigoEstadoPagamento, dataPagamento };
}

const texts: Record<State, [title: string, subtitle: string, text: string]> = {
  INICIADO: ['Aguardando autorização', 'O pagamento ainda não foi autorizado', 'Conclua na instituição escolhida e volte aqui.'],
  CONFIRMADO: ['Pagamento confirmado', 'Tudo certo', 'Quem recebe já foi avisado.'],
  CANCELADO: ['Pagamento cancelado', 'Você não autorizou o pagamento', 'Nada foi cobrado.'],
  REJEITADO: ['Pagamento recusado', 'O pagamento não foi aceito', 'Nada foi cobrado.'],
};

function detailsOf({ number, kind, state, amount, date, charge, reason }: Omit<Attempt, 'by' | 'document'>) {
  const [tituloEstadoPagamento, subtitle, textoEstadoPagamento] = texts[state];
  return {
    numeroPagamento: number,
    codigoTipoPagamento: kind,
    codigoEstadoPagamento: state,
    tituloEstadoPagamento,
    subtituloEstadoPagamento: reason ?? subtitle,
    textoEstadoPagamento,
    valorPagamento: reais(amount),
    dataPagamento: DateUtil.format(date),
    nomeRecebedor: charge.receiver.name,
  } satisfies PaymentDetails;
}

export const detailsOfPaid = (payment: Payment): PaymentDetails => ({
  ...detailsOf({ ...payment, state: PAYMENT_STATE.CONFIRMADO }),
  identificadorBacen: payment.kind === PAYMENT_TYPE.PIX ? payment.reference : undefined,
});

/** Finds one of the customer's payments, including those made by Pix or slip. */
export function detailsByNumber(bank: Bank, customer: Customer, number: number): PaymentDetails {
  if (attempts(bank).has(number)) return detailsOf(attemptOf(bank, customer, number));
  const payment = findPayment(bank, number);
  if (!isPaidBy(bank, payment, customer)) throw refuse(422, 'Não encontramos este pagamento');
  return detailsOfPaid(payment);
}

/** State of a payment through Open Finance: either the charge has been paid, or it is the state of the last attempt. */
export function detailsOfCharge(bank: Bank, customer: Customer, number: number) {
  const charge = findCharge(bank, number);
  const { document } = bank.signerOf(customer);
  const tries = [...attempts(bank).values()].filter((attempt) => attempt.document === document && attempt.charge === charge);
  const paid = tries.find(({ state }) => state === PAYMENT_STATE.CONFIRMADO);
  const { amount, createdAt: date } = charge;
  return detailsOf(paid ?? tries.at(-1) ?? { number: 0, kind: PAYMENT_TYPE.PISP, state: 'INICIADO', amount, date, charge });
}
