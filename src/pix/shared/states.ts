import { KovError } from '@/core/errors';

const state = (code: number, description: string) => ({ code, description });

/** The bank's codes for the states of a payment. */
export const PIX_ESTADO_PAGAMENTOS = {
  PAGO: state(0, 'Pago'),
  PENDENTE: state(1, 'Em andamento'),
  NEGADO_SED: state(2, 'Recusado'),
  ERRO_EFETIVACAO_SOL: state(3, 'Não realizado'),
  ANALISE_SEGURANCA: state(4, 'Em análise de segurança'),
  PENDENTE_ASSINATURA: state(5, 'Aguardando assinatura'),
  CANCELADO_ANALISE_SEGURANCA_USUARIO: state(6, 'Cancelado antes do envio'),
  CANCELADO_SEGURANCA: state(7, 'Cancelado por segurança'),
  CANCELADO_USUARIO: state(8, 'Cancelado antes do envio'),
  AGENDADO: state(9, 'Agendado'),
  EM_CONTESTACAO: state(31, 'Em contestação'),
  CONTESTADO: state(32, 'Contestado'),
  CONTESTACAO_INDEFERIDA: state(33, 'Contestação indeferida'),
  DESCONHECIDO: state(-1, 'Desconhecido'),
} as const;

const { PAGO, PENDENTE, DESCONHECIDO, ...others } = PIX_ESTADO_PAGAMENTOS;
const known = [PAGO, PENDENTE, ...Object.values(others)];

/** Anything that isn't a known code counts as unknown. */
export const getPaymentStatusByInt = (code: unknown) => known.find((each) => each.code === code) ?? DESCONHECIDO;

export const PaymentState = { PAID: PAGO.code, PENDENTE: PENDENTE.code } as const;

const refused = [others.NEGADO_SED, others.ERRO_EFETIVACAO_SOL, others.CANCELADO_SEGURANCA].map(({ code }) => code);

/** Whether the bank has refused the payment. */
export const isRefused = (code: number) => refused.includes(code);

/** The bank has refused a payment, perhaps after it had accepted it. */
export class StatePaymentError extends KovError {
  constructor(
    readonly state: number,
    text = 'Este Pix não foi realizado.',
  ) {
    super(text, { nothingDone: true });
  }
}

export const refusalOf = (code: number, bankText?: string) =>
  isRefused(code) ? new StatePaymentError(code, bankText || undefined) : undefined;

const cancelled = [others.CANCELADO_USUARIO, others.CANCELADO_ANALISE_SEGURANCA_USUARIO].map(({ code }) => code);

/** Whether the customer has cancelled the payment. */
export const isCancelled = (code: number) => cancelled.includes(code);
