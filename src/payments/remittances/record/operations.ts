import { gateway, withoutMci } from '@/core/request';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from './types';

const pgt = gateway('pgt');

export const getQualifiedCustomer = pgt.post<void, { indicadorAptoLiberacaoEmLote?: boolean }>(
  'v1/apto-liberacao/consulta',
  withoutMci,
);

export const listBatches = pgt.post<DebitPeriod, { listaLotes?: Batch[] }>('v1/lotes/listar');

export interface BatchDetails {
  lote: Batch;
  /** Branch and account, a line each. */
  accountInfo: string;
  debitDate: string;
  typePayment: string;
  lotSituation: string;
  /** The key and the name of whoever made the remittance. */
  userGenerated?: string;
  /** All who may sign. */
  autorizados?: { nomeCliente: string; assinou: boolean }[];
}

export const getBatch = pgt.post<{ numeroLote: number }, BatchDetails>('v1/lotes/detalhar', { empty: 'Lote não localizado.' });

export const listPayments = pgt.post<{ numeroLote: number }, { listaLancamentos?: BatchPayment[] }>('v1/lancamentos/listar');

export const getDetails = pgt.post<PaymentQuery, PaymentDetails>('v1/lancamentos/detalhar', {
  empty: 'Pagamento não localizado.',
});

export interface ReleaseSummary {
  /** Name, CNPJ, street, and postal code with city. */
  companyInfo: string[];
  /** The first day on which money leaves. */
  debitDate: string;
  batchQtd: number;
  totalValue: number;
  lotes: Batch[];
}

export const getReleaseSummary = pgt.post<{ numerosLote: number[] }, ReleaseSummary>('v1/liberacao/resumo', {
  empty: 'Não foi possível preparar a liberação.',
});

/** Adds the user's signature, and gives the batch as it stands then. The amount is the one that the user has seen. */
export const releaseBatch = pgt.post<Pick<Batch, 'numeroLote' | 'valorLancamentos'>, Batch>('v1/liberacao/liberar', {
  signed: true,
});

export const getDashboard = pgt.post<DebitPeriod, { totais?: { situacao: string; valor: number; quantidade: number }[] }>(
  'v1/painel/consultar',
);
