import { GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs';
import worker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';
import { findTypedLine } from '@/core/text/bill-code';
import { readPdf } from '../documents/read';

/** Finds the typed line in a PDF. Returns "error" if there is none. */
export async function readBillPdf(uri: string): Promise<string> {
  // Only browsers need the worker's address.
  GlobalWorkerOptions.workerSrc ||= worker;
  try {
    return findTypedLine((await readPdf(uri.slice(uri.indexOf(',') + 1))).flat().join(' ')) ?? 'error';
  } catch {
    return 'error';
  }
}
