import type { Navigation } from '@/core/navigation';
import type { CapturedCode } from './useCapture';

/** The screen for companies loads the bill by itself. */
export const openCompanyDetail = ({ paymentType, barCodeParams, code, from }: CapturedCode, navigation: Navigation) =>
  navigation.navigate('PaymentDetailPJ', {
    _paymentType: paymentType,
    barCodeParams,
    ...(from === 'clipboard' && { isPaymentFromClipboard: true, clipboardBarCode: code }),
    ...((from === 'camera' || from === 'elsewhere') && { codigoBarraCapturado: code }),
  });
