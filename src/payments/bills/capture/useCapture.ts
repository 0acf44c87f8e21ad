import { useState } from 'react';
import { KovError } from '@/core/errors';
import { KovClipboard } from '@/core/files';
import { KovFileSelector, KovPaymentPdf } from '@/core/shell';
import { findTypedLine, formatTypedLine, toBarCode, toTypedLine } from '@/core/text/bill-code';
import { currentLogin } from '@/core/user';
import { alertError, run } from '@/journeys/task/run';
import { type EnteredCode, readCode, typedCode, UNKNOWN_KIND } from '../shared/code';
import { withPdfFile } from './pdf-file';

const unreadable = () => new KovError('Não foi possível ler o código de barras do arquivo.');

/**
 * Lets the customer choose a PDF and reads the bill's code from it. If the result is undefined, the customer has already been
 * told why.
 */
async function readCodeOfPdf(): Promise<string | undefined> {
  const login = currentLogin();
  const base64 = await new Promise<string>((resolve) => {
    KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, resolve);
  }).catch(() => alertError(unreadable()));
  if (!base64 || login.isOver) return undefined;
  return run(async () => {
    const read = (uri: string) => new Promise<string>((resolve) => KovPaymentPdf.read(uri, resolve));
    const code = await withPdfFile(base64, read).catch(() => 'error');
    if (!code || code === 'error') throw unreadable();
    return code;
  });
}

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
  const [refused, setRefused] = useState<string>();

  async function enter(code: string, from: CapturedCode['from']) {
    const { paymentType, barCodeParams } = from === 'camera' ? readCode(code) : typedCode(code);
    if (from !== 'keyboard') setText(asTyped(code));
    setRefused(paymentType ? undefined : text);
    if (!paymentType) return alertError(UNKNOWN_KIND);
    await onCode({ paymentType, barCodeParams, code, from });
  }

  return {
    text,
    setText,
    /** The text isn't a bill's code, or there is none. */
    isRefused: refused === text,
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
