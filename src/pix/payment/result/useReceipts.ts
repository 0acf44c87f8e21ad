import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { loadReceipt } from '../../receipt/receipts';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import type { PixDraft } from '../draft';
import { receiptsOf } from './receiptsOf';

/** The payment's receipts. The main one is loaded in advance. */
export function useReceipts(draft: PixDraft, state: number, navigation: Navigation) {
  const { outcome, date, safeMode } = draft;
  const endToEndId = outcome?.endToEndId ?? '';
  const isReady = state === states.PAGO.code && endToEndId !== '';
  const { data } = useAnswer(loadReceipt, { date, endToEndId, safeMode }, { enabled: isReady });
  return receiptsOf(draft, state, data !== undefined, navigation);
}
