import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { CodeReader } from './CodeReader';

interface Props {
  navigation: Navigation;
  /** Takes the code of who isn't logged in yet. */
  route: { params?: { fastPixCallback?(code: string): void } };
}

/** Reads a code outside of the Pix area, and leaves the rest to it. */
export default function QRCode({ navigation, route: { params = {} } }: Props) {
  function take(qrcode: string) {
    navigation.goBack();
    if (params.fastPixCallback) return params.fastPixCallback(qrcode);
    const target = { type: NavigationTypes.SCREEN, target: 'PixReadQRCode', targetBundle: BUNDLES.PIX };
    const checks = { loginRequired: true, checkAuthorization: true };
    void open({ ...target, ...checks, audiences: ['pf', 'pj'], params: { qrcode, begunIn: BASE_BUNDLE } }, navigation);
  }
  return <CodeReader navigation={navigation} onCode={take} />;
}
