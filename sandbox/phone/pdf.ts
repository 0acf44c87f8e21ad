import { GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs';
import worker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';
import { findTypedLine } from '@/core/text/bill-code';
import { readPdf } from '../documents/read';

/** The typed line that is printed in a PDF, or "error". */
export async function readBillPdf(uri: string): Promise<string> {
  // Outside of a browser the library finds its worker by itself.
  GlobalWorkerOptions.workerSrc ||= worker;
  try {
    return findTypedLine((await readPdf(uri.slice(uri.indexOf(',') + 1))).flat().join(' ')) ?? 'error';
  } catch {
    return 'error';
  }
}
