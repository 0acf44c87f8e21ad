import { withText } from '@/core/request';
import { StringUtil } from '@/core/text';
import { obr } from '../shared/operations';

export interface Holder {
  /** A number, so the leading zeros are missing. */
  numeroCpfCnpj: number;
  nomeTitular: string;
  pj?: boolean;
}

export interface Term {
  textoTermo: string;
  /** Only set for customers who have joined. */
  numeroContrato?: string;
}

/** The signed terms, which also serve as a receipt. */
export interface Signed {
  termoAceite: string;
  nomeSacado: string;
  numeroContrato: string;
}

export function inputConverter({ numeroCpfCnpj, pj }: Holder) {
  const digits = String(numeroCpfCnpj).padStart(pj ? 14 : 11, '0');
  return pj
    ? { cnpjCdt: digits, cpfCnjpjFormatado: StringUtil.formatCNPJ(digits), tipoPessoaCdt: 2 }
    : { cpfCdt: digits, cpfCnjpjFormatado: StringUtil.formatCpf(digits), tipoPessoaCdt: 1 };
}
export type Payer = ReturnType<typeof inputConverter>;

const empty = 'Não foi possível carregar o termo. Tente de novo.';

export const getUserDocument = obr.post<void, Holder>('v1/dda/pagador/titular', { empty });
const term = { empty, read: withText('textoTermo') };
export const getAccession = obr.post<void, Term>('v1/dda/adesao/termo', term);
export const getCancellation = obr.post<void, Term>('v1/dda/cancelamento/termo', term);
export const acceptAccession = obr.post<Payer, Signed>('v1/dda/adesao/confirmar', { signed: true });
export const acceptCancellation = obr.post<Payer, Signed>('v1/dda/cancelamento/confirmar', { signed: true });
