/*
 * Tries settle with a range of gateway answers to find out when an order counts as refused and
 * when its outcome stays unknown. One login serves the whole test, and each case runs with all the
 * operations from everyAnswer that are functions and don't use GET. Mismatches are collected and
 * compared with an empty list at the end, so a single run names all of them.
 */
import { expect, test } from 'vitest';
import type { Operation } from '@/core/request';
import { settle } from '@/journeys/order/settle';
import { answering, type Gateway, standBefore } from '@/journeys/testing';
import { everyAnswer } from './answers';
import { startSandbox } from './start';

/**
 * A 401 ends as refused even with a bare page. The other statuses here need a reason or an error
 * code in the body, and then even a 200 is a refusal. The gateway's own 404 record also has an
 * `error`, but leaves the outcome unknown.
 */
const CASES: [string, Gateway, 'unknown' | 'refused'][] = [
  ['a 400 without content', answering(400), 'unknown'],
  ['a 401 page', answering(401, '<html>'), 'refused'],
  ['a 403 page', answering(403, '<html>'), 'unknown'],
  ['a 404 page', answering(404, '<html>'), 'unknown'],
  ['a 404 record of a gateway', answering(404, { status: 404, error: 'Not Found', path: '/' }), 'unknown'],
  ['an expired login', answering(401, { error: '' }), 'refused'],
  ['a wrong password', answering(403, { error: 'Senha incorreta', providencia: 'Confira' }), 'refused'],
  ['a reason', answering(422, { error: 'Boleto vencido' }), 'refused'],
  ['an error code', answering(422, { errorCode: '52000' }), 'refused'],
  ['a reason with a successful status', answering(200, { error: 'Boleto vencido', identificadorOcorrencia: 7 }), 'refused'],
];

const placeholder = /\{(\w+)\}/g;
/**
 * A path such as `/orders/{id}` gives `{ id: '1' }`. The gateway is placed at the path with the
 * same '1' filled in, so the two values have to agree.
 */
const inputFor = ({ path }: Operation<any, any>) =>
  Object.fromEntries([...path.matchAll(placeholder)].map(([, name]) => [name, '1']));

test("with every operation, only the bank's own refusal ends an order as refused", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { at } = standBefore(bank);
  const operations = (await everyAnswer())
    .map(({ operation }) => operation as Operation<any, any>)
    .filter((operation) => typeof operation === 'function' && operation.method !== 'GET');
  const wrong: string[] = [];
  for (const [name, gateway, kind] of CASES) {
    for (const operation of operations) {
      at({ path: operation.path.replace(placeholder, '1') }, gateway);
      // After a lost answer, a refusal of the same change wouldn't say that nothing was done.
      const input = { ...inputFor(operation), case: name };
      const ending = await settle({ send: () => operation(input, '11223344') });
      if (ending.kind !== kind) wrong.push(`${operation.method} ${operation.path}, ${name}: ${ending.kind}`);
    }
  }
  expect(wrong).toEqual([]);
});
