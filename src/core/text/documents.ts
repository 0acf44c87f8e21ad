import { onlyDigits } from './characters';

const CPF = {
  length: 11,
  groups: /^(...)(...)(...)(..)$/,
  written: '$1.$2.$3-$4',
  accepted: /^\d{3}\.?\d{3}\.?\d{3}-?\d{2}$/,
  highestWeight: 11,
};
const CNPJ = {
  length: 14,
  groups: /^(..)(...)(...)(....)(..)$/,
  written: '$1.$2.$3/$4-$5',
  accepted: /^\d{2}\.?\d{3}\.?\d{3}\/?\d{4}-?\d{2}$/,
  highestWeight: 9,
};

type Document = typeof CPF;

function write(value: string | number | null | undefined, document: Document): string {
  // A document number with letters stays as it is. Without the letters it could be somebody else's number.
  if (/[a-z]/i.test(String(value ?? ''))) return String(value);
  // Servers hide some digits of other people's documents with asterisks, which have to stay.
  const kept = String(value ?? '').replace(/[^\d*]/g, '');
  if (!kept) return '';
  return kept.replace(/^0+/, '').padStart(document.length, '0').replace(document.groups, document.written);
}

/** From the right, digits are multiplied by 2, 3 and so on up to the highest weight, then by 2 again. */
function checkDigit(digits: string, highestWeight: number): number {
  const sum = [...digits]
    .reverse()
    .reduce((total, digit, place) => total + Number(digit) * (2 + (place % (highestWeight - 1))), 0);
  return sum % 11 < 2 ? 0 : 11 - (sum % 11);
}

function isValid(text: string, document: Document): boolean {
  const digits = onlyDigits(text);
  if (!document.accepted.test(text.trim()) || /^(\d)\1*$/.test(digits)) return false;
  const number = digits.slice(0, -2);
  const first = checkDigit(number, document.highestWeight);
  return digits === `${number}${first}${checkDigit(number + first, document.highestWeight)}`;
}

export const formatCpf = (value: string | number): string => write(value, CPF);
export const formatCnpj = (value: string | number): string => write(value, CNPJ);
/** Whether a CPF or CNPJ is a company's. Hidden digits count too. */
export const isCnpj = (document: string | number): boolean => String(document).replace(/[^\d*]/g, '').length > CPF.length;
export const formatDocument = (document: string | number): string => write(document, isCnpj(document) ? CNPJ : CPF);
export const isValidCpf = (text: string): boolean => isValid(text, CPF);
export const isValidCnpj = (text: string): boolean => isValid(text, CNPJ);
