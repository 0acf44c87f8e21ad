import { gateway, telling } from '@/core/request';

const cck = gateway('cck');

// Amounts are in reais and dates "DD/MM/YYYY", unless noted otherwise.

export interface PaymentRequest {
  id: number;
  nome: string;
  data: string;
  /** 0 or "Aberto" lets the payer choose. */
  valor: number | 'Aberto';
  /** False if it has been archived. */
  ativo: boolean;
  qtdPagamentos?: number;
}

export interface Month<T> {
  title: string;
  data?: T[];
}

/** Branch and account without check digits. */
export interface AccountParameters {
  agencia?: number;
  conta?: number;
  titularidade?: number;
}

interface PaymentDetails {
  total: number;
  /** PNG in Base64. */
  qrCode: string;
  link?: string;
  pagamentos?: Month<{ nome: string; data: string; valor: number }>[];
}

const empty = 'Não foi possível consultar a solicitação. Tente de novo.';

export const listPaymentRequests = cck.post<
  AccountParameters,
  Month<PaymentRequest>[],
  { solicitacoesDePagamentoPorMes?: Month<PaymentRequest>[] }
>('v1/pagar-receber/listarSolicitacoes', {
  read: ({ solicitacoesDePagamentoPorMes = [] }) => solicitacoesDePagamentoPorMes,
});

/** With `verificarBoletos`, nothing happens if there are unpaid slips. Without it, they are cancelled. */
export const shelvePaymentRequest = cck.post<{ id: number; verificarBoletos: boolean }, { quantidadeBoletos: number }>(
  'v1/pagar-receber/arquivarSolicitacao',
  { changes: true, empty: 'Não foi possível confirmar o arquivamento.' },
);

export const renamePaymentRequest = cck.post<{ id: number; nome: string }, object>('v1/pagar-receber/renomearSolicitacao', {
  mayBeEmpty: true,
});

/** Makes the bank look for new payments. */
export const updatePayments = cck.post<void, object>('v1/pagar-receber/atualizarPagamentos');

/** `data` is "YYYYMMDD". */
export const retrievePaymentRequestInfo = cck.post<
  { id: number | string },
  { paymentID: number; nome: string; data: string; valor: number }
>('v1/pagar-receber/consultarSolicitacao', { empty });

export const requestPaymentDetail = cck.post<{ id: number }, PaymentDetails>(
  'v1/pagar-receber/detalharPagamentos',
  telling('total', empty),
);
