import { expect, test, vi } from 'vitest';
import { standBefore, without } from '@/journeys/testing';
import { type Answer, noted, startSandbox } from '@/sandbox';
import { requestProtocol, requestPublishFile } from './operations';
import { findSentSelfie, sendDocument, sendSelfie, startAnew } from './send';

const selfie = { image: btoa('selfie'), video: btoa('video') };
const photo = { base64: btoa('rg'), type: 'image', mimetype: 'image/jpeg' };
const identity = { codigoTipo: 1, front: photo, back: photo };

/** Logs in, and records the requests that reach the bank. */
async function start() {
  const sandbox = startSandbox();
  const asked = vi.spyOn(sandbox.bank, 'handle');
  const count = ({ path }: Answer['operation']) => asked.mock.calls.filter(([{ url }]) => url.endsWith(path)).length;
  await sandbox.logIn('marina');
  await startAnew();
  return { ...sandbox, asked, protocols: () => count(requestProtocol), files: () => count(requestPublishFile) };
}

test('an interrupted life proof is resumed, and the next one starts from the beginning', async () => {
  const { bank, protocols, files } = await start();
  const repair = bank.misbehave(requestPublishFile, 'fail');
  await expect(sendSelfie(selfie)).rejects.toThrow();
  repair();
  expect([protocols(), files()]).toEqual([2, 1]);
  const sent = await sendSelfie(selfie);
  expect([protocols(), files()]).toEqual([3, 3]);
  expect(await findSentSelfie()).toEqual(sent);

  // A different picture is sent with the existing protocols.
  expect(await sendSelfie({ ...selfie, image: btoa('outra') })).toEqual(sent);
  expect([protocols(), files()]).toEqual([3, 4]);

  await sendDocument(sent, identity);
  expect(await findSentSelfie()).toBeUndefined();
  expect((await sendSelfie(selfie)).numeroProtocoloAgrupador).not.toBe(sent.numeroProtocoloAgrupador);

  bank.clock.advance(1);
  expect(noted(bank).map(({ titulo }) => titulo)).toEqual(['Prova de vida aprovada']);
});

test.each(['numeroProtocoloVinculador', 'numeroProtocoloVinculado'])(
  'without %s, the next attempt asks for it again',
  async (name) => {
    const { bank, logIn } = startSandbox();
    await logIn('marina');
    await startAnew();
    const gateway = standBefore(bank);
    gateway.at(requestProtocol, without(name));
    await expect(sendSelfie(selfie)).rejects.toThrow('Não foi possível enviar agora');
    gateway.at(requestProtocol);
    expect((await sendSelfie(selfie)).numeroProtocoloFoto).toBeGreaterThan(0);
  },
);

test("the bank learns the files' sizes as the phone has measured them", async () => {
  const { asked } = await start();
  await sendSelfie({ image: btoa('measured'), sizeImage: 7000, video: btoa('not measured') });
  const files = asked.mock.calls.filter(([{ url }]) => url.endsWith(requestPublishFile.path));
  expect(files.map(([{ text }]) => JSON.parse(text).numeroTamanhoArquivoFrente)).toEqual([7000, 'not measured'.length]);
});

test('files are never mixed with those of the previous customer', async () => {
  const { logIn } = await start();
  const hers = await sendSelfie(selfie);
  await logIn('otavio');
  expect(await findSentSelfie()).toBeUndefined();
  expect((await sendSelfie(selfie)).numeroProtocoloAgrupador).not.toBe(hers.numeroProtocoloAgrupador);
  await expect(sendDocument(hers, identity)).rejects.toThrow();
});
