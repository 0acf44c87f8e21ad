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
