import { expect, test } from 'vitest';
import { gateway } from '@/core/request';
import { answerAnyone, startSandbox } from '@/sandbox';
import { type DeviceProof, PasswordChallengeType, proveDevice } from './proveDevice';
import { checkDevice } from './sandbox';

const change = gateway('teste').post<DeviceProof, { codigo: number }>('v1/altera');

test("a change is proved to come from the customer's phone, by its key or by a push message", async () => {
  const answers = [
    answerAnyone(change, ({ session, body }) => {
      checkDevice(session, body);
      return { codigo: 1 };
    }),
  ];
  const { phone } = startSandbox({ answers });
  const prove = (notificationId?: string) =>
    proveDevice(PasswordChallengeType.UnlockPassword, Promise.resolve({ deviceId: '1', notificationId }));
  const changeWith = async (notificationId?: string) => {
    const proof = await prove(notificationId);
    await change(proof);
    return proof.respostaDesafio === undefined ? 'push message' : 'key';
  };

  expect(await changeWith('notification-1')).toBe('key');
  phone.KovRNKovCodeController.initialize = async () => undefined;
  expect(await changeWith('notification-1')).toBe('key');
  phone.KovRNKovCodeController.signTokenWithKey = () => Promise.reject(new Error('The key is locked'));
  expect(await changeWith('notification-1')).toBe('push message');
  phone.KovRNKovCodeController.initialize = async () => false;
  expect(await changeWith('notification-1')).toBe('push message');
  await expect(prove()).rejects.toThrow(/é necessário possuir Kov Code ou recebimento de notificações/);
});
