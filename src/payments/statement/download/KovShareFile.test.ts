/*
 * Runs `sharePDF` against a fake shell, with one prepared answer after another, and checks what is
 * shared, what is shown as an error and that the loader is hidden each time.
 */
import { expect, it, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { KovShareFile } from './KovShareFile';

it("shares the PDF from an older service, or shows why that isn't possible", async () => {
  let answer: Response;
  // Reads the variable when called, so every `shareAnswer` can put in its own response.
  const fetched = vi.fn(async (_: RequestInfo | URL) => answer);
  const shareFile = vi.fn(async () => {});
  installShell({
    fetch: fetched,
    KovRNNativeConstants: { CENTRALIZADOR_SERVER: 'servicos.kov' },
    KovRNFiles: { shareFile },
  });
  const shown = vi.spyOn(KovAlert, 'error');
  const hide = vi.spyOn(KovLoaderIndicator, 'hide');
  const shareAnswer = async (next: Response) => {
    answer = next;
    await KovShareFile.sharePDF('servico/ServicoExtratoCC/extratoPeriodoPDF', { mesAno: '052024' });
  };

  // The same PDF comes once within JSON and once as bare text. Both must lead to the same file.
  await shareAnswer(Response.json({ stringBase64: 'JVBERi0=' }));
  await shareAnswer(new Response('JVBERi0='));
  expect(String(fetched.mock.calls[0][0])).toBe('https://servicos.kov/servico/ServicoExtratoCC/extratoPeriodoPDF');
  // The name is the last part of the path without its ending "PDF", followed by the month.
  const file = { base64Content: 'JVBERi0=', fileName: 'extratoPeriodo 052024.pdf', mimetype: 'application/pdf' };
  expect(shareFile.mock.calls).toEqual([[file], [file]]);
  expect(shown).not.toHaveBeenCalled();

  await shareAnswer(Response.json({ error: 'Sem extrato' }, { status: 422 }));
  expect(shown.mock.lastCall?.[0]).toMatchObject({ message: expect.stringContaining('Sem extrato') });
  // Text that doesn't start like a PDF counts as no content, so a page is reported as empty and
  // not shared.
  await shareAnswer(new Response('<html>'));
  expect(shown.mock.lastCall?.[0]).toMatchObject({ message: expect.stringContaining('vazio') });
  expect(shareFile).toHaveBeenCalledTimes(2);
  // Two successes and two failures: the loader has to go away after each.
  expect(hide).toHaveBeenCalledTimes(4);
});
