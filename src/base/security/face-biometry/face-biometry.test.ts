import { expect, test } from 'vitest';
import { BiometryManager } from '@/base/login';
import { answer, startSandbox } from '@/sandbox';
import { DigitalReleaseBiometryService, saveYxoImageAndGetEncryptKey } from './face-biometry';
import { readFaceStatus, saveFaceImage } from './operations';

test('a picture that the bank could not take is told, and the customer may be asked again', async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  phone.KovRNFiles.readImage = async (tag) => btoa(tag);
  expect(await saveYxoImageAndGetEncryptKey('rosto', '11223344')).toMatchObject({ chave: expect.any(String) });
  await expect(saveYxoImageAndGetEncryptKey('rosto', '00000000')).rejects.toThrow('Senha incorreta');

  await BiometryManager.stopBiometricAuthorizationRequests();
  bank.misbehave(saveFaceImage, 'fail');
  await expect(saveYxoImageAndGetEncryptKey('rosto', '11223344')).rejects.toThrow('Não foi possível salvar a biometria');
  expect(await BiometryManager.getNumberOfBiometricAuthorizationRequests()).toBe(0);
});

test('a bank that says nothing of the face gives no status', async () => {
  const { logIn } = startSandbox({ answers: [answer(readFaceStatus, () => undefined as never)] });
  await logIn('marina');
  await expect(DigitalReleaseBiometryService.getBiometryStatus()).rejects.toThrow('Erro ao consultar o resultado');
  expect(await DigitalReleaseBiometryService.getFacetecStatusFlags(true)).toMatchObject({ indicadorFacetec: 'S' });
});
