/*
 * Checks how KovText shows HTML when convertHtml is set: which text stays, where lines break and
 * which links can be opened. The first table compares the drawn text and makes sure that no
 * script, image or anchor element is on the page. The second clicks whatever has the link role and
 * compares the addresses that reach a stubbed Linking.openURL, so nothing is really opened.
 */
import { cleanup, render, screen } from '@testing-library/react';
import { Linking } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { KovText } from './KovText';

const draw = (text: string) => {
  // Removes the previous drawing first, because screen searches the whole document and would also
  // find a link left by an earlier row.
  cleanup();
  return render(<KovText convertHtml>{text}</KovText>).container;
};

describe('markup in a text', () => {
  it.each([
    ['Olá, <b>Ana</b>!<br/>Bem-vinda', 'Olá, Ana!\nBem-vinda'],
    ['<p>Um</p><p>Dois</p>', 'Um\nDois'],
    ['Leve:<p>Um</p>', 'Leve:\nUm'],
    ['Leve: <ul>\n  <li><b>RG</b></li>\n  <li>CPF </li>\n</ul>\nAté já', 'Leve:\n• RG\n• CPF\nAté já'],
    ['<h2>Como usar</h2><ol><li>Abra<ul><li>o app</li></ul></li><li>Toque</li></ol>', 'Como usar\n1. Abra\n• o app\n2. Toque'],
    ['<ul><li><p>RG</p></li><li><p>CPF</p></li></ul><ol><li><div>Um</div></li></ol>', '• RG\n• CPF\n1. Um'],
    ['<div>Um</div><div>Dois</div>', 'Um\nDois'],
    ['2 &lt; 3 &amp; 4 &#62; 1 &nada;', '2 < 3 & 4 > 1 &nada;'],
    [
      'N&atilde;o h&aacute; &Ocirc;NUS &ndash; a 1&ordf; doa&#xE7;&atilde;o &eacute; gr&aacute;tis',
      'Não há ÔNUS – a 1ª doação é grátis',
    ],
    ['antes<script>alert(1)</script>depois', 'antesdepois'],
    ['a<script>alert(1)', 'a'],
    ['<font color="#B23525">Vence</font> <i>hoje</b></i>', 'Vence hoje'],
    ['<img src=x onerror=alert(1)>foto', 'foto'],
    ['R$ 10 < R$ 20', 'R$ 10 < R$ 20'],
  ])('%s', (text, shown) => {
    const container = draw(text);
    expect(container.textContent).toBe(shown);
    expect(container.querySelector('script, img, a')).toBeNull();
  });

  // Addresses are decoded before they are checked: "&amp;" arrives as "&", and "&#106;avascript:"
  // is refused just like "javascript:".
  it.each([
    ['https://kovara.com.br/ajuda?a=1&amp;b=2', 'https://kovara.com.br/ajuda?a=1&b=2'],
    ['tel:40040001', 'tel:40040001'],
    ['http://kovara.com.br', null],
    ['javascript:alert(1)', null],
    ['&#106;avascript:alert(1)', null],
  ])('a link to %s opens %s', (href, opened) => {
    const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    // Spying on a method that is already spied on gives back the same mock, so the calls of
    // earlier rows must be cleared.
    openURL.mockClear();
    draw(`Veja <a href="${href}">aqui</a>`);
    const link = screen.queryByRole('link');
    // A refused address is drawn as plain text without the link role. The link is then null, the
    // click is skipped and the list of calls stays empty.
    link?.click();
    expect(openURL.mock.calls.map(([url]) => url)).toEqual(opened ? [opened] : []);
  });
});
