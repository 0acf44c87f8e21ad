/*
 * Renders `WebViewScreen` with a script address, a plain `http` address and a relative path, and
 * expects the error text instead of an iframe for each.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import WebViewScreen from './WebViewScreen';

// Messages can open this screen with any address.
test.each(['javascript:alert(1)', 'http://example.com', '/index.html'])("%s isn't shown in a frame", (uri) => {
  const { container } = render(<WebViewScreen navigation={{} as never} route={{ name: 'WebViewScreen', params: { uri } }} />);
  expect(container.querySelector('iframe')).toBeNull();
  screen.getByText('Não foi possível abrir este endereço');
});
