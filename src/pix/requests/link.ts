import { FeatureFlag } from '@/core/features';
import { toBase64 } from '@/core/text';

/** The operation that the bank's page hands to the application when somebody follows a request's link. */
export const REQUEST_OPERATION = 'PIXCCJ';

/** The server's parameter with the address of that page, up to and with "#/". */
export const REQUEST_PAGE = 'PIX_URL_COBRANCA_JOVEM';

/** Nothing while the bank names no page. */
export function linkTo(qrcode: string): string | undefined {
  const page = FeatureFlag.getFeatureValue(REQUEST_PAGE);
  return page ? page + toBase64(`rn=${JSON.stringify({ opr: REQUEST_OPERATION, qrcode, origin: 0 })}`) : undefined;
}
