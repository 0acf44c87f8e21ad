/*
 * Checks the protection sale against the sandbox. One test calls the question mapping directly;
 * the others open the sale as a sandbox customer and look at what the screens show. Where a test
 * needs another reply, it sets it on the gateway before entering, because the plans are requested
 * soon after the sale opens.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovRenderer } from '@/core/navigation';
import { field, press, routes, see } from '@/journeys/flow/testing';
import { answering, gateway, rewritten, sandbox } from '@/journeys/testing';
import { policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import { listProtectionPlans, listQuestionRules } from './operations';
import { mapQuestionRules } from './questions';

prepareInsurance();

/**
 * Passes on what enterInsurance resolves to, so a test can look up that customer's cards and
 * policies afterwards.
 */
const enter = (customer: 'marina' | 'bento' | 'otavio') => enterInsurance(customer, 'ProtectionInsuranceQuote');

test('a question offers "Sim" first, and only required ones must be answered', () => {
  const rule = (numero: number, indicadorObrigatoriedadeRegra: string, codigoDominioQuestaoRegra: number) => ({
    numeroQuestaoRegra: numero,
    indicadorObrigatoriedadeRegra,
    codigoDominioQuestaoRegra,
  });
  // The first letter serves as the code: "Talvez" becomes "T" and "0" stays "0", which makes the
  // expected ids below readable.
  const item = (codigoDominio: number, textoItemDominio: string) => ({
    codigoDominio,
    codigoItemDominio: textoItemDominio[0],
    textoItemDominio,
  });
  // The rules arrive as 2, 1 and the questions as 1, 2, so the result shows that the rules set the
  // order. "Sim" comes last among its options and has to move to the front.
  const questions = mapQuestionRules({
    listaRegraQuestao: [rule(2, 'S', 8), rule(1, 'N', 9)],
    listaQuestao: [
      { numeroQuestao: 1, textoNomeQuestao: 'Quantos carros?' },
      { numeroQuestao: 2, textoNomeQuestao: 'Dirige?' },
    ],
    listaDominio: [item(8, 'Talvez'), item(8, 'Não'), item(8, 'Sim'), item(9, '0'), item(9, '1')],
  });
  // "Talvez" and "Não" keep their order behind "Sim", and the numeric options stay as they came.
  expect(questions.map(({ title, isOptional, options }) => [title, isOptional, options?.map(({ id }) => id)])).toEqual([
    ['Dirige?', false, ['S', 'T', 'N']],
    ['Quantos carros?', true, ['0', '1']],
  ]);
  // A plan may have none.
  expect(mapQuestionRules({})).toEqual([]);
});

// The sandbox refuses an answer to a question the plan doesn't ask, so a family answer left in the
// order would make this purchase fail.
test('after looking at the family plan, a driver buys the other one by card, and only its answers are sent', async () => {
  const marina = await enter('marina');
  await press(/^Kov Família/);
  await press(/^Avançar$/i);
  await press('Sim');
  await press(/^Avançar$/i);
  await press('Próprio');
  // Goes back from the property page, then from the questions. Waiting for the old text to vanish
  // keeps the second press from landing on the page being left.
  for (const left of ['Próprio', 'Alguém trabalha em casa?']) {
    (await field('Voltar')).click();
    await waitFor(() => expect(screen.queryByText(left)).toBeNull());
  }
  await press(/^Kov Motorista/);
  await press(/^Avançar$/i);
  await see('Você dirige todos os dias?');
  // Nothing has been answered yet, so going on must bring up the message about a required
  // question.
  await press(/^Avançar$/i);
  await see(/^Responda “.*” para continuar/);
  // The driver's plan asks two required questions, hence two "Sim" options to click.
  for (const yes of await see('Sim')) await waitFor(() => yes.click());
  await press(/^Avançar$/i);
  await press('Cartão de crédito');
  await see(/^\d{4} \*{4} \*{4} \d{4}$/);
  await press(/^Avançar$/i);
  await press(/^Li e aceito/);
  await press(/^Contratar por/);
  await signInsurance();
  await see('Plano de proteção contratado');
  // The policy holds twelve premiums of 1290, the sandbox price of "Motorista" in cents.
  expect(policiesOf(sandbox.bank, marina).at(-1)).toMatchObject({
    group: 'protecao',
    plan: 'Motorista',
    premiums: Array(12).fill(1290),
  });
  expect(marina.cards[0].purchases.at(-1)).toMatchObject({ description: 'Plano de proteção', instalments: 12 });
  await press('Ver proposta');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('DocumentPreviewScreen'));

  // The plan only has assistances.
  const proposalId = policiesOf(sandbox.bank, marina).at(-1)?.id;
  // Opens the new policy, which was issued with an empty list of coverages, and expects an
  // assistance without any failure message.
  await enterInsurance('marina', 'InsurancePolicyScreen', { proposalId, product: 'protecao' });
  await see('Guincho');
  expect(screen.queryByText(/^Não foi possível/)).toBeNull();
});

test("required questions aren't skipped because the insurer refuses to list them", async () => {
  // A refusal must show up as an error. Taken for an empty list, it would let the customer go on
  // without the required answers.
  gateway.at(listQuestionRules, answering(422, { error: 'Consulta indisponível' }));
  await enter('marina');
  await press(/^Kov Motorista/);
  await press(/^Avançar$/i);
  await see('Consulta indisponível');
});

test('plans of the same type can be told apart, and a service without a number of uses has none', async () => {
  // Gives both plans the type 2101, leaving only the item code to tell "2101 1" from "2101 2", and
  // removes the yearly count from the services.
  gateway.at(
    listProtectionPlans,
    rewritten((name, value) => (name === 'codigoModalidade' ? 2101 : name === 'quantidadeAcionamentoAno' ? undefined : value)),
  );
  await enter('marina');
  // "Guincho" belongs only to the driver's plan and "Encanador" only to the family one, so seeing
  // them proves which plan is selected.
  for (const [plan, service] of [
    [/^Kov Motorista/, 'Guincho'],
    [/^Kov Família/, 'Encanador'],
  ] as const) {
    await press(plan);
    await see(service);
  }
  await press('Encanador');
  await see('0');
});

// The two customers stop at different checks: bento sees the pilot message, while otavio gets as
// far as the authorization screen.
test('the sale only opens in its pilot, and on a phone that has been released', async () => {
  await enter('bento');
  await see('O plano de proteção ainda não chegou à sua conta');

  // The empty implementation keeps the renderer from really running, so only the requested
  // template is checked.
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enter('otavio');
  await vi.waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
});
