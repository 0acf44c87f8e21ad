/*
 * Checks the rules for a single import with `problemOf`, and those for chains of imports with
 * `circlesOf`. Both only compare paths as texts, so the files needn't exist. `problemOf` returns
 * undefined for an allowed import and otherwise a message, of which the second table's last column
 * is a part.
 */
import { expect, test } from 'vitest';
import { circlesOf } from './circles.mjs';
import { problemOf } from './rules.mjs';

// `src/cards` is allowed from pix because nothing follows the area's name. Both are areas on level
// 5, while templates, on level 4, may be entered at any depth.
test.each([
  ['src/pix/payment/operations.ts', 'src/core/request'],
  ['src/core/request/send.ts', 'src/core/errors'],
  ['src/pix/payment/PixPaymentValue.tsx', 'src/pix/keys/formatKey'],
  ['src/pix/payment/PixPaymentValue.tsx', 'src/cards'],
  ['src/pix/payment/PixPaymentValue.tsx', 'src/templates/receipt/Receipt'],
  ['src/bundles/qel-react-native-pix.ts', 'src/pix/screens'],
  ['src/pix/screens.ts', 'src/pix/payment/screens'],
  ['src/pix/payment/sandbox.ts', 'sandbox'],
  ['src/pix/payment/payment.test.tsx', 'sandbox'],
  ['src/pix/payment/payment.test.tsx', 'src/bundles/qel-react-native-pix'],
  ['src/pix/payment/sandbox.ts', 'src/pix/keys/sandbox'],
  ['src/pix/testing.tsx', 'src/bundles/qel-react-native-pix'],
  ['src/pix/testing.tsx', 'sandbox'],
])('%s may import %s', (file, target) => {
  expect(problemOf(file, target)).toBeUndefined();
});

// The order of the checks in `problemOf` decides some rows. `src/pix/screens` is refused even
// within pix, since screen tables are checked before imports inside one area are let through.
test.each([
  ['src/core/bundles/stage.tsx', 'src/design-system', 'core lies under design-system'],
  ['src/core/ports/kit.ts', 'src/core/navigation', 'core/ports lies under core/navigation'],
  ['src/core/fresh/index.ts', 'src/core/text', 'give core/fresh its place'],
  ['src/ui-kit/Alert.tsx', 'src/journeys/sign', 'ui-kit lies under journeys'],
  ['src/journeys/sign/index.ts', 'src/pix', 'journeys lies under pix'],
  ['src/pix/index.ts', 'src/bundles/qel-react-native-pix', 'pix lies under bundles'],
  ['src/pix/payment/PixPaymentValue.tsx', 'src/cards/list/cards', 'src/cards/index.ts'],
  ['src/templates/index.ts', 'src/engagement/banner', 'src/engagement/index.ts'],
  ['src/pix/index.ts', 'src/pix/screens', 'carry all the screens'],
  ['src/pix/payment/PixPaymentValue.tsx', 'sandbox', 'never ships'],
  ['src/pix/index.ts', 'src/pix/payment/sandbox', 'never ships'],
  ['src/core/shell/index.ts', 'sandbox/phone/phone', 'never ships'],
  ['src/pix/index.ts', 'src/pix/testing', 'never ships'],
  ['src/core/shell/index.ts', 'web/back-key', 'stands in src/'],
])('%s may not import %s', (file, target, why) => {
  expect(problemOf(file, target)).toContain(why);
});

test('features of the same area may not import each other in a circle, however long', () => {
  const chain = [
    ['src/base/home/Home.tsx', 'src/base/menu'],
    ['src/base/menu/Menu.tsx', 'src/base/login/session'],
  ];
  const back = (file) => circlesOf([...chain, [`src/base/login/${file}`, 'src/base/home']]);
  // The circle is found from each of its three features, but told once, beginning with the first
  // one imported from.
  expect(back('flow/finish.ts')).toEqual([expect.stringContaining('base/home → base/menu → base/login → base/home')]);
  // `usesOf` skips imports by tests, sandbox files and screen tables, so the last link is missing
  // and no circle closes.
  for (const file of ['login.test.ts', 'sandbox.ts', 'screens.ts']) expect(back(file)).toEqual([]);
});
