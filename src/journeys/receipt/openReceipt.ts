import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { scopedStore } from '@/core/state';
import { run } from '../task/run';
import { NOT_READY, type Receipt, withLineBreaks } from './receipt';

/** The receipt's text, a receipt with more information, or a function that loads either. */
type Source = string | Receipt | (() => Promise<string | Receipt>);

/** The receipts that were opened, by number. Routes only contain the number. */
export const openedReceipts = scopedStore('session', () => ({}) as Record<string, Receipt>);
let opened = 0;

/** Opens a receipt on the screen "CheckoutReceipt". */
export async function openReceipt(source: Source, navigation: Navigation): Promise<void> {
  const receipt = await run(async () => {
    const found = typeof source === 'function' ? await source() : source;
    const known = typeof found === 'string' ? { text: found } : found;
    if (!known?.text) throw new KovError(NOT_READY);
    return { ...known, text: withLineBreaks(known.text) };
  });
  if (!receipt) return;
  opened += 1;
  openedReceipts.setState({ [opened]: receipt });
  navigation.navigate('CheckoutReceipt', { opened: String(opened) });
}
