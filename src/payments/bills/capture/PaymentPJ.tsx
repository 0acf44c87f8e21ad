/*
 * Captures a company's bill code with the shared screen and takes it directly to the company's
 * details, without requesting the bill here.
 */
import type { ScreenProps } from '@/core/navigation';
import { type CaptureParameters, CaptureScreen } from './CaptureScreen';
import { openCompanyDetail } from './openCompanyDetail';

export default function PaymentPJ({ navigation, route }: ScreenProps<CaptureParameters>) {
  return <CaptureScreen navigation={navigation} params={route.params} onCode={(code) => openCompanyDetail(code, navigation)} />;
}
