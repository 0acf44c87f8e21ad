import { StringUtil } from '@/core/text';
import { type BillKind, findBarCodeType, handleOpenBillField, toBarCode, typedBlocks } from '@/core/text/bill-code';

/** A bill's code as it arrived: the bars as they were read, or the blocks of a slip's or an agreement's typed line. */
export type CodeRecord = Partial<
  Record<'barraCodificada' | `linhaDigitavel${1 | 2 | 3 | 4 | 5}` | `barra${1 | 2 | 3 | 4}`, string>
>;

export interface EnteredCode {
  paymentType?: BillKind;
  barCodeParams: CodeRecord;
}

/** A code that whoever opens a screen has already. */
export interface GivenCode {
  codigoBarraCapturado?: string;
  isPaymentFromClipboard?: boolean;
  clipboardBarCode?: string;
}

export const givenCode = ({ isPaymentFromClipboard, clipboardBarCode, codigoBarraCapturado }: GivenCode) =>
  (isPaymentFromClipboard && clipboardBarCode) || codigoBarraCapturado;

export const UNKNOWN_KIND = 'Não foi possível identificar o tipo de documento.';

/** From the camera. */
export const readCode = (code: string): EnteredCode => ({
  paymentType: findBarCodeType(code),
  barCodeParams: { barraCodificada: code },
});

/** Typed, pasted, or captured elsewhere: a line, or the digits of the bars. */
export function typedCode(text: string): EnteredCode {
  const digits = StringUtil.keepOnlyNumbers(text);
  if (toBarCode(text) === digits) return readCode(digits);
  const paymentType = findBarCodeType(digits);
  const blocks = typedBlocks(digits).map((block, place) =>
    paymentType === 'CONVENIO' ? [`barra${place + 1}`, block.replace('-', '')] : [`linhaDigitavel${place + 1}`, block],
  );
  return { paymentType, barCodeParams: Object.fromEntries(blocks) };
}

/** The bank takes a slip's fifth field only in its full length. */
export const withFullFifthField = (code: CodeRecord): CodeRecord =>
  code.linhaDigitavel5 ? { ...code, linhaDigitavel5: handleOpenBillField(code.linhaDigitavel5) } : code;

/** The line of a record, of either kind, in one piece. */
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
