import { expect, test } from 'vitest';
import { circlesOf } from './circles.mjs';
import {
  bankProblemOf,
  castProblemOf,
  labelProblemOf,
  lostFilesOf,
  mapProblemsOf,
  problemOf,
  recordProblemsOf,
  sentCentsOf,
  testNameProblemOf,
} from './rules.mjs';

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
  expect(back('flow/finish.ts')).toEqual([expect.stringContaining('base/home → base/menu → base/login → base/home')]);
  for (const file of ['login.test.ts', 'sandbox.ts', 'screens.ts']) expect(back(file)).toEqual([]);
});

test('the bank imports nothing that needs React Native', () => {
  const imports = (text) => bankProblemOf('src/pix/payment/sandbox.ts', text);
  expect(imports("import { answer } from '@/sandbox';\nimport {\n  Bill,\n} from '@/payments';")).toContain("can't run");
  expect(imports("import type { Bill } from '@/payments';\nimport { Money } from '@/core/text';")).toBeUndefined();
});

test('only the money module declares a number to be money', () => {
  expect(castProblemOf('src/pix/draft.ts', 'const fee = 5 as Cents;')).toContain('src/pix/draft.ts');
  expect(castProblemOf('src/pix/draft.ts', "import { Label as MoneyLabel } from './Label';")).toBeUndefined();
  expect(castProblemOf('src/core/text/money.ts', 'Number(cents) as Cents')).toBeUndefined();
});

test('only the record of what an order moves writes the amount on its button', () => {
  for (const label of ['Pagar $' + '{writeReais(total)}', 'Contratar por $' + '{priceOf(plan)}']) {
    expect(labelProblemOf('src/pix/Summary.tsx', `label={\`${label}\`}`)).toContain('actionOf');
  }
  expect(labelProblemOf('src/pix/Summary.tsx', 'label={`Pagar $' + '{countSlips(2)}`}')).toBeUndefined();
});

test("the sandbox bank doesn't send its cents as reais", () => {
  const problems = (text) => sentCentsOf('src/wealth/pension/plans/sandbox.ts', text);
  expect(problems('{ valorSaldo: plan.balance, valorMensal: visit.plan.monthly }')).toEqual([
    expect.stringContaining('reais(plan.balance)'),
    expect.stringContaining('reais(visit.plan.monthly)'),
  ]);
  expect(problems('{ valorSaldo: reais(plan.balance), valorMensal: body.valorMensal, valorCota: 1.5, dia: plan.day }')).toEqual(
    [],
  );
});

test('a test of screens is named .tsx', () => {
  const text = "import { press, see } from '@/journeys/flow/testing';";
  expect(testNameProblemOf('src/pix/keys.test.ts', text)).toContain('.test.tsx');
  expect(testNameProblemOf('src/pix/keys.test.tsx', text)).toBeUndefined();
});

test("an area's page names all of its folders", () => {
  const page = '- `due-day`, `limits`: options for a card.';
  expect(mapProblemsOf('src/cards', page, ['limits', 'due-day'])).toEqual([]);
  expect(mapProblemsOf('src/cards', page, ['limits', 'day'])).toEqual([expect.stringContaining('the folder day')]);
});

test('comments and pages only name files that exist', () => {
  const files = ['src/core/text/money.ts', 'src/cards/store/card.ts'];
  const lost = (name) => lostFilesOf('src/cards/limits/actions.ts', `/** See \`${name}\`. */`, (file) => files.includes(file));
  expect([lost('core/text/money.ts'), lost('store/card.ts'), lost('src/cards/store/card.ts')]).toEqual([[], [], []]);
  expect(lost('core/money.ts')).toEqual([expect.stringContaining('core/money.ts')]);
});

test("two features don't store their data in the sandbox under the same name", () => {
  const goals = "const goalsOf = ({ records }) => records('goals', () => []);";
  expect(
    recordProblemsOf({ 'src/a/sandbox.ts': goals + goals, 'src/b/sandbox.ts': goals.replace("'goals'", "'savings'") }),
  ).toEqual([]);
  expect(recordProblemsOf({ 'src/a/sandbox.ts': goals, 'src/b/sandbox.ts': goals })).toEqual([
    expect.stringContaining("'goals'"),
  ]);
});
