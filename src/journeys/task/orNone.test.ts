/*
 * Checks which failures of a question orNone replaces with a substitute and which it passes on, by
 * letting the bank answer one request differently in each case.
 */
import { expect, test } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { answering, gateway, lostAfter, prepareBank, sandbox } from '../testing';
import { orNone } from './orNone';

prepareBank();

// Each row holds the situation, the bank's reply and whether the substitute is used. The status
// alone doesn't decide: a 404 counts with the bank's own error, but not with an HTML page.
test.each([
  ['refuses because there is nothing', answering(404, { error: 'Nenhum registro encontrado' }), true],
  ['is being maintained', answering(503, { error: 'Sistema em manutenção' }), false],
  ["isn't reached by its gateway", answering(404, '<html>Not found</html>'), false],
  ['asks for a new login', answering(401, { error: 'Sessão expirada' }), false],
  ['has answered in vain', lostAfter, false],
])('whether customers go on without an answer if the bank %s', async (_, reply, goesOn) => {
  await sandbox.logIn('marina');
  gateway.at(readDeviceStatus, reply);
  const asked = orNone(readDeviceStatus(), () => 'none');
  await (goesOn ? expect(asked).resolves.toBe('none') : expect(asked).rejects.toThrow());
});
