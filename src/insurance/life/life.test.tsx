/*
 * Tests the health answers as they are written for the server, then a whole purchase through the
 * screens against a sandbox. The purchase swaps single gateway answers for failures or gaps and
 * restores them, to show that the customer can go on from each. Its steps build on each other:
 * cards, contacts and shares changed early decide what later screens offer. At the end it looks at
 * the sandbox's policy and card purchases, not just at the screen.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { pressBack } from '@/core/navigation';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without, withoutContent } from '@/journeys/testing';
import { policiesOf } from '../policies/sandbox';
import { marksAfter } from '../quote/questions/questions';
import { enterAddress, enterInsurance, goOnTo, prepareInsurance, signInsurance } from '../testing';
import { HEALTH_QUESTIONNAIRE } from './catalogue/sandbox';
import {
  addAddress,
  getConstaCorrenteService,
  getConstaPoupancaService,
  getListNQuestions,
  listPhones,
  sendHealthReplies,
} from './operations';
import { lifeSale } from './product';
import { readQuestions, writeReplies } from './questions/wire';

prepareInsurance();

test('answers match the current options, and none is sent with a gap', () => {
  const questions = readQuestions(HEALTH_QUESTIONNAIRE);
  // Keys join the questionnaire and question numbers. The answers to 10 and 31 belong to options
  // that aren't marked now, so they are missing from the result below. The order is that of the
  // questionnaire, which puts 30 before 3.
  const answers = { '31.1': ['0'], '31.10': ['4'], '31.2': ['S'], '31.30': ['5'], '31.3': ['N'], '31.31': ['Joelho'] };
  expect(JSON.parse(writeReplies(questions, answers)).map(Object.values)).toEqual([
    [1, '0'],
    [2, 'S'],
    [30, '5'],
    [3, 'N'],
  ]);
  // Marking "1" instead of "0" brings up a question for which these answers hold nothing valid,
  // and the error names it.
  expect(() => writeReplies(questions, { ...answers, '31.1': ['1'] })).toThrow('Diabetes: você está em tratamento?');
  // "0" excludes the other options: adding it clears "1" and "2", and marking "2" afterwards
  // clears "0".
  expect(marksAfter(questions[0], ['1', '2'], ['1', '2', '0'])).toEqual(['0']);
  expect(marksAfter(questions[0], ['0'], ['0', '2'])).toEqual(['2']);
});

test('a question that two diseases have in common is answered once', () => {
  // Both diseases lead to question 9, so with both marked it would appear twice if the writer
  // simply walked the tree.
  const listaQuestao = [{ numeroQuestao: 9, tipoCampoQuestao: 'TEXT', textoNomeQuestao: 'Desde quando?' }];
  const listaDominio = ['Asma', 'Diabetes'].map((textoItemDominio, place) => ({
    codigoItemDominio: String(place),
    textoItemDominio,
    listaQuestao,
  }));
  const diseases = { numeroQuestao: 1, tipoCampoQuestao: 'CHECKBOX', textoNomeQuestao: 'Doenças', listaDominio };
  const questions = readQuestions({ numeroQuestionario: 31, listaQuestao: [diseases] });
  expect(JSON.parse(writeReplies(questions, { '31.1': ['0', '1'], '31.9': ['2020'] })).map(Object.values)).toEqual([
    [1, '0,1'],
    [9, '2020'],
  ]);
});

test("a customer without an account buys by card, after correcting the coverage and the beneficiaries' shares", async () => {
  const rafael = await enterInsurance('rafael', 'LifeInsuranceQuote');
  // Without an area code the registered phone can't be used, which forces the customer to type one
  // later on.
  gateway.at(listPhones, without('numeroDdd'));
  await screen.findByRole('radio', { name: /^Família.*32,90/ });
  // One below the smallest amount accepted here. The old price has to vanish, since it belongs to
  // another amount.
  await type(/^Valor da cobertura/, '4999999');
  await see(/^Valor fora dos limites/);
  expect(screen.queryByText(/32,90/)).toBeNull();
  await type(/^Valor da cobertura/, '5000000');
  await screen.findByRole('radio', { name: /^Família.*16,45/ });
  await goOnTo('Coberturas e assistências');
  gateway.at(getListNQuestions, answering(503));
  await goOnTo(/^Erro ao obter a lista de doenças/);
  gateway.at(getListNQuestions);
  await press('Tentar de novo');
  await see('Nenhuma');
  await press('Nenhuma');
  await goOnTo('Você fuma?');
  for (const no of await see('Não')) await waitFor(() => no.click());
  await goOnTo('Está tudo certo?');
  gateway.at(sendHealthReplies, answering(500, {}));
  await press('Enviar declaração');
  await see(/^Erro ao enviar respostas:/);
  await press(/^OK$/i);
  gateway.at(sendHealthReplies);
  await press('Enviar declaração');
  await see('Qual é a sua profissão?');
  await press('Profissão');
  await press('Motorista');
  await goOnTo('Quem vai receber o seguro?');
  // Each new beneficiary changes the split, and two of them start with 50% each.
  for (const name of ['Ana Dias', 'Rui Dias']) {
    await press('Adicionar beneficiário');
    await type(/^Nome completo/, name);
    await press(/^Parentesco/);
    await press('Neto(a)');
    await press('Salvar');
    // The form must be gone before the next press, or the loop would act on the one that is
    // closing.
    await waitFor(() => expect(screen.queryByText('Salvar')).toBeNull());
  }
  await goOnTo('Total 100%');
  // The total is wrong halfway: 70 + 50 gives 120%, and only the second correction, 70 + 30,
  // brings it back to 100%.
  for (const [name, share] of [
    ['Ana Dias', '70'],
    ['Rui Dias', '30'],
  ]) {
    await press(name);
    await type(/^Percentual/, share);
    await press('Salvar');
    await waitFor(() => expect(screen.queryByText('Salvar')).toBeNull());
    await see(share === '70' ? /^Os percentuais somam 120%/ : 'Total 100%');
  }
  await goOnTo('Telefone');
  // The only number in the registration has no area code.
  await press('Telefone');
  await type('Celular com DDD', '(61) 98765-0001');
  await press('Salvar');
  await see('(61) 98765-0001');
  // The address is saved but the answer is empty, so its number has to be found through the list.
  gateway.at(addAddress, withoutContent);
  await enterAddress();
  // With no account and the card blocked, nothing can pay. Unblocking it and stepping back makes
  // the payment step load its sources again.
  gateway.at(getConstaCorrenteService, withoutContent);
  const [card] = rafael.cards;
  card.isBlocked = true;
  await goOnTo(/^Se você tem um cartão, veja em “Cartões”/);
  card.isBlocked = false;
  pressBack();
  await see('Telefone');
  // A failing savings lookup must not hide the card. The customer is told of it and can still pay.
  gateway.at(getConstaPoupancaService, answering(503, {}));
  await goOnTo('Falta uma forma de pagamento');
  await press(/^OK$/i);
  await see('Parcelamento');
  // A card has its own due day, so no debit day may be shown even though the plan is in
  // instalments.
  expect(screen.queryByText(/^Débito em/)).toBeNull();
  await see(/^As 12 parcelas usam R\$.* do limite do cartão de uma vez/);
  await goOnTo('2 beneficiários indicados');
  await press(/^Li e aceito/);
  await press(/^Contratar por/);
  await signInsurance();
  await see(/^Baixar proposta$/i);

  const [policy] = policiesOf(sandbox.bank, rafael);
  expect(policy.beneficiaries?.map((each) => each.percentualParticipacaoBeneficiarioContrato)).toEqual([70, 30]);
  expect(rafael.cards[0].purchases.at(-1)).toMatchObject({ description: 'Seguro de vida', instalments: 12 });
  // The finished purchase must leave no value in the draft, or the next quote would start with
  // this one's answers.
  expect(Object.values(lifeSale.flow.drafts.getState()).filter(Boolean)).toEqual([]);
});
