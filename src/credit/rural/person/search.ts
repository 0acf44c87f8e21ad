import type { Client } from './operations';

export type PersonKind = 'cpf' | 'cnpj';

export interface Person {
  name: string;
  /** The customer number. */
  code: number;
}

const CNPJ = 2;
const codes = { cpf: 1, cnpj: CNPJ };
const lengths = { cpf: 11, cnpj: 14 };

/** `null` when nobody has the number. Nothing when the bank knows it only for the other kind of person. */
export function personOf(clients: Client[] = [], kind: PersonKind): Person | null | undefined {
  const [first] = clients;
  if (!first?.nomS || !first.codS) return null;
  const found = clients.find(({ codTipoS }) => codTipoS === codes[kind]);
  return found && { name: found.nomS ?? '', code: found.codS ?? first.codS };
}

/** A number as the bank keeps it, without its leading zeros. */
export interface KnownDocument {
  /** 2 is a CNPJ, any other a CPF. Without it no number is known. */
  typeDocument?: number;
  cpfOrCnpj?: number | string;
}

/** What the search starts with. */
export function typedOf({ typeDocument, cpfOrCnpj = '' }: KnownDocument): { kind: PersonKind; typed: string } {
  const kind = typeDocument === CNPJ ? 'cnpj' : 'cpf';
  return { kind, typed: typeDocument === undefined || cpfOrCnpj === '' ? '' : String(cpfOrCnpj).padStart(lengths[kind], '0') };
}

export const knownDocument = (kind: PersonKind, typed: string): KnownDocument => ({
  typeDocument: codes[kind],
  cpfOrCnpj: typed.replace(/[^\dA-Z]/gi, ''),
});
