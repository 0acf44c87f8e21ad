import { gateway, withMembers } from '@/core/request';
import { batchOf, empty } from '../remittances/record/operations';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from '../remittances/record/types';

const pagkov = gateway('pgt-pagkov');

export const listBatches = pagkov.post<DebitPeriod, { listaLotes?: Batch[] }>('v1/pagkov/listarLotes', {
  empty,
});

type BatchDetails = { lote: Batch; listaLancamentos?: BatchPayment[] };
export const getBatchDetails = pagkov.post<{ numeroLote: number }, BatchDetails, Partial<BatchDetails>>(
  'v1/pagkov/consultarLote',
  {
    read: (answer) => ({ ...answer, lote: batchOf(answer) }),
  },
);

export const getReleaseDetails = pagkov.post<PaymentQuery, PaymentDetails>('v1/pagkov/consultarLancamento', {
  empty: 'Lançamento não localizado.',
});

/** Files are Base64 or an address. */
export const getReceipt = pagkov.post<PaymentQuery, { texto?: string; imagem?: string; pdf?: string }>(
  'v1/pagkov/gerarComprovante',
);

export interface Parameters {
  quantidadeAssinaturas?: number;
  agenciaDebito?: string;
  contaDebito?: string;
}

/** The bank may have other names for them. */
export const getConsultarParametros = pagkov.post<void, Parameters, Parameters>('v1/pagkov/consultarParametros', {
  empty: 'Os parâmetros do serviço não estão disponíveis.',
  read: withMembers({ quantidadeAssinaturas: /assinatura/i, agenciaDebito: /agencia/i, contaDebito: /conta/i }),
});
