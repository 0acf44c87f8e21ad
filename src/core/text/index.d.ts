export const StringUtil: {
  formatMoney(value: number | string): string;  // everywhere: 1234.5 -> "1.234,50"
  formatMoneyInReal(value: number | string): string;  // everywhere: 1234.5 -> "R$ 1.234,50"
  formatStringToPtBrLocaleValueFormat(value: number | string): string;  // everywhere
  formatStringToPtBrLocaleValue(value?: number | string, decimals?: number): string;  // everywhere: nothing or 0 -> "0,00"
  formatStringCurrencyToDecimalNumber(text: number | string): number;  // everywhere: "R$ 1.234,56" -> 1234.56
  formatDecimalNumber(text: number | string): number;  // everywhere: the same function
  formatNumericStringToDecimalString(digits: string): string;  // "00123" -> "1.23"
  keepOnlyNumbers(text: string | number): string;  // everywhere
  getNumericValue(text: string | number): string;  // the same function
  capitalizeWords(text: string): string;  // everywhere: "ANA DE SÁ" -> "Ana De Sá"
  captilizeWithExceptions(text: string): string;  // everywhere: "ANA DE SÁ" -> "Ana de Sá"
  removeSpecialChars(text: string): string;  // everywhere
  replaceAll(text: string, search: string | RegExp, replacement: string): string;  // everywhere: a text is taken literally
  formatCpf(value: string | number): string;  // everywhere: "000.000.000-00"
  formatCNPJ(value: string | number): string;  // "00.000.000/0000-00"
  formatPhone(text: string): string;  // "(61) 99999-9999", "(61) 9999-9999"
  splitDDDAndPhoneNumber(text: string): { ddd: string; phoneNumber: string };
  formatCredidCardNumber(number: string | number): string;  // "**** **** **** 1234"
  isJsonString(text: unknown): boolean;
  adjustBranchOrAccountDigitVerifier(text?: string): string;  // "1234", "0123-4" -> "123-4"; "4" -> "4"
  getBranchOrAccountWithNoDigitVerifier(text: string): string;  // "123-4" -> "123"
};
export const capitalizeWithExceptions: typeof StringUtil.captilizeWithExceptions;
export const ObjectUtil: { cloneObject<T>(value: T): T };  // everywhere: deep copy, dates stay dates
export const Money: { cents(value: number | string): number; format(cents: number): string; decimal(cents: number): string };
export function isValidCpf(text: string): boolean; export function isValidCnpj(text: string): boolean;
export const OWN_BANK: { code: string; ispb: string; name: string; is(codeOrIspb: string | number): boolean };
export const NotFound: unique symbol; export const WiseZero: 0; export const noOpsCB: () => void;

export {};
