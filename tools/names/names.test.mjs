/*
 * Runs nameProblems on a few small source files plus one snippet, and checks what it reports. The
 * first table expects the wrong name itself, the second only how many problems arise when an
 * order's result is used as a boolean. Both go through misspelt, which adds the snippet to the
 * files in house.
 */
import { expect, test } from 'vitest';
import { nameProblems } from './names.mjs';

/**
 * Every case includes these files, so they must raise no problem themselves: NAMES.BAD may only be
 * reported once a snippet uses it.
 */
const house = {
  'src/pix/screens.ts': `export const pixScreens = screensFor(['account'], { PixValue: () => import('./PixValue') });`,
  'src/pix/tables.ts': `export const NAMES = { GOOD: 'PixValue', BAD: 'PixValeu' }; export const go = (to) => ({ target: to });`,
  'src/icons.ts': `export const glyphs = { 'ui-warning': a }; export const illustrations = { 'empty-box': b };`,
};
/**
 * Keeps what's between the first and last double quote of each problem. A problem without quotes
 * stays whole, so it still counts.
 */
const misspelt = (code) =>
  nameProblems({ ...house, 'src/pix/Screen.tsx': code }).map((problem) => /"(.*)"/.exec(problem)?.[1] ?? problem);

test.each([
  [`const card = { screen: isNew ? 'PixValue' : 'PixValeu' }`, 'PixValeu'],
  [`import { NAMES } from './tables'; const cards = [{ screen: NAMES.GOOD }, { screen: NAMES.BAD }]`, 'PixValeu'],
  [`import { go } from './tables'; go('PixValue'); go('Nowhere')`, 'Nowhere'],
  [`const to = (target) => ({ type: SCREEN, target }); to('Nowhere'); open({ type: OPERATION, target: 'PG' })`, 'Nowhere'],
  [`export const menu = [{ screen: 'tela/Pendencias/entrada' }, { screen: 'PixValue' }, { screen: 'Extrato' }]`, 'Extrato'],
  [`<><Icon name="ui-wraning" /><Icon name="ui-warning-solid" /><Field name="cpf" /></>`, 'ui-wraning'],
  [`<Button iconProps={{ name: 'ui-wraning' }} iconName="ui-warning" />`, 'ui-wraning'],
  [`const icons = { ok: 'ui-warning', bad: 'ui-wraning' }; const row = (kind) => ({ iconName: icons[kind] })`, 'ui-wraning'],
  [`<Message illustration={isEmpty ? 'empty-box' : 'empty-bxo'} />`, 'empty-bxo'],
])('%s', (code, name) => {
  // The list must match exactly, so reporting a correct name as well also fails.
  expect(misspelt(code)).toEqual([name]);
});

test.each([
  ['if (await sign(payment)) finish();', 1],
  ['if (isSure && (await order(payment))) finish();', 1],
  ['const signed = await sign(payment); if (!signed) return;', 1],
  ['const paid = await settle(payment); return paid ? 1 : 0;', 1],
  [`const ending = await sign(payment); if (ending.kind === 'done') finish(ending);`, 0],
  [`const ending = isSure && (await order(payment)); return (await sign(payment)).kind === 'done';`, 0],
])("the result of an order isn't a boolean: %s", (code, problems) => {
  // The snippets use `await` and `return`, so they need an async function around them.
  expect(misspelt(`async function pay() { ${code} }`)).toHaveLength(problems);
});
