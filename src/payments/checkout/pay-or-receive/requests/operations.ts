import { gateway } from '@/core/request';

const cck = gateway('cck');

// All amounts are in reais, all days "DD/MM/YYYY" unless they say otherwise.

export interface PaymentRequest {
  id: number;
  nome: string;
  data: string;
  /** 0 or "Aberto": the payer chooses. */
  valor: number | 'Aberto';
  /** False once it is archived. */
  ativo: boolean;
  qtdPagamentos?: number;
}

export interface Month<T> {
  title: string;
  data: T[];
}

/** Branch and account without their check digits. */
export interface AccountParameters {
  agencia?: number;
  conta?: number;
  titularidade?: number;
}

interface PaymentDetails {
  total: number;
  /** A PNG in Base64. */
  qrCode: string;
  link?: string;
  pagamentos: Month<{ nome: string; data: string; valor: number }>[];
}

const empty = 'Não foi possível consultar a solicitação. Tente de novo.';

export const listPaymentRequests = cck.post<
  AccountParameters,
  Month<PaymentRequest>[],
  { solicitacoesDePagamentoPorMes?: Month<PaymentRequest>[] }
>('v1/pagar-receber/listarSolicitacoes', {
  empty: 'Não foi possível consultar suas solicitações. Tente de novo.',
  read: (answer) => answer.solicitacoesDePagamentoPorMes ?? [],
});

/** With `verificarBoletos` a request that has unpaid slips stays as it is. Without, they are made void. */
export const shelvePaymentRequest = cck.post<{ id: number; verificarBoletos: boolean }, { quantidadeBoletos: number }>(
  'v1/pagar-receber/arquivarSolicitacao',
  { changes: true, empty: 'Não foi possível confirmar o arquivamento.' },
);

export const renamePaymentRequest = cck.post<{ id: number; nome: string }, object>('v1/pagar-receber/renomearSolicitacao', {
  mayBeEmpty: true,
});

/** Has the bank take in what was paid since it last looked. */
export const updatePayments = cck.post<void, object>('v1/pagar-receber/atualizarPagamentos');

/** Its `data` is "YYYYMMDD". */
export const retrievePaymentRequestInfo = cck.post<
  { id: number | string },
  { paymentID: number; nome: string; data: string; valor: number }
>('v1/pagar-receber/consultarSolicitacao', { empty });

export const requestPaymentDetail = cck.post<{ id: number }, PaymentDetails>('v1/pagar-receber/detalharPagamentos', { empty });
