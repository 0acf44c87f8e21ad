/*
 * Checks that `parseParamsPJ` renames complete parameters for the request and otherwise reports
 * each missing one by its path.
 */
import { expect, test } from 'vitest';
import { parseParamsPJ } from './parseParamsPJ';

test('a login by QR code lists everything that is missing', () => {
  const given = { signedToken: 's', token: 't', password: 'p', selectedAccount: { accountPJ: { enterpriseKey: 'J1' } } };
  expect(parseParamsPJ(given, 'D')).toEqual({
    ok: { keyHMAC: 's', qrcodeHash: 't', senhaConta: 'p', chave: 'J1', idDispositivo: 'D' },
  });
  expect(parseParamsPJ({}, 'D')).toEqual({
    err: [
      'signedToken must be a string',
      'token must be a string',
      'password must be a string',
      'selectedAccount?.accountPJ?.enterpriseKey must exist and be a string',
    ],
  });
  // Null has no members to read, so it gets a single message instead of the four above.
  expect(parseParamsPJ(null, 'D')).toEqual({ err: ["params can't be undefined"] });
});
