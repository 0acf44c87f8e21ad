import { expect, test } from 'vitest';
import { noted, startSandbox } from '@/sandbox';
import { findRequests, readResult, requestData } from './operations';
import { TipoAtendimento } from './texts';

test('a request to delete data is answered after some days, and the customer gets a message', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { numeroProtocolo } = await requestData({ codigoTipoAtendimento: TipoAtendimento.EXCLUSAO }, '11223344');
  await expect(readResult({ numeroProtocolo })).rejects.toThrow('ainda não está pronto');
  bank.clock.advance(6);
  expect(await findRequests()).toContainEqual(expect.objectContaining({ numeroProtocolo, indicadorResultado: 'S' }));
  expect(noted(bank)).toMatchObject([{ titulo: 'Respondemos ao seu pedido' }]);
  expect(await readResult({ numeroProtocolo })).toMatchObject({ nomeArquivo: 'resposta.pdf' });
});

test("an employee's request is no business of the colleagues", async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('aurora', 1);
  const { numeroProtocolo } = await requestData({ codigoTipoAtendimento: TipoAtendimento.EXCLUSAO }, '11223344');
  bank.clock.advance(6);
  const messages: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const told = messages.filter(({ titulo }) => titulo === 'Respondemos ao seu pedido').map(({ chavePJ }) => chavePJ);
  expect(told).toEqual(['KE100001']);
  await logIn('aurora', 2);
  expect((await findRequests()).map((request) => request.numeroProtocolo)).not.toContain(numeroProtocolo);
  await expect(readResult({ numeroProtocolo })).rejects.toThrow('ainda não está pronto');
});
