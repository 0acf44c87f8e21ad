/*
 * Turns a scanned code, a charge's identifier or the clipboard into a payment draft and passes it
 * to `begin`. Lookups go through `run`, and without a draft `begin` isn't called.
 */
import { inPilot } from '@/core/features';
import { KovClipboard } from '@/core/files';
import { showToast } from '@/design-system/components/overlay/showToast';
import { alertError, run } from '@/journeys/task/run';
import { codeOfCharge } from '../charges/codeOfCharge';
import type { PixDraft } from '../payment/draft';
import { askKind } from '../payment/payee/askKind';
import { consultIdentifier } from '../payment/payee/consultIdentifier';
import { decodeQrcode } from '../payment/payee/decode';
import { understandKey } from '../payment/payee/resolveKey';
import { isPixCode, NO_PIX_CODE } from '../shared/key';
import { PAYMENT_ORIGIN, type PaymentOrigin } from '../shared/tables';
import { reportPaste, reportPasteAccepted } from './events';

// Starts a payment from a scanned or pasted text. If that fails, the customer is told and stays on the home.

type Begin = (draft: PixDraft) => void;

export async function processQRCode(text: string, origin: PaymentOrigin, begin: Begin) {
  const draft = await run(() => decodeQrcode(text, origin));
  if (draft) begin(draft);
}

/**
 * Both lookups are inside one `run`, so a charge that can't be found ends like a code that can't
 * be decoded.
 */
export async function processSolicitation(id: number | string, origin: PaymentOrigin, begin: Begin) {
  const draft = await run(async () => decodeQrcode(await codeOfCharge(id), origin));
  if (draft) begin(draft);
}

/** In a pilot, customers can paste keys as well as codes. */
export const pastesKeys = () => inPilot('PIX_CHAVE_COPIADA');

/** Only read the clipboard when the customer asks for it. */
export async function onCodePasted(begin: Begin, safeMode?: boolean) {
  // A failed read counts as an empty clipboard and leads to the same message.
  const text = (await KovClipboard.getString().catch(() => '')).trim();
  if (!text) return void showToast({ message: 'Não encontramos nada copiado. Copie o código Pix e tente de novo.' });
  const isCode = isPixCode(text);
  if (isCode) reportPaste();
  if (!pastesKeys()) return isCode ? processQRCode(text, PAYMENT_ORIGIN.COPY_PASTE, begin) : alertError(NO_PIX_CODE);

  const origin = isCode ? PAYMENT_ORIGIN.COPY_PASTE : PAYMENT_ORIGIN.KEY;
  const pasted = understandKey(text);
  // Digits like `61900009242` can be two kinds of key, so the customer chooses before anything is
  // looked up. Closing the question ends the paste without a message.
  const chosen = pasted.is === 'ambiguous' ? await askKind(pasted.text) : undefined;
  if (pasted.is === 'ambiguous' && !chosen) return;
  const draft = await run(() => consultIdentifier(text, origin, { safeMode, chosen }));
  if (!draft) return;
  begin(draft);
  // Comes last, so a paste that gave no draft isn't reported as accepted.
  reportPasteAccepted();
}
