import { formatCnpj, formatCpf, isCnpj, onlyDigits } from '@/core/text';
import { PersonType } from './tables';

// Servers may send a CPF or CNPJ as a number, without its leading zeros.

/** All digits of a CPF or CNPJ. Empty if there is none, for which servers also send 0. */
export function documentDigits(value: string | number | null | undefined, person: number = PersonType.NATURAL_PERSON): string {
  const digits = onlyDigits(value);
  if (Number(digits) === 0) return '';
  const isCompany = person === PersonType.LEGAL_ENTITY || digits.length > 11;
  return digits.padStart(isCompany ? 14 : 11, '0');
}

/** For persons only the middle is visible: "•••.982.247-••". Those of companies are public. */
export const maskDocument = (digits: string) =>
  isCnpj(digits) ? formatCnpj(digits) : formatCpf(digits).replace(/^\d{3}|\d{2}$/g, (hidden) => '•'.repeat(hidden.length));

/** For numbers from servers. If the kind of person is unknown, the number stays as it is. */
export const maskCPFCNPJ = (person: number, value: string | number): string =>
  Object.values(PersonType).some((kind) => kind === person) ? maskDocument(documentDigits(value, person)) : String(value);
