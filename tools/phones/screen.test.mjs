import { expect, test } from 'vitest';
import { devicesOf } from './devices.mjs';
import { createScreen } from './screen.mjs';
import { isPressable } from './views.mjs';

test('only finds what customers can see and press', () => {
  const { manager, find } = createScreen(devicesOf('android')[0], (task) => task());
  let tag = 0;
  const draw = (viewName, props, ...children) => {
    const view = manager.createNode(++tag, viewName, 1, props);
    for (const child of children) manager.appendChild(view, child);
    return view;
  };
  const text = (shown) => draw('RCTText', {}, draw('RCTRawText', { text: shown }));
  const home = draw('RCTView', { importantForAccessibility: 'no-hide-descendants' }, text('Pix enviado para Paulo'));
  const show = (...views) => manager.completeRoot(1, [draw('RCTView', {}, home, ...views)]);

  show(text('Transferir'));
  expect(find('Paulo')).toBeUndefined();

  show(text('Para Paulo'), draw('RCTView', { onClick: true, accessibilityState: { disabled: true } }, text('Paulo')));
  expect(find('Paulo')).toBeDefined();
  expect(find('Paulo', isPressable)).toBeUndefined();

  const payee = draw('RCTView', { onClick: true }, text('Paulo'), text('Banco Aurora'));
  show(text('Para Paulo'), payee);
  expect(find('Paulo', isPressable)).toBe(payee);
});
