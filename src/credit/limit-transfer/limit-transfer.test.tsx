/*
 * Runs the transfer journey through the screens against the sandbox bank. The tests cover the ways
 * into it (from an offer, from the credit centre and from a loan line) and the ways out after
 * signing. Single bank answers are replaced just before the step that asks for them, while the
 * others still come from the sandbox.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, pressEnter, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, sandbox } from '@/journeys/testing';
import { clausesOf } from '../authorisation/sandbox';
import { getCreditLinesForClient } from '../lines/operations';
import { consultPermissionShareData } from '../shared/operations';
import { AMOUNT, enterCredit, preparePersonalCredit } from '../testing';
import { transferLimit } from './operations';

preparePersonalCredit();

/**
 * Needs the transfer form to be open, and ends on the result screen. What follows is left to each
 * test.
 */
async function transfer(amount: string) {
  await type('Valor a transferir', amount);
  await press('Transferir limite');
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
  await see('Limite transferido');
}

test('comes after the general clauses, and the next step has the higher limit', async () => {
  const marina = await enterCredit('marina', AMOUNT, { creditLineCodeToFilterOffers: 2997 });
  await press(/^Aumentar limite$/i);
  await press('Aceitar e continuar');
  await transfer('600,00');
  // Permission is already given here, yet the customer is still asked and declines in the next
  // steps.
  gateway.at(consultPermissionShareData, answering(200, { indicadorPermissaoLinhaCredito: 'S' }));
  await press('Continuar a simulação');
  await press(/^Agora não$/i);
  await seeScreen(AMOUNT);
  await see(/a R\$\s12\.600,00$/);
  // The 600,00 came out of the overdraft: 100,000 cents less 60,000 leaves 40,000. A single route
  // shows that the clauses, the form and the result have left the stack.
  expect([routes().length, marina.accounts[0].overdraft]).toEqual([1, 40_000]);
});

test('is offered in the credit centre if all lines have been used up', async () => {
  const { listaLinhaCredito } = await sandbox.logIn('marina').then(() => getCreditLinesForClient());
  // Only the available limit is set to zero. The revolving limit stays, and that is what
  // takesLimit looks at.
  const usedUp = listaLinhaCredito.map((line) => ({ ...line, valorLimiteDisponivel: 0 }));
  gateway.at(getCreditLinesForClient, answering(200, { listaLinhaCredito: usedUp }));
  await enterCredit('marina');
  await press(/^Aumentar limite$/i);
  await see('Você não tem limite disponível agora');
  await press(/^Aumentar limite$/i);
  await see('Cláusulas gerais do crédito');
});

test('is only offered for a loan after accepting the clauses, and leads to it even without an answer from the bank', async () => {
  const marina = await enterCredit('marina', 'CdcModalitiesLine', { codeLine: 2309 });
  await see('Seu limite');
  // queryByText gives null for a missing button, where a getBy query would throw. Waiting for "Seu
  // limite" first makes sure that the screen has loaded.
  expect(screen.queryByText(/^Aumentar limite$/i)).toBeNull();
  // Signs the clauses directly in the sandbox, so the second visit goes straight to the form.
  clausesOf(marina).areSigned = true;
  await enterCredit('marina', 'CdcModalitiesLine', { codeLine: 2309 });
  await press(/^Aumentar limite$/i);
  // The transfer's answer is lost, so reaching the result depends on lookUp finding the limit
  // raised by exactly 1.000,00.
  gateway.at(transferLimit, lostAfter);
  await transfer('1.000,00');
  // A refusal of this request must not block the loan, so the journey goes on to the amount.
  gateway.at(consultPermissionShareData, answering(422, { error: 'Linha não participa' }));
  await press('Continuar a simulação');
  await see(/^Valor do projeto, até R\$\s16\.000,00$/);
});
