import { expect, it, vi } from 'vitest';
import { cachedText } from '@/core/query/testing';
import { keepSecret, readSecret } from '@/core/user';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { askCardPassword } from '../credential';
import { loadCards } from '../store';
import { consultVirtualCards } from './consult';
import { requestUpdateVirtualCard, requestVirtualCards } from './operations';
import { sendSettings, settingsOf, termsOf, virtualCardsOf } from './virtualCard';

vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));

it('only shows number and code to the holder and after the password', async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const parent = (await loadCards()).cards[1];
  await expect(consultVirtualCards(parent)).rejects.toThrow('Digite sua senha');
  await askCardPassword(parent);
  expect(Object.values(await consultVirtualCards(parent)).map((handles) => readSecret(handles?.code ?? ''))).toEqual(['123']);

  const record = {
    numeroPlastico: '8000111122223333',
    codigoVerificadorValidadeCartao: 'x987',
    indicadorHabilitacaoExterior: 'H',
    dataBasePeriodicidade: '',
  };
  const gateway = standBefore(bank);
  gateway.at(
    requestVirtualCards,
    answering(200, [{ contaCartao: [{ numeroContaCartao: parent.numeroContaCartao, cartoesVirtuaisV5: [record] }] }]),
  );
  const handles = await consultVirtualCards(parent);
  const [card, ...others] = virtualCardsOf((await loadCards()).cards, parent);
  expect(others).toEqual([]);
  expect(readSecret(handles[card.id]?.number ?? '')).toBe(record.numeroPlastico);
  expect(JSON.stringify(handles) + cachedText()).not.toMatch(/8000111122223333|x987/);
  expect(settingsOf(card)).toBeUndefined();
  const settings = settingsOf({ ...card, valorLimiteCartao: '500,00' });
  expect(settings && termsOf(settings, card)).toMatchObject({
    valorLimiteCartao: '500,00',
    indicadorUtilizacaoExterior: 'S',
    diaBaseRecorrente: 0,
    indicadorEnvioSms: 'S',
  });

  gateway.at(requestVirtualCards, answering(200));
  await expect(consultVirtualCards(parent)).rejects.toThrow('Erro ao carregar a lista de cartões virtuais.');
});

it.each([
  ['N', 'N'],
  ['A', 'S'],
  ['Z', 'Z'],
  [undefined, undefined],
])('use abroad is "%s", and a change of another setting sends "%s"', async (indicadorHabilitacaoExterior, sent) => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { cards } = await loadCards();
  const [virtual] = virtualCardsOf(cards, cards[1]);
  // Zero would remove the limit for each purchase, and the card's usual name the customer's own.
  const untold = { valorMaximoTransacao: undefined, quantidadeLimiteTransacao: undefined, nomeApelidoCartaoVirtual: undefined };
  const card = { ...virtual, ...untold, indicadorHabilitacaoExterior, indicadorCartaoRecorrente: 'Z' };
  const settings = settingsOf(card);
  if (!settings) throw new Error('Marina has no virtual card');
  const gateway = standBefore(bank);
  await sendSettings(card, settings);
  const request = gateway.lastTo(requestUpdateVirtualCard);
  const { indicadorUtilizacaoExterior, indicadorPagamentoRecorrente } = request;
  expect([indicadorUtilizacaoExterior, indicadorPagamentoRecorrente]).toEqual([sent, 'Z']);
  for (const name of [...Object.keys(untold), 'nomeCartao']) expect(request).not.toHaveProperty(name);
});
