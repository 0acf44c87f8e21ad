import { gateway } from '@/core/request';

const conversion = gateway('oci-conv-aut-ptos');

// The products that the bank converts into by itself, and the one that ends a conversion.
export const codeProductCashback = 1;
export const codeProductInvestment = 2;
export const zeroValue = 0;

/** What points can turn into by themselves. */
export interface Product {
  codigoProduto: number;
  nomeProduto: string;
  textoProduto?: string;
}

export interface Enrolment {
  codigoProduto: number;
  /** How much of the points, in per cent. */
  percentualConversao: number;
  /** Of every month. */
  diaConversao: number;
}

export interface Conversion {
  listaProduto?: Product[];
  /** Absent: nothing is converted. */
  adesaoAtual?: Enrolment;
  /** Points that are still on their way to the partner Dotz. */
  pendenciaDotz?: { quantidadePonto: number };
}

export const findConversion = conversion.post<void, Conversion>('v1/oci/consultar-conversao');

export const confirmAutomaticConversion = conversion.post<Enrolment, { dataPrimeiraConversao?: string }>(
  'v1/oci/confirmar-adesao-conversao',
  { signed: true },
);
