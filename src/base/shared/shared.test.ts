/*
 * Tests the helpers for texts and lists, the report of events and the remote settings, the last
 * two with a sandbox.
 */
import { expect, it, vi } from 'vitest';
import { answerAnyone, startSandbox } from '@/sandbox';
import {
  adjustPunctuationOnAndroid,
  Base64Util,
  CapitalizeHelper,
  contains,
  isEmpty,
  KovRemoteConfigManager,
  RemoteConfigService,
  removePoint,
  sendUpperCasePiwikEvent,
} from '.';
import { fetchValues } from './remote-config';

it('changes texts and lists, and leaves other values as they are', () => {
  expect(CapitalizeHelper.capitalizeWithExceptions('ANA DE SÁ')).toBe('Ana de Sá');
  // The cast gets a number past the type check, to show that it comes back unchanged.
  expect(CapitalizeHelper.capitalizeWords(12 as any)).toBe(12);
  expect(Base64Util.stripBase64NewLineCharacter('AA\nBB\n')).toBe('AABB');
  expect(Base64Util.stripBase64NewLineCharacter(undefined)).toBeUndefined();
  expect(removePoint('1.234.567')).toBe('1234567');
  const marks = '.,%/#!$^&*;:{}=-_`~()@\'ˆ"|\\[]';
  expect(adjustPunctuationOnAndroid(`Olá? ${marks}`)).toBe(`Olá? ${[...marks, ''].join(' ')}`);
  expect(adjustPunctuationOnAndroid()).toBe('');
  // isEmpty accepts only lists, so even "abc" counts as empty.
  expect([isEmpty([0]), isEmpty([]), isEmpty('abc')]).toEqual([false, true, true]);
  // null is never contained, even in a list that has it.
  expect([contains([1, null], 1), contains([1, null], null), contains(undefined, 1)]).toEqual([true, false, false]);
});

it('reports the name in capitals, without its first space', () => {
  const { phone } = startSandbox();
  sendUpperCasePiwikEvent('cartao', 'abrir', 'meu novo cartao');
  // Only the first blank goes: "MEU NOVO CARTAO" becomes "MEUNOVO CARTAO".
  expect(phone.reported[0].slice(0, 4)).toEqual(['sendPiwikEvent', 'CARTAO', 'ABRIR', 'MEUNOVO CARTAO']);
});

it('keeps the previous remote settings until the server answers', async () => {
  const { bank } = startSandbox({ answers: [answerAnyone(fetchValues, () => ({ limite: 5 }))] });
  RemoteConfigService.init();
  // init doesn't hand out the promise of its request, so the test has to ask until the value
  // arrives.
  await vi.waitFor(async () => expect(await RemoteConfigService.getValue('limite')).toBe(5));
  bank.misbehave(fetchValues, 'fail');
  // The request rejects before anything is stored, so the 5 from the first answer remains.
  await expect(KovRemoteConfigManager.fetchCloudValues()).rejects.toThrow();
  expect(await RemoteConfigService.getValue('limite')).toBe(5);
  // getValue turns the error for an unknown key into null.
  expect(await RemoteConfigService.getValue('outro')).toBeNull();
});
