import { withCheckDigit, withoutCheckDigit } from './account-number';
import { isJson, onlyDigits, replaceEvery, withoutSpecialChars } from './characters';
import { formatCnpj, formatCpf } from './documents';
import { centsToDecimal, inReais, readAmount, writeAmount } from './money';
import { capitalizeWithExceptions, capitalizeWords } from './names';
import { formatPhone, splitPhone } from './phone-number';

/** The old names of the functions in this folder, which many areas still use. */
export const StringUtil = {
  formatMoney: (value: number | string): string => writeAmount(value),
  formatMoneyInReal: inReais,
  formatStringToPtBrLocaleValueFormat: (value: number | string): string => writeAmount(value),
  formatStringToPtBrLocaleValue: writeAmount,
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
  /** Only ever show the last four digits of a card number. */
  formatCredidCardNumber: (number: string | number): string => {
    const digits = onlyDigits(number);
    return digits && `**** **** **** ${digits.slice(-4)}`;
  },
  isJsonString: isJson,
  adjustBranchOrAccountDigitVerifier: withCheckDigit,
  getBranchOrAccountWithNoDigitVerifier: withoutCheckDigit,
};
