import { having } from '@/core/request';
import { formatCnpj, formatCpf } from '@/core/text';
import { obr } from '../shared/operations';

export interface Term {
  textoTermo: string;
  /** Only set for customers who have joined. */
  numeroContrato?: string;
}

export interface SignedTerms {
  /** The signed terms, which also serve as a receipt. Missing if the bank's answer got lost. */
  termoAceite?: string;
  nomeSacado?: string;
  numeroContrato?: string;
}

/** The payer's document. Without it, the bank knows the customer by the login. */
export type Payer = Partial<Record<'cnpjCdt' | 'cpfCdt' | 'cpfCnjpjFormatado', string>> & { tipoPessoaCdt?: number };

/** The number has lost its leading zeros. */
export function inputConverter({ numeroCpfCnpj, pj }: { numeroCpfCnpj?: number | string; pj?: boolean } = {}): Payer {
  if (!numeroCpfCnpj) return {};
  const digits = String(numeroCpfCnpj).padStart(pj ? 14 : 11, '0');
  return pj
    ? { cnpjCdt: digits, cpfCnjpjFormatado: formatCnpj(digits), tipoPessoaCdt: 2 }
    : { cpfCdt: digits, cpfCnjpjFormatado: formatCpf(digits), tipoPessoaCdt: 1 };
}

/** The terms must not be empty when the customer signs them. */
const term = having('textoTermo', 'Não foi possível carregar o termo. Tente de novo.');
export const getAccession = obr.post<void, Term>('v1/dda/adesao/termo', term);
export const getCancellation = obr.post<void, Term>('v1/dda/cancelamento/termo', term);
export const acceptAccession = obr.post<Payer, SignedTerms>('v1/dda/adesao/confirmar', { signed: true });
export const acceptCancellation = obr.post<Payer, SignedTerms>('v1/dda/cancelamento/confirmar', { signed: true });
