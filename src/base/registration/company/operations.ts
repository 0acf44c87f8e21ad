/*
 * Defines the company registration requests and the shapes of their answers. The document and
 * partner lists are unwrapped by their read functions, so callers get plain arrays. The income and
 * the tax regimes arrive as the bank sends them, and their readers have to deal with missing
 * fields.
 */
import { gateway } from '@/core/request';
import { isYes } from '@/core/text';

export interface Income {
  /** Revenue of the last twelve months, in reais. */
  valorFaturamento: number;
  codigoRegimeTributacao: number;
}

export interface PowerDocument {
  nomeDocumento: string;
  /** "DD.MM.YYYY" */
  dataValidade?: string;
  /** "S" if it has to be renewed. */
  indicadorRenovacao: string;
}

export interface Partner {
  nomeCliente: string;
  numeroCpfCnpj: string;
  /**
   * 1 is partner and director, 2 director, 3 partner.
   */
  codigoNivelParticipacao: number;
}

const mci = gateway('mci');

/** Empty for companies that have never declared it. */
export const getIncome = mci.get<void, Partial<Income>>('v1/pj/faturamento');
/**
 * Being signed, it takes the password as a second argument after the income.
 */
export const updateIncome = mci.put<Income, object>('v1/pj/faturamento', { signed: true, mayBeEmpty: true });
export const getTaxationRegimeList = mci.get<
  void,
  { listaRegimeTributacao?: { codigoRegimeTributacao: number; textoRegimeTributacao: string }[] }
>('v1/pj/regimes-tributacao');
/**
 * The third type is the bank's raw answer, the second what callers receive. A missing list becomes
 * an empty one, so they can filter and map it directly.
 */
export const getArticleList = mci.get<void, PowerDocument[], { listaDocumentosPoder?: PowerDocument[] }>(
  'v1/pj/documentos-poder',
  { read: ({ listaDocumentosPoder = [] }) => listaDocumentosPoder },
);
export const isDue = ({ indicadorRenovacao }: PowerDocument) => isYes(indicadorRenovacao);
export const getPartnersList = mci.get<void, Partner[], { listaSocios?: Partner[] }>('v1/pj/socios-dirigentes', {
  read: ({ listaSocios = [] }) => listaSocios,
});
