import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { KovWebView } from './KovWebView.tsx';

vi.mock('react-native-webview', () => ({
  WebView: ({ renderError }: { renderError?(domain: string, code: number, text: string): ReactNode }) =>
    renderError?.('NSURLErrorDomain', -1009, 'The Internet connection appears to be offline.') ?? 'Error loading page',
}));

it('a page that a phone cannot load is explained in Portuguese', () => {
  const { container } = render(<KovWebView source={{ uri: 'https://example.com/video' }} />);
  expect(container.textContent).toBe(CONNECTION_ERROR_MESSAGE);
});
