/*
 * Runs the privacy operations against the sandbox bank, without screens. The tests log in, send
 * requests or objections and move the bank's clock to see what comes of them. The last one goes
 * through `signRequest` to cover answers that get lost.
 */
import { expect, test, vi } from 'vitest';
import { findOffers } from '@/core/publisher/operations';
import { keepSecret } from '@/core/user';
import { lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { noted, startSandbox } from '@/sandbox';
import { findRequests, findTreatments, oppose, readResult, requestData } from './operations';
import { signRequest } from './signRequest';
import { TipoAtendimento } from './texts';

// `signRequest` would otherwise wait for somebody to type the password.
vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('11223344') }));

test('a request to delete data is answered after some days, and the customer gets a message', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { numeroProtocolo } = await requestData({ codigoTipoAtendimento: TipoAtendimento.EXCLUSAO }, '11223344');
  await expect(readResult({ numeroProtocolo })).rejects.toThrow('ainda não está pronto');
  // Six days are more than the five that the sandbox takes to answer, so the request is finished
  // by now.
  bank.clock.advance(6);
  expect(await findRequests()).toContainEqual(expect.objectContaining({ numeroProtocolo, indicadorResultado: 'S' }));
  expect(noted(bank)).toMatchObject([{ titulo: 'Respondemos ao seu pedido' }]);
  expect(await readResult({ numeroProtocolo })).toMatchObject({ nomeArquivo: 'resposta.pdf' });
});

test('whoever objects to offers gets none, but a review of a decision changes nothing', async () => {
  await startSandbox().logIn('marina');
  // The second treatment of filter 1 has the number '12', the one that the sandbox connects with
  // offers.
  const [, offers] = await findTreatments({ codigoFiltro: 1 });
  const ask = (codigoPedido: number) =>
    oppose({ codigoPedido, numeroProtocoloTratamento: offers.numeroProtocolo, textoMotivo: 'Não quero' }, '11223344');
  // The review has to come first: an objection sets a flag that a review doesn't clear, so in the
  // other order offers would already be gone.
  await ask(1);
  expect(await findOffers()).toHaveProperty('ofertas');
  await ask(0);
  expect(await findOffers()).toEqual({});
});

// Logs in as the same customer with two different users. The sandbox keeps a list of requests for
// each CPF, so the second user must find neither the request nor its result.
test("an employee's request is no business of the colleagues", async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('aurora', 1);
  const { numeroProtocolo } = await requestData({ codigoTipoAtendimento: TipoAtendimento.EXCLUSAO }, '11223344');
  bank.clock.advance(6);
  const messages: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  // The key of the company access in each message shows whom it was meant for. Exactly one entry
  // is expected, so a copy for a colleague would fail the test.
  const told = messages.filter(({ titulo }) => titulo === 'Respondemos ao seu pedido').map(({ chavePJ }) => chavePJ);
  expect(told).toEqual(['KE100001']);
  await logIn('aurora', 2);
  expect((await findRequests()).map((request) => request.numeroProtocolo)).not.toContain(numeroProtocolo);
  // A protocol that isn't in the user's own list is refused with the same words as an unfinished
  // request.
  await expect(readResult({ numeroProtocolo })).rejects.toThrow('ainda não está pronto');
});

test("after a lost answer, a request is found by its kind, but an objection isn't, because the list doesn't tell what it's about", async () => {
  const { saw } = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const gateway = standBefore(bank);
  // The bank carries out both operations, but their answers don't arrive.
  for (const operation of [requestData, oppose]) gateway.at(operation, lostAfter);
  const navigation: any = { push: vi.fn() };
  const kind = TipoAtendimento.EXCLUSAO;
  const send = (password: string) => requestData({ codigoTipoAtendimento: kind }, password);
  // The sandbox gives marina a finished report from the start. Its kind differs from the
  // deletion's, so only the new request can match.
  expect(await signRequest({ title: 'Pedir exclusão', kind, send }, navigation)).toMatch(/^\d+$/);

  const about = { codigoPedido: 0, numeroProtocoloTratamento: '11', textoMotivo: 'Não quero' };
  // Without a kind no entry of the list can match, so the result stays unknown: the customer reads
  // that and is taken to the list.
  expect(await signRequest({ title: 'Enviar pedido', send: (password) => oppose(about, password) }, navigation)).toBeUndefined();
  expect([saw.at(-1), navigation.push.mock.calls]).toEqual([expect.stringMatching(/^Ainda não sabemos/), [['PrivacyRequests']]]);
});
