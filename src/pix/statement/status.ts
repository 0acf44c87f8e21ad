import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';

const groups = {
  cancelled: [states.CANCELADO_ANALISE_SEGURANCA_USUARIO, states.CANCELADO_SEGURANCA, states.CANCELADO_USUARIO],
  refused: [states.ERRO_EFETIVACAO_SOL, states.NEGADO_SED],
  scheduled: [states.AGENDADO],
  unsigned: [states.PENDENTE_ASSINATURA],
  processing: [states.PENDENTE, states.ANALISE_SEGURANCA],
  contested: [states.EM_CONTESTACAO, states.CONTESTADO, states.CONTESTACAO_INDEFERIDA],
};
export type StatusGroup = keyof typeof groups;

const groupByCode = new Map<number, StatusGroup>(
  Object.entries(groups).flatMap(([group, members]) => members.map(({ code }) => [code, group as StatusGroup] as const)),
);

/** Undefined for paid payments and for unknown states. */
export const getTransactionStatus = (state: number) => groupByCode.get(state);

/** Whether the money has arrived, even if there is a dispute now. */
export const hasBeenPaid = (state: number) => state === states.PAGO.code || getTransactionStatus(state) === 'contested';
