import { expect, test } from 'vitest';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { createCredential } from '../operations';
import { sessionEnded } from './session';

test("if the app was closed without a logout, its next start ends the last customer's session", async () => {
  await startSandbox().logIn('marina');
  KovUser.clear(); // a new start knows nobody
  await createCredential(); // but the bank still takes the phone for hers
  await sessionEnded();
  await expect(createCredential()).rejects.toMatchObject({ code: '401' });
});
