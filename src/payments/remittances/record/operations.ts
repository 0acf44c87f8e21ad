import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { gateway, withoutMci } from '@/core/request';
import { awaitsMySignature } from './rules';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from './types';

const pgt = gateway('pgt');

/** Without it a bank that says nothing would read as "no batches". */
export const empty = 'Não foi possível consultar os lotes. Tente de novo.';

export const getQualifiedCustomer = pgt.post<void, { indicadorAptoLiberacaoEmLote?: boolean }>('v1/apto-liberacao/consulta', {
  empty,
  ...withoutMci,
});

export const listBatches = pgt.post<DebitPeriod, { listaLotes?: Batch[] }>('v1/lotes/listar', { empty });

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

export const listPayments = pgt.post<{ numeroLote: number }, { listaLancamentos?: BatchPayment[] }>('v1/lancamentos/listar', {
  empty,
});

export const getDetails = pgt.post<PaymentQuery, PaymentDetails>('v1/lancamentos/detalhar', {
  empty: 'Pagamento não localizado.',
});

export interface ReleaseSummary {
  /** Name, CNPJ, street, and postal code with city. */
  companyInfo?: string[];
  /** The first day on which money leaves. */
  debitDate: string;
  batchQtd: number;
  totalValue: number;
  lotes: Batch[];
}

const NO_SUMMARY = 'Não foi possível preparar a liberação.';

export const getReleaseSummary = pgt.post<{ numerosLote: number[] }, ReleaseSummary>('v1/liberacao/resumo', {
  empty: NO_SUMMARY,
  read(summary) {
    if (!summary.lotes?.length) throw new KovError(NO_SUMMARY);
    return summary;
  },
});

/** Adds the user's signature, and gives the batch as it stands then. The amount is the one that the user has seen. */
export const releaseBatch = pgt.post<Pick<Batch, 'numeroLote' | 'valorLancamentos'>, Batch>('v1/liberacao/liberar', {
  signed: true,
  read(batch) {
    // An answer that shows neither the release nor the signature says nothing of the order.
    if (awaitsMySignature(batch)) throw new KovError(UNKNOWN_OUTCOME_MESSAGE, { outcomeUnknown: true });
    return batch;
  },
});

export const getDashboard = pgt.post<DebitPeriod, { totais?: { situacao: string; valor: number; quantidade: number }[] }>(
  'v1/painel/consultar',
  { empty },
);
