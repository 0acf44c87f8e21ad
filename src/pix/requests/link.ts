import { FeatureFlag } from '@/core/features';
import { toBase64 } from '@/core/text';

/** The operation that opens when somebody follows the link of a request. */
export const REQUEST_OPERATION = 'PIXCCJ';

/** The server's parameter with the address of the page for links, which ends with "#/". */
export const REQUEST_PAGE = 'PIX_URL_COBRANCA_JOVEM';

/** Undefined if the bank provides no page. */
export function linkTo(qrcode: string): string | undefined {
  const page = FeatureFlag.getFeatureValue(REQUEST_PAGE);
  return page ? page + toBase64(`rn=${JSON.stringify({ opr: REQUEST_OPERATION, qrcode, origin: 0 })}`) : undefined;
}
