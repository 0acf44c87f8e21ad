/*
 * Checks that fetching the questions gives the same field names when the bank's response uses
 * other ones.
 */
import { expect, test } from 'vitest';
import { gateway, prepareBank, renaming, sandbox } from '../testing';
import { fetchFaqData } from './questions';

prepareBank();

test('questions are found, whatever the bank calls them', async () => {
  await sandbox.logIn('marina');
  const all = { numeroQuestaoHabitual: '0', numeroQuestaoOrigem: 0 } as const;
  // Fetched before the renaming, so that its answer text can serve as the expected value for the
  // second fetch.
  const [first] = await fetchFaqData(all);
  gateway.at(
    fetchFaqData,
    renaming({ listaQuestao: 'listaPergunta', textoQuestao: 'textoPergunta', textoResposta: 'descricaoResposta' }),
  );
  const [{ textoQuestao, textoResposta }] = await fetchFaqData(all);
  expect({ textoQuestao, textoResposta }).toEqual({ textoQuestao: 'O que é o CDI?', textoResposta: first.textoResposta });
});
