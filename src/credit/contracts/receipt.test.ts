/*
 * Checks that a PDF which came with the contract is shown, and then shared without a choice
 * between PDF and PNG.
 */
import { expect, test, vi } from 'vitest';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import '@/ui-kit/register';
import { showContractReceipt } from './receipt';

test('if a receipt only exists as the PDF on the screen, that is shared', async () => {
  const shared = vi.spyOn(KovShare, 'shareBase64').mockResolvedValue();
  const navigate = vi.fn();
  const contract = { numeroContratoOperacao: '1', base64Comprovante: 'JVBERi0=', isPdfOnly: true };
  await showContractReceipt(contract, { navigate } as unknown as Navigation);
  const [, preview] = navigate.mock.calls[0];
  // The contract names no credit line, which gives the prefix cdc0000.
  expect(preview).toMatchObject({ resource: 'JVBERi0=', trackingOptions: { eventPrefix: 'cdc0000' } });
  // showContractReceipt passes no button action for a PDF-only contract, so this one comes from
  // the document journey.
  preview.rigthButtonAction();
  await vi.waitFor(() =>
    expect(shared).toHaveBeenCalledWith({ base64Content: 'JVBERi0=', fileName: 'Comprovante.pdf', mimetype: 'application/pdf' }),
  );
});
