import { expect, test, vi } from 'vitest';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { getReceiptPDF } from './operations';
import { showContractReceipt } from './receipt';

test('if a receipt only exists as the PDF on the screen, that is shared', async () => {
  const shared = vi.spyOn(KovShare, 'shareBase64').mockResolvedValue();
  const navigate = vi.fn();
  const contract = { numeroContratoOperacao: '1', base64Comprovante: 'JVBERi0=', isPdfOnly: true };
  await showContractReceipt(contract, { navigate } as unknown as Navigation);
  const [, preview] = navigate.mock.calls[0];
  expect(preview).toMatchObject({ resource: 'JVBERi0=', trackingOptions: { eventPrefix: 'cdc0000' } });
  preview.rigthButtonAction();
  await vi.waitFor(() =>
    expect(shared).toHaveBeenCalledWith({ base64Content: 'JVBERi0=', fileName: 'Comprovante.pdf', mimetype: 'application/pdf' }),
  );
});

test('a receipt opens whatever the bank calls its file', async () => {
  const file = 'JVBERi0x'.repeat(10);
  standBefore(startSandbox().bank).at(getReceiptPDF, answering(200, { arquivo: file, nomeArquivo: 'Comprovante' }));
  const navigate = vi.fn();
  await showContractReceipt({ numeroContratoOperacao: '1' }, { navigate } as unknown as Navigation);
  expect(navigate.mock.calls[0]?.[1]).toMatchObject({ resource: file });
});
