import { KovError, type MissingSignature, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { gateway, withoutMci } from '@/core/request';
import { isReleased } from './rules';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from './types';

const pgt = gateway('pgt');

export const empty = 'Não foi possível consultar os lotes. Tente de novo.';

export const getQualifiedCustomer = pgt.post<void, { indicadorAptoLiberacaoEmLote: boolean }>('v1/apto-liberacao/consulta', {
  empty,
  ...withoutMci,
});

export const listBatches = pgt.post<DebitPeriod, { listaLotes?: Batch[] }>('v1/lotes/listar', { empty });

export interface BatchDetails {
  lote: Batch;
  /** Branch and account on separate lines. */
  accountInfo: string;
  debitDate: string;
  typePayment: string;
  lotSituation: string;
  /** Key and name of the user who created it. */
  userGenerated?: string;
  /** Everybody who can sign. */
  autorizados?: { nomeCliente: string; assinou: boolean }[];
}

export const getBatch = pgt.post<{ numeroLote: number }, BatchDetails>('v1/lotes/detalhar', { empty: 'Lote não localizado.' });

export const listPayments = pgt.post<{ numeroLote: number }, { listaLancamentos?: BatchPayment[] }>('v1/lancamentos/listar', {
  empty,
});

export const getDetails = pgt.post<PaymentQuery, PaymentDetails>('v1/lancamentos/detalhar', {
  empty: 'Pagamento não localizado.',
});

interface ReleaseSummary {
  /** Name, CNPJ, street, and postal code with city. */
  companyInfo: string[];
  /** The date of the first payment. */
  debitDate: string;
  batchQtd: number;
  totalValue: number;
  /** What the company pays for these payments, if its fee package doesn't include them. */
  valorTarifas: number;
  lotes: Batch[];
}

export const getReleaseSummary = pgt.post<{ numerosLote: number[] }, ReleaseSummary>('v1/liberacao/resumo', {
  empty: 'Não foi possível preparar a liberação.',
});

type Released = Batch & { pendencia?: MissingSignature };

/** Signs a batch and returns its new state. The amount has to be the one that the user has seen. */
export const releaseBatch = pgt.post<Pick<Batch, 'numeroLote' | 'valorLancamentos'>, Batch, Released>('v1/liberacao/liberar', {
  signed: true,
  readsPendency: true,
  read({ pendencia, ...batch }) {
    // Like other orders of a company, it may just be left to the next person who has to sign.
    if (pendencia) return { ...batch, numeroPendencia: pendencia.numeroPendencia };
    // If the batch is neither released nor signed, the outcome is unknown.
    if (!isReleased(batch) && !batch.assinadoPeloUsuario) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
    return batch;
  },
});

export const getDashboard = pgt.post<DebitPeriod, { totais?: { situacao: string; valor: number; quantidade: number }[] }>(
  'v1/painel/consultar',
  { empty },
);
