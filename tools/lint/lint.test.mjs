/*
 * Runs two of the lint checks on small source texts held in memory, so the paths in them name no
 * real files. The first two tables put a snippet into a screen that imports orders through index
 * files, a hook and both import styles, and compare the names that are reported. The last table
 * asks only whether loading code is reported. `readSource` parses the texts first, since the
 * checks work on its nodes.
 */
import { expect, test } from 'vitest';
import { goingOnProblems } from './goes-on.mjs';
import { tellingProblems } from './loads-quietly.mjs';
import { readSource } from './source.mjs';

/** Two files that import from each other as screens do, and how often they go on after a failure. */
const goingOn = (code) =>
  goingOnProblems(
    readSource({
      'src/cards/index.ts': `export { payByCard } from './pay';`,
      'src/cards/credential/index.ts': `export * from './credential';`,
      'src/cards/credential/credential.ts': `import { sign } from '@/journeys/order/sign';
      export async function signWithCard(card) { const done = await sign({ title: card }); return done; }`,
      'src/cards/pay.ts': `import { sign } from '@/journeys/order/sign';
      const signed = (card) => sign({ title: card });
      export async function payByCard(card) { const done = await signed(card); if (!done) return; keep(done); }
      export function usePayment() { const pay = () => payByCard(1); return { pay }; }`,
      'src/pix/Screen.tsx': `import { payByCard } from '@/cards'; import { usePayment } from '../cards/pay';
      import { signWithCard } from '@/cards/credential'; import { order } from '@/journeys/order/order'; import { run } from '../journeys/task/run'; ${code}`,
    }),
  ).map((problem) => /Screen\.tsx:2 goes on after `(\w+)`.*`if \(await \1\(/.exec(problem)?.[1] ?? problem);

// `payByCard` counts as an order only through a chain: the index leads to `src/cards/pay`, where
// it calls `signed`, which calls `sign`. In the last row, `return showRemoved()` is something that
// follows, because it returns a value.
test.each([
  ['async function pay() { await order({ send }); showPaid(); }', 'order'],
  ['async function pay() { if (isNew) { void order({ send }); } showPaid(); }', 'order'],
  ['const pay = async () => { await payByCard(card); showPaid(); }', 'payByCard'],
  ['const pay = () => payByCard(card).then(() => showPaid());', 'payByCard'],
  ['const pay = async () => { await signWithCard(card); showPaid(); }', 'signWithCard'],
  ['function Screen() { const { pay: payIt } = usePayment(); return async () => { await payIt(); showPaid(); }; }', 'payIt'],
  ['async function remove() { await run(() => cancel(id)); return showRemoved(); }', 'run'],
])('whoever gives an order only goes on if it was carried out: %s', (code, name) => {
  // A message that doesn't fit the pattern stays whole, so a report from another file fails here
  // with its full text.
  expect(goingOn(code)).toEqual([name]);
});

// A bare `return;` after the order ends the search, so `showOther()` isn't held against it. A
// `then` whose callback takes a parameter counts as looking at the result.
test.each([
  'async function pay() { if (await payByCard(card)) showPaid(); }',
  'async function pay() { const done = await order({ send }); if (done) showPaid(done.answer); }',
  'async function pay() { if (isNew) { await order({ send }); return; } showOther(); }',
  'const pay = () => payByCard(card).then((done) => done && showPaid());',
  'async function remove() { void run(load).then(setBill); await run(share); }',
])('%s', (code) => {
  expect(goingOn(code)).toEqual([]);
});

// In the second and third rows the telling spreads by name, from `load` or `explain` to where it's
// mentioned. `onPress` stops that.
test.each([
  ['const query = useAskedOnce(() => findData().catch(alertError));', true],
  ['async function load() { await findData(); KovAlert.alert("Falhou"); } const query = useAnswer(load);', true],
  [
    'const load = lasting(async () => { if (!(await findData())) explain(); }); const explain = () => tell({ title: "Falhou" });',
    true,
  ],
  ['const subject = { async load() { return findData().catch(alertError); } };', true],
  ['const load = async () => [{ ...(await findData()), onPress: () => tell(news) }]; const query = useAnswer(load);', false],
  ['const query = useAnswer(findData); useEffect(() => { if (query.data?.isLate) tell(news); });', false],
])('what loads data tells the customer nothing by itself: %s', (code, isTelling) => {
  // Both import styles must resolve to the paths in `TELLING`.
  const imports = `import { alertError } from '@/journeys/task/run'; import { tell } from '../journeys/asking/ask';`;
  const problems = tellingProblems(readSource({ 'src/pix/Screen.tsx': `${imports} ${code}` }));
  expect(problems).toEqual(isTelling ? [expect.stringContaining('while it loads')] : []);
});
