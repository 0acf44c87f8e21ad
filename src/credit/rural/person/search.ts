import type { Client } from './operations';

export type PersonKind = 'cpf' | 'cnpj';

export interface Person {
  name: string;
  /** The customer's number. */
  code: number;
}

const CNPJ = 2;
const codes = { cpf: 1, cnpj: CNPJ };
const lengths = { cpf: 11, cnpj: 14 };

/** Returns `null` if nobody has this number, and undefined if it belongs to the other type of customer. */
export function personOf(clients: Client[] = [], kind: PersonKind): Person | null | undefined {
  const [first] = clients;
  if (!first?.nomS || !first.codS) return null;
  const found = clients.find(({ codTipoS }) => codTipoS === codes[kind]);
  return found?.codS ? { name: found.nomS ?? '', code: found.codS } : undefined;
}

/** A CPF or CNPJ in the bank's format, without leading zeros. */
export interface KnownDocument {
  /** 2 for a CNPJ, any other value for a CPF. Undefined if no number is known. */
  typeDocument?: number;
  cpfOrCnpj?: number | string;
}

/** The initial values for the search. */
export function typedOf({ typeDocument, cpfOrCnpj = '' }: KnownDocument): { kind: PersonKind; typed: string } {
  const kind = typeDocument === CNPJ ? 'cnpj' : 'cpf';
  return { kind, typed: typeDocument === undefined || cpfOrCnpj === '' ? '' : String(cpfOrCnpj).padStart(lengths[kind], '0') };
}

export const knownDocument = (kind: PersonKind, typed: string): KnownDocument => ({
  typeDocument: codes[kind],
  cpfOrCnpj: typed.replace(/[^\dA-Z]/gi, ''),
});
