import { expect, test } from 'vitest';
import { devicesOf } from './devices.mjs';
import { findFaults } from './faults.mjs';
import { createLayout } from './layout.mjs';

const [device] = devicesOf('android');
const { insets, frame } = device;

let tag = 0;
const draw = (viewName, props, ...children) => ({ viewName, tag: ++tag, props, children });
const view = (props, ...children) => draw('RCTView', props, ...children);
const text = (shown, props = {}) => draw('RCTText', props, draw('RCTRawText', { text: shown }));
const button = (label, props) => view({ onClick: true, ...props }, text(label));
const list = (...children) => draw('RCTScrollView', { overflow: 'scroll', height: 300 }, view({}, ...children));

function faultsOf(...children) {
  const views = [view({ height: frame.height, paddingTop: insets.top }, ...children)];
  return findFaults(device, { views, boxes: createLayout(device)(views, new Map()) });
}

const atBottom = { position: 'absolute', bottom: 0 };
const above = { position: 'absolute', inset: 0 };

test('finds what customers could not press or read', () => {
  expect(faultsOf(button('Pagar', atBottom))).toEqual([
    expect.stringMatching(/^The button "Pagar" is cut off or below the phone's own bars/),
  ]);
  expect(faultsOf(view({ height: 10 }, text('Pagar', { lineHeight: 20 })))).toEqual(['"Pagar" is cut off: 10 of its height']);
  expect(faultsOf(button('Pagar'), view(above, text('Aguarde')))).toEqual(['The button "Pagar" is covered by "Aguarde"']);
  expect(faultsOf(button('Pagar', { height: 0 }))).toContain('The button "Pagar" has no size');
  expect(faultsOf(text('Suas Vantagens', { width: 50 }))).toEqual(["These words don't fit into their lines: Vantagens"]);
  expect(faultsOf(text('R$ 1.250,00', { width: 50, numberOfLines: 1 }))).toContain('The amount "R$ 1.250,00" is shortened');
});

test('accepts what customers can scroll to, and what only looks like a fault', () => {
  expect(faultsOf(list(view({ height: 900 }), button('Pagar')))).toEqual([]);
  expect(faultsOf(button('Pagar', { paddingBottom: insets.bottom, ...atBottom }))).toEqual([]);
  expect(faultsOf(button('Pagar'), view({ ...above, pointerEvents: 'none' }))).toEqual([]);
  expect(faultsOf(text('c1a7e5d2-40b8-4f63-8d19-6e2b7a90f354', { width: 200 }))).toEqual([]);
});
