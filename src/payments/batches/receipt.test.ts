/*
 * Runs receiptOf against the sandbox bank, first with its own answers and then with one replaced
 * answer that holds an image address and no PDF.
 */
import { expect, test } from 'vitest';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { mimetypeOf } from '@/ui-kit/document/kinds';
import { getReceipt } from './operations';
import { receiptOf } from './receipt';

test('a payment has its receipt as text, image and PDF; a missing file is an error', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const paid = { numeroLote: 101, numeroLancamento: 1 };
  const { text, file } = await receiptOf(paid);
  expect(text).toContain('Moinho Serra Alta');
  expect([await file?.('png'), await file?.('pdf')].map((each = '') => mimetypeOf(each))).toEqual([
    'image/png',
    'application/pdf',
  ]);

  // Batch 107 holds an unpaid payment, so the refusal already comes from the request, before there
  // is any file to ask for.
  await expect(receiptOf({ ...paid, numeroLote: 107 })).rejects.toThrow('ainda não foi pago');
  // With this answer 'png' reaches loadDocument, while 'pdf' fails earlier because the field is
  // missing.
  standBefore(bank).at(getReceipt, answering(200, { texto: 'Pago', imagem: 'http://exemplo.com.br/a.png' }));
  // If the file is an address, it is downloaded (if it is safe) before it is shared.
  await expect((await receiptOf(paid)).file?.('png')).rejects.toThrow('não pode ser aberto');
  await expect((await receiptOf(paid)).file?.('pdf')).rejects.toThrow('neste formato');
});
