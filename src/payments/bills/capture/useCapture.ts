import { useState } from 'react';
import { KovError } from '@/core/errors';
import { KovClipboard } from '@/core/files';
import { findTypedLine, formatTypedLine, toBarCode, toTypedLine } from '@/core/text/bill-code';
import { alertError } from '@/journeys/task/run';
import { type EnteredCode, readCode, typedCode, UNKNOWN_KIND } from '../shared/code';
import { readCodeOfPdf } from './pdf';

/** A code that says of which kind its bill is, and how it arrived. */
export interface CapturedCode extends Required<EnteredCode> {
  code: string;
  from: 'camera' | 'keyboard' | 'clipboard' | 'elsewhere';
}

export type OnCode = (captured: CapturedCode) => void | Promise<void>;

/** The field shows a bar code as the line that is printed above it. */
function asTyped(code: string) {
  const bars = toBarCode(code);
  return formatTypedLine(bars ? toTypedLine(bars) : code);
}

/** The four ways in which a bill's code arrives. Each leaves it in the field, where it can be mended. */
export function useCapture(onCode: OnCode) {
  const [text, setText] = useState('');

  async function enter(code: string, from: CapturedCode['from']) {
    const { paymentType, barCodeParams } = from === 'camera' ? readCode(code) : typedCode(code);
    if (from !== 'keyboard') setText(asTyped(code));
    if (!paymentType) return alertError(new KovError(UNKNOWN_KIND));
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
      alertError(new KovError('Não há um código copiado. Copie a linha de números do boleto e tente de novo.'));
    },
    async openFilePdf() {
      const code = await readCodeOfPdf();
      if (code) await enter(code, 'elsewhere');
    },
  };
}

export type Capture = ReturnType<typeof useCapture>;
