/*
 * Checks how face registration and its status behave when something goes wrong: an unreadable
 * picture store, a wrong password, a failing bank and an empty answer. The phone's image reader is
 * replaced along the way, so each call depends on the reader that was set last.
 */
import { expect, test } from 'vitest';
import { BiometryManager } from '@/base/login';
import { settle } from '@/journeys/order/settle';
import { answer, startSandbox } from '@/sandbox';
import { DigitalReleaseBiometryService, saveYxoImageAndGetEncryptKey } from './face-biometry';
import { readFaceStatus, saveFaceImage } from './operations';

test("if the bank can't process a picture, the customer is told and can be asked again", async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  phone.KovRNFiles.readImage = async (tag) => btoa(tag);
  expect(await saveYxoImageAndGetEncryptKey('rosto', '11223344')).toMatchObject({ chave: expect.any(String) });
  // The next call must succeed although this reader rejects everything, which shows that a data
  // URI is used without asking the phone's image store.
  phone.KovRNFiles.readImage = () => Promise.reject(new Error('This phone only reads its own store'));
  await saveYxoImageAndGetEncryptKey('data:image/png;base64,cm9zdG8=', '11223344');
  phone.KovRNFiles.readImage = async (tag) => btoa(tag);
  // A wrong password keeps its own message instead of the general one about a technical problem.
  await expect(saveYxoImageAndGetEncryptKey('rosto', '00000000')).rejects.toThrow('Senha incorreta');

  // Stops the offers beforehand, so that the zero checked at the end comes from the failed save.
  await BiometryManager.stopBiometricAuthorizationRequests();
  bank.misbehave(saveFaceImage, 'fail');
  const send = () => saveYxoImageAndGetEncryptKey('rosto', '11223344');
  expect(await settle({ send })).toMatchObject({
    kind: 'refused',
    error: { message: expect.stringContaining('Não foi possível salvar a biometria') },
  });
  expect(await BiometryManager.getNumberOfBiometricAuthorizationRequests()).toBe(0);
});

test('if the bank says nothing about the face, there is no status', async () => {
  const { logIn } = startSandbox({ answers: [answer(readFaceStatus, () => undefined as never)] });
  await logIn('marina');
  await expect(DigitalReleaseBiometryService.getBiometryStatus()).rejects.toThrow('Erro ao consultar o resultado');
  // `true` is sent as version "v2", for which the sandbox answers "S".
  expect(await DigitalReleaseBiometryService.getFacetecStatusFlags(true)).toMatchObject({ indicadorFacetec: 'S' });
});
