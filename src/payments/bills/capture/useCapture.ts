import { useState } from 'react';
import { KovClipboard } from '@/core/files';
import { findTypedLine, formatTypedLine, toBarCode, toTypedLine } from '@/core/text/bill-code';
import { alertError } from '@/journeys/task/run';
import { type EnteredCode, readCode, typedCode, UNKNOWN_KIND } from '../shared/code';
import { readCodeOfPdf } from './pdf';

/** A code with the type of its bill, and how it was entered. */
export interface CapturedCode extends Required<EnteredCode> {
  code: string;
  from: 'camera' | 'keyboard' | 'clipboard' | 'elsewhere';
}

export type OnCode = (captured: CapturedCode) => void | Promise<void>;

/** A scanned bar code is displayed as the line that is printed on the bill. */
function asTyped(code: string) {
  const bars = toBarCode(code);
  return formatTypedLine(bars ? toTypedLine(bars) : code);
}

/** State for all ways to enter a code. The code always appears in the field, where it can be corrected. */
export function useCapture(onCode: OnCode) {
  const [text, setText] = useState('');

  async function enter(code: string, from: CapturedCode['from']) {
    const { paymentType, barCodeParams } = from === 'camera' ? readCode(code) : typedCode(code);
    if (from !== 'keyboard') setText(asTyped(code));
    if (!paymentType) return alertError(UNKNOWN_KIND);
    await onCode({ paymentType, barCodeParams, code, from });
  }

  return {
    text,
    setText,
    enter,
    submit: () => enter(text, 'keyboard'),
    async pasteClipboardBarCode() {
      const copied = await KovClipboard.getString().catch(() => '');
      const code = findTypedLine(copied) ?? copied;
      if (toBarCode(code)) return enter(code, 'clipboard');
      if (/\d/.test(code)) return setText(asTyped(code));
      alertError('Não há um código copiado. Copie a linha de números do boleto e tente de novo.');
    },
    async openFilePdf() {
      const code = await readCodeOfPdf();
      if (code) await enter(code, 'elsewhere');
    },
  };
}

export type Capture = ReturnType<typeof useCapture>;
