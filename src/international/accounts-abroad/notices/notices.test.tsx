/*
 * Walks through the messages of the logged-in customer `helena` as a user would, by pressing what
 * is on the screen against the sandbox. Both tests start from two unread messages, the question
 * and the interest statement.
 */
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES } from '@/core/bundles';
import { field, press, pressLabel, see } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { gateway, sandbox } from '@/journeys/testing';
import { registraRespostaNotificacao } from './operations';

// Month 4 is May. The statement for 2025 is issued on January 31, 2026, so on this day it's the
// latest one.
prepareHome(new Date(2026, 4, 15, 12));

test('a message counts as read once it was opened, and its question can only be answered once', async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await pressLabel('Notificações não lidas: 2');
  await press('Como você quer receber seus extratos?');
  await press('Só pelo aplicativo');
  await press('Continuar');
  await press('OK');
  await see('Sua resposta');
  expect(gateway.sent(registraRespostaNotificacao)).toBe(1);
  // Two steps back, first to the list and then home, where the count has dropped from 2 to 1.
  for (const _ of ['list', 'home']) await pressLabel('Voltar');
  await field('Notificações não lidas: 1');
});

test("a document that the phone can't save is shown, and can be shared", async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  vi.spyOn(sandbox.phone.KovRNFiles, 'save').mockRejectedValue(new Error('full'));
  await pressLabel('Notificações não lidas: 2');
  await press('Seu informe de juros de 2025 está pronto');
  await press(/^Salvar documento/);
  await see(/^Salvar ou compartilhar$/i);
});
