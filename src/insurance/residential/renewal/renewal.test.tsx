/*
 * Tests the renewal of a home policy against the sandbox, partly through the screens and partly by
 * calling the operations directly. The gateway replaces the answer of a single operation to
 * imitate failures or missing fields. Some tests also change the bank's data during the flow,
 * because the sandbox reads it again for each request.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { field, press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without, withoutContent } from '@/journeys/testing';
import { dayText } from '@/sandbox';
import { getPolicyCard } from '../../policies/operations';
import { checkCover, isRenewable, issuePolicy, policiesOf } from '../../policies/sandbox';
import { quotationsOf } from '../../property/register/sandbox';
import { enterInsurance, goOn, goOnTo, prepareInsurance, signInsurance } from '../../testing';
import { homeOperations } from '../operations';
import { consultRefusals, effectuateRenewal, includeRenewal } from './operations';
import { passRefusals } from './product';

prepareInsurance();

test('a policy is renewed with different coverage, if there is no obstacle; the price is requested again after a failure', async () => {
  const { marina } = sandbox.bank.customers;
  // This is the sandbox's own object, so changing its payments further down changes what the
  // insurer answers.
  const [current] = policiesOf(sandbox.bank, marina);
  await enterInsurance('marina', 'HomeInsuranceRenewal', { proposalId: current.id });

  await see('Apartamento');
  // The quotation starts with use as a dwelling. Choosing a holiday home is what later delays the
  // theft cover.
  await press('Veraneio');
  await goOn();
  await screen.findByRole('radio', { name: /^Conforto: / });
  await press('Ver e ajustar coberturas');
  await see('Total do seguro');
  // Changing a cover now fails to get a price, and confirming in that state ends in a message
  // instead of leaving the screen.
  gateway.at(homeOperations.setCustomizeCovers, answering(503));
  await press('Quebra de vidros');
  await see('Indisponível');
  await press('Confirmar coberturas');
  await press(/^OK$/i);
  // The next confirmation asks again and gets an answer without these two fields, which must be
  // enough to go on.
  gateway.at(homeOperations.setCustomizeCovers, without('listaDado', 'valorComercial'));
  await press('Confirmar coberturas');
  await waitFor(() => expect(screen.queryByText('Confirmar coberturas')).toBeNull());

  await goOnTo('Parcelamento');
  await goOnTo('Celular');
  // Finding the added cover in the summary shows that the adjustment was kept, since only selected
  // covers are listed there.
  await goOnTo('Quebra de vidros');
  // Goes back from the summary to the contacts, to check that a step can be changed after it was
  // passed.
  (await field('Voltar')).click();
  await press('E-mail');
  await press('Adicionar e-mail');
  await type('E-mail', 'casa@exemplo.com.br');
  await press('Salvar');
  await goOnTo('Quebra de vidros');
  await goOnTo('Confirme a renovação');

  // A missed instalment makes the sandbox return a reason with an impediment number, so the
  // customer gets a message and no choice.
  current.payments.list[0].isMissed = true;
  await press(/^Renovar por/);
  await see('Há parcelas em aberto na apólice atual.');
  await press(/^(OK|Fechar)$/i);
  // With the instalment no longer missed, the second try reaches the reason about theft cover,
  // which the customer may accept.
  current.payments.list[0].isMissed = false;
  await press(/^Renovar por/);
  await see(/a cobertura de roubo começa 30 dias depois/);
  await press('Renovar assim mesmo');
  // The renewal takes place but the answer has no content, so the proposal screen must find the
  // number through the hiring details.
  gateway.at(effectuateRenewal, withoutContent);
  await signInsurance();
  await see('Seguro residencial renovado');
  await see('Apólice emitida');

  const [, renewed] = policiesOf(sandbox.bank, marina);
  await see(String(renewed.id));
  // This assistance is the first benefit in the catalogue, which the Conforto plan includes.
  expect(renewed.assistances).toContain('Limpeza da caixa d’água');
  expect(renewed.starts).toEqual(current.ends);
  expect(renewed.coverages.map(({ name }) => name)).toContain('Quebra de vidros');
  const theft = renewed.coverages.find(({ name }) => name === 'Roubo e furto');
  // The two dates lie on both sides of the limit: on day 29 the policy already holds but theft
  // isn't covered yet, and on day 30 it is.
  const [early, late] = [29, 30].map((days) => shift(renewed.starts, days, 'd'));
  expect(() => checkCover(renewed, early)).not.toThrow();
  expect(() => checkCover(renewed, early, theft)).toThrow('só vale a partir de');
  expect(() => checkCover(renewed, late, theft)).not.toThrow();
  // The address typed after going back must have reached the insurer's quotation.
  expect(quotationsOf(marina)[0].email).toBe('casa@exemplo.com.br');

  expect(isRenewable(sandbox.bank, current)).toBe(false);
  const { infos } = await getPolicyCard({ id: current.id });
  expect(infos).toContainEqual({ title: 'Renovação', description: `Já feita, até ${dayText(renewed.ends)}` });
  // Once the renewed policy is ended, the old one can be renewed again, so the block depends on
  // the successor and isn't permanent.
  sandbox.bank.endPolicy(renewed);
  expect(isRenewable(sandbox.bank, current)).toBe(true);
});

test('a renewal goes on if the insurer has nothing to ask about the home, but not if it refuses to say', async () => {
  const { marina } = sandbox.bank.customers;
  // A refusal to list the questions differs from an empty list. Here the message is shown and the
  // button to go on is missing.
  gateway.at(homeOperations.consultChassiQuiz, answering(422, { error: 'Consulta indisponível' }));
  await enterInsurance('marina', 'HomeInsuranceRenewal', { proposalId: marina.policies[0].id });
  await see('Consulta indisponível');
  expect(screen.queryByText(/^Avançar$/i)).toBeNull();
  // An empty list is a valid answer. The screen is entered again so that the renewal starts
  // afresh.
  gateway.at(homeOperations.consultChassiQuiz, answering(200, []));
  await enterInsurance('marina', 'HomeInsuranceRenewal', { proposalId: marina.policies[0].id });
  await see('Seu seguro atual');
  await goOn();
  await screen.findByRole('radio', { name: /^Conforto: / });
  // Without questions there is nothing to save, so the insured object must not be edited.
  expect(gateway.sent(homeOperations.editInsuredObject)).toBe(0);
});

// The insurer may report an error with status 200, so the status alone can't decide.
test.each([200, 422])(
  "after a refusal with status %i the insurer's message is shown, even if a list was requested",
  async (status) => {
    await sandbox.logIn('marina');
    const text = 'CEP sem aceitação';
    const refusal = { quantidadeErro: 1, listaErro: [{ textoMensagemErro: text }] };
    // For consultRefusals this matters most: its reader turns a missing listaRecusa into an empty
    // list, so an unnoticed error would look like no reasons at all.
    for (const operation of [homeOperations.consultUnifiedPlans, homeOperations.includePaymentPlan, consultRefusals]) {
      gateway.at(operation, answering(status, refusal));
      // One body serves all three operations.
      const asked = operation({ textoLocalizarCotacao: 'L', nomeIdentificadorPlanoPagamento: 'P' });
      await expect(asked).rejects.toMatchObject({ message: text, bankText: text });
    }
  },
);

test('a renewal can be signed if there are no reasons against it, but not while the insurer refuses to say', async () => {
  await sandbox.logIn('marina');
  const pass = () => passRefusals({ textoLocalizarCotacao: 'L' });
  // The answer has no list at all, which is read as no reasons, so the result is true without a
  // dialog.
  gateway.at(consultRefusals, answering(200, {}));
  await expect(pass()).resolves.toBe(true);
  // A refused request must reject and not resolve to true.
  gateway.at(consultRefusals, answering(422, { error: 'Sistema em manutenção' }));
  await expect(pass()).rejects.toThrow('manutenção');
});

test('a policy that was renewed on another phone in the meantime is not renewed again', async () => {
  const marina = await sandbox.logIn('marina');
  const [renews] = marina.policies;
  // The quotation is opened while the policy can still be renewed. Issuing the successor directly
  // in the bank afterwards plays the part of the other phone.
  const { textoLocalizarCotacao } = await includeRenewal({ numeroApolice: renews.id });
  const { group, plan, coverages, assistances, premiums, payments } = renews;
  issuePolicy(sandbox.bank, marina, { group, plan, coverages, assistances, premiums, payer: payments.payer, renews });
  const chosen = { indicadorDebitoResponsabilidadeKovara: 'S', numeroDiaVencimento: 8 };
  const proposal = { ...chosen, textoLocalizarCotacao, numeroVersaoCotacao: 1, sequencialEnderecoCliente: 1 };
  // The check when opening has already passed, so this refusal must come from the signing itself.
  await expect(effectuateRenewal(proposal, '11223344')).rejects.toThrow('já foi renovada');
});
