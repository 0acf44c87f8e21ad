/*
 * Gathers text functions from the neighbouring modules in one object without state of its own.
 * Apart from three wrappers around `writeDecimal`, each entry is the imported function itself, so
 * a change in its module also changes what callers get here.
 */
import { hideCardNumber, withCheckDigit, withoutCheckDigit } from './account-number';
import { isJson, onlyDigits, replaceEvery, withoutSpecialChars } from './characters';
import { formatCnpj, formatCpf } from './documents';
import { centsToDecimal, inReais, readAmount, writeDecimal } from './money';
import { capitalizeWithExceptions, capitalizeWords } from './names';
import { formatPhone, splitPhone } from './phone-number';

/** Bundles may also call these functions by the following names. Our own code doesn't. */
export const StringUtil = {
  // Passes on only the value. In `map(StringUtil.formatMoney)` the index would otherwise arrive as
  // `decimals`.
  formatMoney: (value: number | string): string => writeDecimal(value),
  formatMoneyInReal: inReais,
  formatStringToPtBrLocaleValueFormat: (value: number | string): string => writeDecimal(value),
  // Null and undefined become 0 and so "0,00", where `writeDecimal` alone returns a dash. NaN
  // still gives the dash.
  formatStringToPtBrLocaleValue: (value?: number | string | null, decimals?: number): string =>
    writeDecimal(value ?? 0, decimals),
  formatStringCurrencyToDecimalNumber: readAmount,
  formatDecimalNumber: readAmount,
  formatNumericStringToDecimalString: centsToDecimal,
  keepOnlyNumbers: onlyDigits,
  getNumericValue: onlyDigits,
  capitalizeWords,
  captilizeWithExceptions: capitalizeWithExceptions,
  removeSpecialChars: withoutSpecialChars,
  replaceAll: replaceEvery,
  formatCpf,
  formatCNPJ: formatCnpj,
  formatPhone,
  splitDDDAndPhoneNumber: splitPhone,
  formatCredidCardNumber: hideCardNumber,
  isJsonString: isJson,
  adjustBranchOrAccountDigitVerifier: withCheckDigit,
  getBranchOrAccountWithNoDigitVerifier: withoutCheckDigit,
};
