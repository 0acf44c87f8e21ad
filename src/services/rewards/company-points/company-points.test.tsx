/*
 * Drives the company's points screens against a new sandbox bank for each test, and checks both
 * what appears and what the bank has booked. A gateway stands before the bank: giving it a handler
 * for an operation replaces that answer, and calling it without one restores the bank's own. Most
 * tests log in as aurora and press through the screens, while the one about earning points calls
 * the operation directly.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovLinking } from '@/core/files';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import {
  adquirirVoucher,
  consultarPontos,
  listarBeneficiosRequest,
  redeemIntoPontara,
  verificateParticipant,
} from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * The divisor links price and value: 4000 points make the voucher of R$ 100,00. Item codes are ten
 * times the benefit's code, hence 110 for benefit 11 in the last check.
 */
const benefit = (code: number, nomeBeneficio: string, points: number) => ({
  codigoBeneficioPessoaJuridica: code,
  quantidadeMinimoPontoResgate: points,
  valorBeneficioPessoaJuridica: points / 40,
  beneficios: [{ codigoBeneficio: code * 10, nomeBeneficio }],
});

test('a benefit keeps its price if the list changes, and can be bought with exactly that many points', async () => {
  const { aurora } = sandbox.bank.customers;
  // Exactly the price of the benefit, so the test covers the limit itself and the balance ends at
  // 0.
  aurora.points = 4000;
  // Only a clear no counts.
  gateway.at(verificateParticipant, answering(422, { error: 'Consulta indisponível' }));
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('aurora'), 'CompanyPoints');
  await press('Trocar por benefícios');
  await press('Vale de R$ 100,00');
  await press('Combustível no Posto Trevo');

  // The balance can't be loaded at the first press, which ends in a message. The second press
  // works without a new selection, so the choice has to survive the failure.
  gateway.at(consultarPontos, answering(500));
  await press('Continuar');
  await press(/^ok$/i);
  gateway.at(consultarPontos);

  // A new benefit now comes first in the list. A lookup by position could pick code 99 for 90,000
  // points, whereas the lookup by code still finds 11.
  const changed = [benefit(99, 'Curso novo', 90_000), benefit(11, 'Combustível no Posto Trevo', 4000)];
  gateway.at(listarBeneficiosRequest, answering(200, { quantidadeLista: changed }));
  await press('Continuar');
  await see('R$ 100,00');
  gateway.at(listarBeneficiosRequest);
  // The bank still books the order, as the balance of 0 shows, but the answer brings no code. The
  // screen has to report success all the same.
  gateway.at(adquirirVoucher, withoutContent);
  await press('Trocar 4.000 pontos');
  await see('O benefício é da empresa');
  expect(aurora.points).toBe(0);
  expect(gateway.lastTo(adquirirVoucher)).toEqual({ codigoBeneficioPessoaJuridica: 11, codigoBeneficio: 110 });
});

test('points can be given to an employee', async () => {
  const { aurora } = sandbox.bank.customers;
  aurora.points = 90_000;
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('aurora'), 'CompanyPoints');
  await press('Passar para o Pontara');
  await press('3.000 pontos Pontara');
  await press('Camila Rocha Pinto');
  await press('Enviar pontos');
  await see('Pontos enviados');
  expect(aurora.points).toBe(87_000);
  expect(gateway.lastTo(redeemIntoPontara)).toMatchObject({ codigoBeneficio: 22, quantidadePonto: 3000 });
});

test("if the answer gets lost, points that a colleague has spent aren't taken for those of the order", async () => {
  const { aurora } = sandbox.bank.customers;
  aurora.points = 90_000;
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('aurora'), 'CompanyPoints');
  await press('Passar para o Pontara');
  await press('3.000 pontos Pontara');
  await press('Camila Rocha Pinto');
  // The balance falls by exactly the price while the order itself gets a 504. Code that compared
  // balances would take this for a completed transfer.
  gateway.at(redeemIntoPontara, (pass) => {
    aurora.points -= 3000;
    return answering(504)(pass);
  });
  await press('Enviar pontos');
  await see(/^Ainda não sabemos se “Enviar 3.000 pontos Pontara para Camila Rocha Pinto” deu certo/);
  await press(/^ok$/i);
  // Once the message is closed, the order's leave step has led back to the company's points
  // instead of to the result screen.
  await see('Disponíveis para a empresa');
});

test('points come from what the company earns, not from what it borrows or gives back', async () => {
  const { bank, logIn } = sandbox;
  const [to] = (await logIn('aurora')).accounts;
  const [marina] = bank.customers.marina.accounts;
  const pontosTotal = await consultarPontos();
  bank.move({ to, amount: 6_000_000, description: 'Capital de giro', meaning: 'loan' });
  bank.move({ from: marina, to, amount: 50_000, description: 'Bolo' });
  bank.move({ from: to, to: marina, amount: 20_000, description: 'Devolução', meaning: 'refund' });
  // Amounts are in cents. The 50,000 received less the 20,000 given back leaves 300 reais, which
  // bring 30 points, and the loan adds nothing.
  expect(await consultarPontos()).toBe(pontosTotal + 30);
});

test('the partner shop opens for the company, not for its employee', async () => {
  // The spy replaces the real call, so no page opens during the test.
  const open = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('aurora'), 'PartnerShop');
  await press('Ir para a loja');
  // The address is requested first, so the call comes some time after the press and has to be
  // waited for.
  await waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringContaining('/minutrade/')));
});
