import { KovError } from '@/core/errors';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { scopedStore } from '@/core/state';
import type { ResultReceipt } from '../pages/ResultScreen';
import { run } from '../task/run';
import { ReceiptTypeFile } from './fetchReceiptFile';
import { NOT_READY, namedFile, type Receipt, withLineBreaks } from './receipt';

/** The receipt's text, a receipt with more information, or a function that loads either. */
type Source = string | Receipt | (() => Promise<string | Receipt>);

/** The receipts that were opened, by number. Routes only contain the number. */
export const openedReceipts = scopedStore('session', () => ({}) as Record<string, Receipt>);
let opened = 0;

async function findReceipt(source: Source): Promise<Receipt> {
  const found = typeof source === 'function' ? await source() : source;
  const known = typeof found === 'string' ? { text: found } : found;
  if (!known?.text) throw new KovError(NOT_READY);
  return { ...known, text: withLineBreaks(known.text) };
}

/** Opens a receipt on the screen "CheckoutReceipt". */
export async function openReceipt(source: Source, navigation: Navigation): Promise<void> {
  const receipt = await run(() => findReceipt(source));
  if (!receipt) return;
  opened += 1;
  openedReceipts.setState({ [opened]: receipt });
  navigation.navigate('CheckoutReceipt', { opened: String(opened) });
}

/** Shares a receipt as a picture, without showing it first. */
export const shareReceipt = (source: Source) =>
  run(async () => KovShare.shareBase64Image(await namedFile(await findReceipt(source), ReceiptTypeFile.PNG)));

export const receiptForResult = (source: Source, navigation: Navigation): ResultReceipt => ({
  open: () => void openReceipt(source, navigation),
  share: () => void shareReceipt(source),
});
