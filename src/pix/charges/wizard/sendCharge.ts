import { completed } from '@/core/request';
import { KovUser } from '@/core/user';
import { isForCash } from '../charge';
import {
  type CreatedCharge,
  changeDynamicPixRequest,
  createPixDynamicRequest,
  createPixDynamicRequestV2,
  createPixPaymentRequest,
  createPixPaymentRequestV2,
} from '../operations';
import { cashBody, changeBody, createPixRequestv1, termsOf } from './bodies';
import type { PixRequestParams } from './draft';

/** Creates or changes the charge, with the simplest operation that supports all of its data. */
export async function sendCharge(draft: PixRequestParams): Promise<CreatedCharge> {
  const pj = KovUser.isPJ();
  const { originalTransaction: original } = draft;
  if (isForCash(draft)) {
    const body = cashBody(draft, pj);
    return 'valorRetirada' in body ? createPixDynamicRequestV2(body) : createPixPaymentRequestV2(body);
  }
  if (original) {
    const changed = await changeDynamicPixRequest(changeBody(draft, original, pj));
    // The code only contains the charge's address, so it stays the same unless the bank sends another one.
    return completed(changed, { idSolicitacao: original.id, qrcode: original.qrcode, imagemQrcode: original.qrcodeImage });
  }
  const [body, terms] = [createPixRequestv1(draft, pj), termsOf(draft)];
  return terms ? createPixDynamicRequest({ ...body, ...terms }) : createPixPaymentRequest(body);
}
