/*
 * Runs the captcha page without a phone: a fake WebView takes the script out of the page's HTML
 * and executes it against a mocked service. Its message goes back through onMessage, which settles
 * the promise behind askToken and closes the overlay.
 */
import { render, waitFor } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { askToken } from './captcha';
import { SITE_KEYS } from './captcha-keys';

interface Page {
  source: { html: string; baseUrl: string };
  onMessage(event: { nativeEvent: { data: string } }): void;
}

/**
 * Hoisted together with the vi.mock calls, so that it exists whenever their factories run.
 */
const execute = vi.hoisted(() => vi.fn());

/** Runs the page's own script as a phone does, with a service that answers at once. */
vi.mock('react-native-webview', () => ({
  WebView({ source, onMessage }: Page) {
    useEffect(() => {
      // The tag that loads the service has a src attribute, so this pattern matches only the
      // inline script.
      const [, script] = /<script>([\s\S]*)<\/script>/.exec(source.html) ?? [];
      const postMessage = (data: string) => onMessage({ nativeEvent: { data } });
      new Function('window', 'grecaptcha', script)(
        { ReactNativeWebView: { postMessage } },
        { ready: (go: () => void) => go(), execute },
      );
    });
    return <p>{source.baseUrl}</p>;
  },
}));
// Tests otherwise get the page's twin for browsers.
vi.mock('./captchaPage', () => import('./captchaPage.tsx'));

test('on a phone, a page that nobody sees gets the token; without a key customers read where they can go on', async () => {
  const { container } = render(<OverlayHost />);
  await expect(askToken('onboarding')).rejects.toThrow('vá a uma agência');

  SITE_KEYS.production = 'site-key';
  execute.mockImplementation(async (key, { action }) => `${key} ${action}`);
  expect(await askToken('onboarding')).toEqual({ success: true, token: 'site-key onboarding' });
  // The page turns a rejected execute into an empty message, which findToken reports as a failure.
  execute.mockRejectedValue(new Error('Invalid site key'));
  expect((await askToken('form')).success).toBe(false);
  await waitFor(() => expect(container.textContent).toBe(''));
});
