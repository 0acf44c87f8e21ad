import { gateway, service } from '@/core/request';
import { contentOf, type Rooted } from '../../store/operations';
import { type Bill, type BillKey, type BillPeriod, type BillSummary, markFollowed } from './invoice';
import type { Authorization, InvoiceMovement, Priced, Purchase, TransactionRecord } from './purchase';

const centre = service('ServicoCentralCartoes');

interface BillPeriods {
  centralCartoes: { periodosFatura?: BillPeriod[] };
}

/** The invoices of all the customer's cards, by month. */
export const requestCardsBills = centre.post<void, BillPeriods>('faturas', {
  empty: 'As faturas estão indisponíveis no momento.',
  read(answer) {
    markFollowed((answer.centralCartoes.periodosFatura ?? []).flatMap(({ faturas = [] }) => faturas));
    return answer;
  },
});

export interface InvoiceMonth {
  /** 1 to 12 */
  mes: number;
  ano: number;
  faturasMes?: Bill[];
}

export interface InvoiceList {
  meses?: InvoiceMonth[];
  /** Marks invoices whose payment is being processed. */
  invoicePaymentIndicators?: { numeroContaCartao?: number; invoiceDate: string; invoicePaymentIndicator?: boolean }[];
}

/** The list of invoices for the newer screens. */
export const requestInvoiceList = gateway('mbp').get<void, InvoiceList>('v2/fatura', {
  empty: 'Erro ao carregar a lista de faturas.',
  read(answer) {
    markFollowed((answer.meses ?? []).flatMap(({ faturasMes = [] }) => faturasMes));
    return answer;
  },
});

export const requestBillSummary = centre.post<BillKey, BillSummary, Rooted<BillSummary>>('resumoFatura', {
  empty: 'O resumo da fatura está indisponível no momento.',
  read: contentOf,
});

export interface BillEntries {
  lancamentosTitular?: TransactionRecord[];
  lancamentosAdicionais?: { nomePortador: string; lancamentos?: TransactionRecord[] }[];
  autorizacoes?: Authorization[];
  valorTotalPendente: number;
  creditos?: InvoiceMovement[];
}

export const requestBillTransactions = centre.post<BillKey, BillEntries, Rooted<BillEntries>>('lancamentosFatura', {
  empty: 'Os lançamentos da fatura estão indisponíveis no momento.',
  read: contentOf,
});

/** Summary and entries in one answer. */
export const detailInvoice = centre.post<
  BillKey & Pick<Bill, 'dataVencimentoFatura'>,
  BillSummary & BillEntries,
  { centralCartoesV2: { detalheFatura: BillSummary & BillEntries } }
>('detalharFatura', {
  empty: 'A fatura está indisponível no momento.',
  read: ({ centralCartoesV2 }) => centralCartoesV2.detalheFatura,
});

export const requestDownloadFatura = centre.post<BillKey, { base64Pdf: string }>('downloadFatura', {
  empty: 'O PDF da fatura está indisponível no momento.',
});

/** A purchase comes as in its receipt. Payments are negative. */
export interface TimelineItem
  extends Priced,
    Partial<Pick<Purchase, 'textoTituloTransacao' | 'dataDiaTransacao' | 'dataMesTransacao'>> {
  /** "HEADER", "FINANCIAL" or "ISSUED_CREDIT_CARD". The bank may add others. */
  tipo: string;
  /** Only for headers: "Maio de 2026" */
  mesString?: string;
}

/** Newest first. Each month comes after its header. */
export const requestTimeline = gateway('mbp').get<{ numeroContaCartao: number }, TimelineItem[], { listaItem?: TimelineItem[] }>(
  'v1/conta-cartao/linha-do-tempo',
  { empty: 'A linha do tempo está indisponível no momento.', read: ({ listaItem = [] }) => listaItem },
);
