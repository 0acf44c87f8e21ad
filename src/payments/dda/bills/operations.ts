import { obr } from '../shared/operations';

export interface Bill {
  chaveOBR: string;
  nomeCedente: string;
  nomeSacado?: string;
  nomeSacadorAvalista?: string;
  valorDocumento: number;
  dataVencimento: string;
  textoEstadoObrigacao: string;
  linhaDigitavel?: string;
}

export interface BillQuery {
  situacaoObrigacoes: number;
  /** Of the due dates. */
  dataInicio: string;
  dataFim: string;
  tipoObrigacao: 1;
  indicadorTransacao: number;
  /** "1250.5" */
  valorMinimo?: string;
  valorMaximo?: string;
  /** Digits of a CPF ("1") or a CNPJ: the beneficiary's, or with `indicadorSacado` "S" the payer's. */
  numeroDocumento?: string;
  tipoDocumento?: string;
  indicadorSacado?: 'S' | 'N';
}

export interface BillAnswer {
  obrigacoes?: Bill[];
  /** With one of these there is no list. */
  advertencias?: { textoMensagem: string }[];
}

export const getBillList = obr.post<BillQuery, BillAnswer | undefined>('v1/dda/boletos/listar');
