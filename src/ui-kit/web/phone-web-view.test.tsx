/*
 * Checks the phone variant of the web view against a mocked `WebView` that keeps the props it
 * receives, so that a test can play the phone's part. The mock renders whatever `renderError`
 * returns, as if no page could be loaded, and the second test calls the kept handlers by hand.
 */
import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { KovWebView } from './KovWebView.tsx';

interface PhoneProps {
  renderError?(domain: string, code: number, text: string): ReactNode;
  onContentProcessDidTerminate?(event: object): void;
  onRenderProcessGone?(event: object): void;
}

let phone: PhoneProps;
vi.mock('react-native-webview', () => ({
  WebView(props: PhoneProps) {
    // Set during rendering, so a test must render before it calls a handler.
    phone = props;
    return (
      phone.renderError?.('NSURLErrorDomain', -1009, 'The Internet connection appears to be offline.') ?? 'Error loading page'
    );
  },
}));

it('a page that a phone cannot load is explained in Portuguese', () => {
  const { container } = render(<KovWebView source={{ uri: 'https://example.com/video' }} />);
  expect(container.textContent).toBe(CONNECTION_ERROR_MESSAGE);
});

it('if an iPhone or an Android phone has ended a page to save memory, the screen learns that', () => {
  const onError = vi.fn();
  render(<KovWebView source={{ uri: 'https://example.com/video' }} onError={onError} />);
  phone.onContentProcessDidTerminate?.({});
  phone.onRenderProcessGone?.({});
  expect(onError).toHaveBeenCalledTimes(2);
});
