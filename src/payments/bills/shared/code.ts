import { onlyDigits } from '@/core/text';
import { type BillKind, findBarCodeType, handleOpenBillField, toBarCode, typedBlocks } from '@/core/text/bill-code';

/** A bill's code as it was entered: the scanned digits, or the blocks of a typed line. */
export type CodeRecord = Partial<
  Record<'barraCodificada' | `linhaDigitavel${1 | 2 | 3 | 4 | 5}` | `barra${1 | 2 | 3 | 4}`, string>
>;

export interface EnteredCode {
  paymentType?: BillKind;
  barCodeParams: CodeRecord;
}

/** Parameters for callers that already have the code. */
export interface GivenCode {
  codigoBarraCapturado?: string;
  isPaymentFromClipboard?: boolean;
  clipboardBarCode?: string;
}

export const givenCode = ({ isPaymentFromClipboard, clipboardBarCode, codigoBarraCapturado }: GivenCode) =>
  (isPaymentFromClipboard && clipboardBarCode) || codigoBarraCapturado;

export const UNKNOWN_KIND = 'Não foi possível identificar o tipo de documento.';

/** Converts a scanned code. */
export const readCode = (code: string): EnteredCode => ({
  paymentType: findBarCodeType(code),
  barCodeParams: { barraCodificada: code },
});

/** Converts a typed or pasted line, or the digits of a bar code. */
export function typedCode(text: string): EnteredCode {
  const digits = onlyDigits(text);
  if (toBarCode(text) === digits) return readCode(digits);
  const paymentType = findBarCodeType(digits);
  const blocks = typedBlocks(digits).map((block, place) =>
    paymentType === 'CONVENIO' ? [`barra${place + 1}`, block.replace('-', '')] : [`linhaDigitavel${place + 1}`, block],
  );
  return { paymentType, barCodeParams: Object.fromEntries(blocks) };
}

/** The bank only accepts a slip's fifth block in its full length. */
export const withFullFifthField = (code: CodeRecord): CodeRecord =>
  code.linhaDigitavel5 ? { ...code, linhaDigitavel5: handleOpenBillField(code.linhaDigitavel5) } : code;

/** Joins the blocks of a typed line, for both types of bills. */
export const lineOf = (code: CodeRecord) =>
  [
    code.linhaDigitavel1,
    code.linhaDigitavel2,
    code.linhaDigitavel3,
    code.linhaDigitavel4,
    code.linhaDigitavel5,
    code.barra1,
    code.barra2,
    code.barra3,
    code.barra4,
  ].join('');
