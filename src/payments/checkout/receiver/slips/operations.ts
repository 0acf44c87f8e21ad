import { gateway, having, telling } from '@/core/request';

/** Identifies a company's contract for slips. */
export interface CovenantData {
  agencia: string;
  conta: string;
  carteira: number;
  variacao: number;
  convenio: number;
}

export const STATUS_CODE = { NOT_PAID: 1, PAID: 6, CANCELLED: 7, EXPIRATION: 8 } as const;

/** The slip can still be paid, shared, changed and cancelled. */
export const isOpen = (state: number) => state === STATUS_CODE.NOT_PAID || state === STATUS_CODE.EXPIRATION;

/**
 * Instructions of a slip. Amounts are in reais, dates "DD.MM.YYYY". 0 and "" mean none. Amount and percentage exclude each other.
 */
export interface Instructions {
  /** The amount is per day, the percentage per month. */
  valorJuroMoraTitulo?: number;
  percentualJuroMoraTitulo?: number;
  valorMultaTituloCobranca?: number;
  percentualMultaTitulo?: number;
  /** The first day with a fine. */
  dataMultaTitulo?: string;
  valorDescontoTitulo?: number;
  percentualDescontoTitulo?: number;
  /** The last day with the discount. */
  dataDescontoTitulo?: string;
  /** Days after the due date. */
  quantidadeDiaProtesto?: number;
  quantidadeDiaNegativacao?: number;
  valorAbatimentoTitulo?: number;
}

export interface Bill extends Instructions {
  codigoEstadoTituloCobranca: number;
  dataVencimentoTituloCobranca: string;
  dataLimiteRecebimentoTitulo?: string;
  valorOriginalTituloCobranca: number;
  /** What the payer has paid, after discount, interest and fine. */
  valorPago?: number;
  descricaoDocumento?: string;
  seuNumero?: string;
  nomePagador?: string;
  /** What the company pays if it cancels the slip. */
  valorTarifaCancelamento?: number;
}

export interface ListedBill {
  numeroBoleto: string;
  nomePagador: string;
  /** "DD.MM.YYYY" */
  dataVencimento: string;
  valorOriginal: number;
  valorPago?: number;
  codigoEstadoTituloCobranca: number;
}

export type NewBill = Omit<Bill, 'codigoEstadoTituloCobranca' | 'valorPago' | 'valorTarifaCancelamento'> & {
  documentoPagador: string;
};
export type BillChange = Instructions & Partial<Pick<Bill, 'dataVencimentoTituloCobranca'>>;

type OfBill = { numeroBoleto: string };

const { post } = gateway('cbr');

/** `convenio` is missing if the company has no contract. */
export const findBillCovenant = post<void, { convenio?: CovenantData }>('v1/convenio/ativo');
export const getCovenantData = post<
  CovenantData,
  /** With the interest and the fine that new slips begin with. */
  Pick<Instructions, 'percentualJuroMoraTitulo' | 'percentualMultaTitulo'> & {
    covenantCode: number;
    portfolioCode: number;
    variationCode: number;
    textModality: string;
    /** What the company pays for each slip that is paid. */
    valorTarifaBoletoPago?: number;
  }
>('v1/convenio/consultar', telling('textModality', 'Convênio não localizado'));

/** Without a state, all slips are returned. */
export const listBills = post<CovenantData & { codigoEstadoTituloCobranca?: number }, ListedBill[], { boletos?: ListedBill[] }>(
  'v1/boletos/listar',
  { read: ({ boletos = [] }) => boletos },
);
export const getBill = post<OfBill, Bill>(
  'v1/boletos/detalhar',
  telling('codigoEstadoTituloCobranca', 'Não encontramos este boleto.'),
);
export const getBillPdfFile = post<OfBill, { boletoPdf?: string }>('v1/boletos/pdf');

export const issueBill = post<CovenantData & NewBill, OfBill>('v1/boletos/emitir', {
  changes: true,
  ...having('numeroBoleto', 'Não foi possível confirmar a emissão do boleto.'),
});
export const changeBill = post<CovenantData & OfBill & BillChange, object>('v1/boletos/alterar', { mayBeEmpty: true });
export const cancelBill = post<CovenantData & OfBill, object>('v1/boletos/cancelar', { mayBeEmpty: true });
