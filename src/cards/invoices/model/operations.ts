import { gateway, listNamed, needed, service } from '@/core/request';
import { type Rooted, withoutRoot } from '../../store/operations';
import { type Bill, type BillKey, type BillPeriod, type BillSummary, markFollowed } from './invoice';
import type { Authorization, Movement, TransactionRecord } from './purchase';

const centre = service('ServicoCentralCartoes');

interface BillPeriods {
  centralCartoes?: { periodosFatura?: BillPeriod[] };
}

/** The invoices of all the customer's cards, by month. */
export const requestCardsBills = centre.post<void, BillPeriods, BillPeriods>('faturas', {
  empty: 'As faturas estão indisponíveis no momento.',

  read(answer) {
    markFollowed((answer.centralCartoes?.periodosFatura ?? []).flatMap(({ faturas = [] }) => faturas));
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

/** The same list for the newer screens. */
export const requestInvoiceList = gateway('mbp').get<void, InvoiceList, InvoiceList>('v2/fatura', {
  empty: 'Erro ao carregar a lista de faturas.',

  // The months may be called something else, but the indicators are a list, too.
  read({ invoicePaymentIndicators, ...answer }) {
    const { meses = [] }: InvoiceList = listNamed('meses')(answer);
    markFollowed(meses.flatMap(({ faturasMes = [] }) => faturasMes));
    return { meses, invoicePaymentIndicators };
  },
});

export const requestBillSummary = centre.post<BillKey, BillSummary, Rooted<BillSummary>>('resumoFatura', {
  empty: 'O resumo da fatura está indisponível no momento.',
  read: withoutRoot,
});

export interface BillEntries {
  lancamentosTitular?: TransactionRecord[];
  lancamentosAdicionais?: { nomePortador: string; lancamentos?: TransactionRecord[] }[];
  autorizacoes?: Authorization[];
  valorTotalPendente?: number;
  creditos?: Movement[];
}

const dated = { dataMovimentoContaCartao: '' } as const;
const authorised = { dataAutorizacao: '', horaAutorizacaoOriginal: '' } as const;
const LISTS: (keyof BillEntries)[] = ['lancamentosTitular', 'lancamentosAdicionais', 'autorizacoes', 'creditos'];

/** The bank may have other names for the lists, or send everything in a single one. Payments and credits are then negative. */
function withEntries<A extends BillEntries>(answer: A): A {
  if (LISTS.some((name) => answer[name])) return answer;
  const members = Object.entries(answer);
  const all = members.flatMap(([, member]) => (Array.isArray(member) ? member : []));
  const posted: TransactionRecord[] = all
    .filter(({ valorMovimentoContaCartao }) => valorMovimentoContaCartao !== undefined)
    .map((entry) => ({ ...dated, ...entry }));
  const rest = Object.fromEntries(members.filter(([, member]) => !Array.isArray(member))) as A;
  return {
    ...rest,
    lancamentosTitular: posted.filter(({ valorMovimentoContaCartao }) => valorMovimentoContaCartao >= 0),
    autorizacoes: all
      .filter(({ valorOriginalAutorizacao }) => valorOriginalAutorizacao !== undefined)
      .map((entry) => ({ ...authorised, ...entry })),
    creditos: posted.filter(({ valorMovimentoContaCartao }) => valorMovimentoContaCartao < 0),
  };
}

export const requestBillTransactions = centre.post<BillKey, BillEntries, Rooted<BillEntries>>('lancamentosFatura', {
  empty: 'Os lançamentos da fatura estão indisponíveis no momento.',

  read: (answer) => withEntries(withoutRoot(answer)),
});

const NO_INVOICE = 'A fatura está indisponível no momento.';
/** Summary and entries in one answer. */
export const detailInvoice = centre.post<
  BillKey & Pick<Bill, 'dataVencimentoFatura'>,
  BillSummary & BillEntries,
  { centralCartoesV2?: { detalheFatura?: BillSummary & BillEntries } }
>('detalharFatura', {
  empty: NO_INVOICE,

  read: ({ centralCartoesV2 }) => withEntries(needed(centralCartoesV2?.detalheFatura, NO_INVOICE)),
});

export const requestDownloadFatura = centre.post<BillKey, { base64Pdf: string }>('downloadFatura', {
  empty: 'O PDF da fatura está indisponível no momento.',
});
