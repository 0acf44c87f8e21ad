/*
 * Runs the youth bundle from opening to closing against the sandbox. The tests cover a new request
 * by a logged-in adult, a request opened on top of another one, and an adult who is refused. Much
 * of what they check is the shared client record: whose data it holds while the bundle is open,
 * and what is left after it closes.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import '@/bundles/qel-kovcash-qelapp';
import { BUNDLES, BundleManager, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { noted, openings, startSandbox } from '@/sandbox';
import { KovClientManager } from '../core/client';
import { TASKS } from '../core/tasks';
import { findClientInfo } from '../entry/operations';
import { openingScreens } from '../screens';
import { navigation, openRequest, prepareOpening, showStage } from '../testing';

prepareOpening(openingScreens);

const CPF = '93541134780';

test("an adult starts a young customer's application after a failed attempt, and leaving closes the bundle", async () => {
  const { bank, logIn } = startSandbox();
  await showStage();
  // The login comes before the bundle opens, because `init` looks for a logged-in adult only at
  // that moment or on a new attempt.
  const marina = await logIn('marina');
  const mend = bank.misbehave(findClientInfo, 'fail');
  await BundleManager.openBundle(BUNDLES.KOVCASH, {}, 'YouthStart');
  await see('Não foi possível carregar');
  // Until here the loading screen stands in for the bundle's screens. Its button calls `start`
  // again, which now succeeds.
  mend();
  await press('Tentar de novo');
  await see('Marina, a primeira conta começa aqui');
  await press('Começar');
  await type(/^Nome completo/, 'Davi Duarte');
  await type(/^CPF/, CPF);
  await press('Continuar');
  await waitFor(() => expect(stack()).not.toContain('YouthCpf'));
  const request = openings.requestsOf(bank)[0];
  expect(request).toMatchObject({ guardianCpf: marina.mainHolder.document, applicant: { name: 'Davi Duarte' } });
  expect(noted(bank)).toMatchObject([{ titulo: 'Pedido de Conta Brotal', to: marina.accounts[0] }]);
  // The record now holds the young customer's CPF, but still the adult's account, the one thing
  // `enterYouth` carries over.
  expect(KovClientManager.getClient()).toMatchObject({ variant: 'youth', cpf: CPF, account: '45678' });

  // Back on the bundle's first screen, one more step back closes the bundle.
  navigation().popToTop();
  navigation().goBack();
  await waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BUNDLES.LOGIN));
  // Closing removes `YouthRoot`, whose effect clears the record.
  await waitFor(() => expect(KovClientManager.getClient().cpf).toBeUndefined());
});

test("an application that was opened on top of another one doesn't change whose data the other one sends", async () => {
  const { bank } = startSandbox();
  // Products and CPFs are paired by position: the first request belongs to the adult, the second
  // to the child.
  const [own, childs] = [openings.PRODUCTS.simplara, openings.PRODUCTS.youth].map((product, place) =>
    openings.begin(bank, product, { cpf: ['52998224725', CPF][place], name: 'Joana Reis' }),
  );
  openings.skipTo(own, TASKS.INCOME);
  await openRequest(openings.describe(own));
  // The field reads the last two digits as cents, so this is an income of 1000, the value expected
  // at the end.
  await type(/^Renda mensal/, '100000');
  const { protocol, applicant } = childs;
  // With a protocol in the parameters, `init` takes the request from them and needs no login.
  await BundleManager.openBundle(BUNDLES.KOVCASH, { protocol, mci: applicant.mci, cpf: CPF }, 'YouthStart');
  await press('Continuar pedido');
  await see(/Falta a autorização/);
  KovBundleNavigation.closeBundle();
  // The adult's request has to be back in the record before the income is sent, or it would go to
  // the child's.
  await waitFor(() => expect(KovClientManager.getClient().protocol).toBe(own.protocol));
  await press('Continuar');
  await waitFor(() => expect(stack()).not.toContain('IncomeStep'));
  // The income is in the adult's file only; the child's has none.
  expect([own, childs].map((each) => openings.fileOf(each).occupation?.valorRenda)).toEqual([1000, undefined]);
});

test("a customer outside the pilot reads that, and isn't told to try again", async () => {
  const { logIn } = startSandbox();
  await showStage();
  await logIn('otavio');
  await BundleManager.openBundle(BUNDLES.KOVCASH, {}, 'YouthStart');
  await see(/^A Conta Brotal ainda não está disponível/);
  // `queryByText` looks once, without waiting, so the message must be on the screen before this
  // check means anything.
  expect(screen.queryByText('Tentar de novo')).toBeNull();
  await press('Voltar');
  await waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BUNDLES.LOGIN));
});
