import { KovError, type Pendency, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { gateway, needed, recordIn, withKinds, withMembers, withoutMci } from '@/core/request';
import { isReleased } from './rules';
import { type Batch, type BatchPayment, batchCodes, type DebitPeriod, type PaymentDetails, type PaymentQuery } from './types';

const pgt = gateway('pgt');

/** With this text an empty answer is an error. Otherwise it would look as if there were no batches. */
export const empty = 'Não foi possível consultar os lotes. Tente de novo.';

export const getQualifiedCustomer = pgt.post<void, { indicadorAptoLiberacaoEmLote?: boolean }>('v1/apto-liberacao/consulta', {
  empty,
  ...withoutMci,
});

/** A batch is signed by its number, whatever the bank calls that. */
const batchIn: (batch: Batch) => Batch = withMembers({ numeroLote: /^(numero|codigo|identificador).*lote/i });

type Batches = { listaLotes?: Batch[] };
export const listBatches = pgt.post<DebitPeriod, Batches, Batches>('v1/lotes/listar', {
  empty,

  read: ({ listaLotes }) => ({ listaLotes: listaLotes?.map(batchIn) }),
});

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

/** The batch in an answer about it. The bank may call that record something else, but without the amount, it can't be released. */
export const batchOf = (answer: { lote?: Batch }): Batch =>
  needed(
    answer.lote ?? recordIn<Batch>(answer, ({ valorLancamentos }) => valorLancamentos !== undefined),
    'Lote não localizado.',
  );

export const getBatch = pgt.post<{ numeroLote: number }, BatchDetails>('v1/lotes/detalhar', {
  read: (answer) => ({ ...answer, lote: withKinds<Batch>(batchCodes)(batchOf(answer)) }),
});

export const listPayments = pgt.post<{ numeroLote: number }, { listaLancamentos?: BatchPayment[] }>('v1/lancamentos/listar', {
  empty,
});

export const getDetails = pgt.post<PaymentQuery, PaymentDetails>('v1/lancamentos/detalhar', {
  empty: 'Pagamento não localizado.',
});

export interface ReleaseSummary {
  /** Name, CNPJ, street, and postal code with city. */
  companyInfo?: string[];
  /** The date of the first payment. */
  debitDate: string;
  batchQtd: number;
  totalValue: number;
  /** What the company pays for these payments, if its fee package doesn't include them. */
  valorTarifas?: number;
  lotes?: Batch[];
}

export const getReleaseSummary = pgt.post<{ numerosLote: number[] }, ReleaseSummary>('v1/liberacao/resumo', {
  empty: 'Não foi possível preparar a liberação.',
});

type Released = Batch & { pendencia?: Pendency };

/** Signs a batch and returns its new state. The amount has to be the one that the user has seen. */
export const releaseBatch = pgt.post<Pick<Batch, 'numeroLote' | 'valorLancamentos'>, Batch, Released>('v1/liberacao/liberar', {
  signed: true,
  readsPendency: true,
  read({ pendencia, ...batch }) {
    // Like other orders of a company, it may just be left to the next person who has to sign.
    if (pendencia) return { ...batch, numeroPendencia: pendencia.numeroPendencia };
    // If the batch is neither released nor signed, the outcome is unknown. A signature may also only show in the pendency.
    const isSigned = batch.assinadoPeloUsuario ?? batch.numeroPendencia !== undefined;
    if (!isReleased(batch) && !isSigned) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
    return batch;
  },
});

export const getDashboard = pgt.post<DebitPeriod, { totais?: { situacao: string; valor: number; quantidade: number }[] }>(
  'v1/painel/consultar',
  { empty },
);
