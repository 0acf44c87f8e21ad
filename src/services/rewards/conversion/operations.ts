import { gateway } from '@/core/request';

const conversion = gateway('oci-conv-aut-ptos');

// The products for which the bank itself does the conversion, and the one that ends a conversion.
export const codeProductCashback = 1;
export const codeProductInvestment = 2;
export const zeroValue = 0;

/** Something to which points can be converted automatically. */
export interface Product {
  codigoProduto: number;
  nomeProduto: string;
  textoProduto: string;
}

export interface Enrolment {
  codigoProduto: number;
  /** The share of the points to convert, in per cent. */
  percentualConversao: number;
  /** The day of the month. */
  diaConversao: number;
}

export interface Conversion {
  listaProduto?: Product[];
  /** Undefined if there is no automatic conversion. */
  adesaoAtual?: Enrolment;
  /** Points that haven't reached the partner Dotz yet. */
  pendenciaDotz?: { quantidadePonto: number };
}

export const findConversion = conversion.post<void, Conversion>('v1/oci/consultar-conversao');

export const confirmAutomaticConversion = conversion.post<Enrolment, { dataPrimeiraConversao?: string }>(
  'v1/oci/confirmar-adesao-conversao',
  { signed: true, mayBeEmpty: true },
);
