export { hideCardNumber, withCheckDigit, withoutCheckDigit } from './account-number';
export {
  compareCodes,
  hasLetter,
  isJson,
  onlyDigits,
  toBase64,
  withoutAccents,
  withoutSpecialChars,
} from './characters';
export { ObjectUtil } from './clone';
export { countOf, writeMonths } from './countOf';
export { formatCnpj, formatCpf, formatDocument, isCnpj, isValidCnpj, isValidCpf } from './documents';
export { flag, isNo, isYes, readFlag, readParameters } from './flag';
export { GAP, ifNumber, markGaps, writeNumber } from './gap';
export {
  type Cents,
  centsToDecimal,
  type ForeignAmount,
  inReais,
  Money,
  readAmount,
  type WithoutCents,
  writeDecimal,
  writeMoney,
} from './money';
export { capitalizeFirst, capitalizeTyped, capitalizeWithExceptions, capitalizeWords, upperFirst } from './names';
export { NotFound, noOpsCB, WiseZero } from './nothing';
export { OWN_BANK } from './own-bank';
export { formatPhone, splitPhone } from './phone-number';
export { StringUtil } from './string-util';
