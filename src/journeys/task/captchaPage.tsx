import { View } from 'react-native';
import { isProductionNow } from '@/core/bundles';
import { HOST_OSTREL } from '@/core/request';
import { closeOverlay, openOverlay } from '@/design-system/overlay';
import type { TokenResult } from './captcha';
import { SITE_KEYS } from './captcha-keys';

/** An empty message means that the service has refused. `action` may come from a server, so it mustn't end the script. */
const pageOf = (siteKey: string, action: string) => `<!doctype html>
<script src="https://www.google.com/recaptcha/api.js?render=${siteKey}"></script>
<script>
  const tell = (token) => window.ReactNativeWebView.postMessage(token);
  grecaptcha.ready(() => grecaptcha.execute('${siteKey}', { action: ${JSON.stringify(action).replaceAll('<', '\\u003c')} }).then(tell, () => tell('')));
</script>`;

/** The service only works on a web page. So this opens one that customers don't see, for at most `time` milliseconds. */
export async function findToken(action: string, time: number): Promise<TokenResult> {
  const siteKey = SITE_KEYS[isProductionNow() ? 'production' : 'test'];
  if (!siteKey) return { success: false, reason: 'no key' };
  const { WebView } = await import('react-native-webview');
  // Several requests may need a token at the same time.
  const id = `captcha ${Math.random()}`;
  const close = () => closeOverlay(id);
  setTimeout(close, time);
  return new Promise((resolve) => {
    function hear(token: string) {
      close();
      resolve({ success: token !== '', token });
    }
    const content = (
      <View style={{ width: 0, height: 0 }}>
        <WebView
          // The address is the one that the key is valid for.
          source={{ html: pageOf(siteKey, action), baseUrl: `${HOST_OSTREL}/form/captcha` }}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        />
      </View>
    );
    openOverlay({ id, content, backdrop: 'none', onBack: 'pass' });
  });
}
