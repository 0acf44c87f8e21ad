/*
 * Checks how permissions are merged into groups, and that the text about limits falls back to the
 * built-in one.
 */
import { expect, it } from 'vitest';
import { findNews } from '@/core/publisher/operations';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { fetchNews, groupSharedDataPermissions, TEXT_CARD_LIMIT } from './information';

it("combines the permissions of a group, even if they aren't next to each other", () => {
  // B has no second element, so its text is undefined and it adds a group without a description.
  const permissions = [['A', 'um'], ['B'], ['A', 'dois']].map(([nomeAgrupamento, text]) => ({
    nomeAgrupamento,
    textoDescricaoPermissaoCompartilhado: text,
  }));
  expect(groupSharedDataPermissions(permissions)).toEqual([
    { title: 'A', description: 'um\n\ndois\n\n' },
    { title: 'B', description: '' },
  ]);
});

it('shows the published text about limits, or a built-in one if that fails', async () => {
  const gateway = standBefore(startSandbox().bank);
  expect((await fetchNews()).title).toBe('Seu limite pode crescer');
  // The third answer is encoded only once. The first parse already gives an object, and the second
  // one throws on it.
  for (const broken of [answering(500), answering(200, []), answering(200, [{ resumo: '{"text":"uma vez"}' }])]) {
    gateway.at(findNews, broken);
    expect(await fetchNews()).toBe(TEXT_CARD_LIMIT);
  }
});
