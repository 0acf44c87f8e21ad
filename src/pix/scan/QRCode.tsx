import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { CodeReader } from './CodeReader';

/** For customers who aren't logged in yet: receives the code. */
type Props = ScreenProps<{ fastPixCallback?(code: string): void }>;

/** Scans a code outside of the Pix area, which then handles it. */
export default function QRCode({ navigation, route: { params } }: Props) {
  function take(qrcode: string) {
    navigation.goBack();
    if (params.fastPixCallback) return params.fastPixCallback(qrcode);
    const target = { ...screenRecord('PixReadQRCode'), targetBundle: BUNDLES.PIX };
    const checks = { loginRequired: true, checkAuthorization: true };
    void open({ ...target, ...checks, audiences: ['pf', 'pj'], params: { qrcode, begunIn: BASE_BUNDLE } }, navigation);
  }
  return <CodeReader navigation={navigation} onCode={take} />;
}
