import { StringUtil } from '@/core/text';
import { PersonType } from './tables';

// Servers send CPF and CNPJ as numbers too, which lose their leading zeros.

/** All digits of a CPF or CNPJ. Nothing when there is none: 0 stands for nobody. */
export function documentDigits(value: string | number | null | undefined, person: number = PersonType.NATURAL_PERSON): string {
  const digits = StringUtil.keepOnlyNumbers(value);
  if (Number(digits) === 0) return '';
  const isCompany = person === PersonType.LEGAL_ENTITY || digits.length > 11;
  return digits.padStart(isCompany ? 14 : 11, '0');
}

/** "529.982.247-25" and "11.222.333/0001-81". */
export const showDocument = (digits: string) =>
  digits.length === 14 ? StringUtil.formatCNPJ(digits) : StringUtil.formatCpf(digits);

/** Of a person only the middle is shown: "•••.982.247-••". Companies are public. */
export const maskDocument = (digits: string) =>
  digits.length === 14
    ? StringUtil.formatCNPJ(digits)
    : showDocument(digits).replace(/^\d{3}|\d{2}$/g, (hidden) => '•'.repeat(hidden.length));

/** The same of a number as servers send it. What is neither a person's nor a company's stays as it is. */
export const maskCPFCNPJ = (person: number, value: string | number): string =>
  Object.values(PersonType).some((kind) => kind === person) ? maskDocument(documentDigits(value, person)) : String(value);
