/*
 * Tests the purchase of home insurance through its screens, and some operations on their own, with
 * answers that are missing, incomplete, late or refused. The gateway sets how an operation
 * answers, and the sandbox behind it keeps the quotations that the tests inspect. The longer tests
 * follow the order of the steps, since each screen depends on what the previous ones saved.
 */
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { renewAnswers } from '@/core/query';
import { field, press, pressLabel, see, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, rewritten, sandbox, without } from '@/journeys/testing';
import { type PropertyDraft, readQuotation } from '../property/draft';
import { saveOwners } from '../property/object/owners';
import { loadAccounts } from '../property/payment';
import { quotationsOf } from '../property/register/sandbox';
import { enterInsurance, goOn, goOnTo, prepareInsurance } from '../testing';
import { homeOperations } from './operations';

prepareInsurance();

test.each(['getSavingsAccount', 'consultUserCreditCards'] as const)(
  '%s may answer nothing instead of an empty list',
  async (name) => {
    await sandbox.logIn('marina');
    // A 200 without a body must be read as an empty list, so callers can go through the result
    // without a check.
    gateway.at(homeOperations[name], answering(200));
    expect(await homeOperations[name]()).toEqual([]);
  },
);

test('an owner is added once, even if the answer gets lost and the customer tries again', async () => {
  const marina = await sandbox.logIn('marina');
  const quotation = await readQuotation(await homeOperations.includeQuotation());
  // Only the quotation and an insured object with an id are filled in, which is enough for saving
  // owners; the cast covers the rest of the draft.
  const draft = { ...quotation, currentInsuredObject: { id: '1' } } as PropertyDraft;
  // The changes are written straight into the draft, so the second run sees what the first one
  // kept.
  const save = () => saveOwners(homeOperations, draft, (changes) => Object.assign(draft, changes), [1]);
  // The insurer adds the owner, but the answer never arrives. The first save therefore fails
  // although its work was done.
  gateway.at(homeOperations.includeBeneficiary, lostAfter);
  await expect(save()).rejects.toThrow();
  await save();
  // The owners are counted in the sandbox, because the draft couldn't show a duplicate at the
  // insurer.
  expect(quotationsOf(marina).at(-1)?.owners).toHaveLength(1);
});

test('whoever chooses an insured home learns that at once, and can insure another one', async () => {
  await enterInsurance('marina', 'HomeInsuranceQuote');
  await see(/^SQS 116/);
  await goOnTo('Como é o imóvel?');
  await press('Apartamento');
  await press('Alvenaria');
  await goOn();
  // The message appears right after the questions, before a plan is chosen.
  await see(/^Você já tem este seguro/);
  await press('OK');
  await pressLabel('Voltar');
  await press(/^Avenida Paulista/);
  // After the change of address the questions aren't answered again, so the earlier answers must
  // still be there.
  await goOnTo('Como é o imóvel?');
  await goOnTo('Escolha o seu plano');

  // Choosing the complete plan with its button also counts as choosing that plan.
  const tags = vi.spyOn(AnalyticsCentral.getInstance(), 'sendAdjustEventWithToken');
  // The tokens are recorded from here on, so those of earlier screens don't count. Essencial sends
  // srpla1; the button sends its own srtot1 and then srpla3 for the complete plan.
  await press(/^Essencial/);
  await press(/^Ver plano/);
  expect(tags.mock.calls.map(([token]) => token)).toEqual(['srpla1', 'srtot1', 'srpla3']);
});

test('a quote needs neither an answer about what it insured before, nor terms of plans, nor ids of owners, nor a list of accounts, and finds the number of a new address in the list', async () => {
  // The lookup of an existing insured object fails at first. The other replacements stay in place
  // for the rest of the flow and only leave out data that it can do without.
  gateway.at(homeOperations.consultInsuredObject, answering(422, { error: 'Sistema em manutenção' }));
  gateway.at(homeOperations.consultUnifiedPlans, without('listaDesconto', 'listaPeriodicidade'));
  gateway.at(homeOperations.includeBeneficiary, without('nomeIdentificadorBeneficiario'));
  gateway.at(homeOperations.includeAddress, without('dados'));
  gateway.at(homeOperations.listDebitAccounts, answering(404));
  await enterInsurance('marina', 'HomeInsuranceQuote');
  await press(/^Avenida Paulista/);
  await goOnTo('Como é o imóvel?');
  await press('Apartamento');
  await press('Alvenaria');
  await goOnTo('Sistema em manutenção');
  await press(/^OK$/i);
  // While it is unknown whether an insured object exists, none may be created.
  expect(gateway.sent(homeOperations.includeInsuredObject)).toBe(0);
  // Answers that there is none until one has been sent, and from then on lets the sandbox answer,
  // so the new object can be found.
  gateway.at(homeOperations.consultInsuredObject, (pass) =>
    gateway.sent(homeOperations.includeInsuredObject) ? pass() : answering(200, {})(pass),
  );
  await goOn();
  await screen.findByRole('radio', { name: /^Conforto: R\$/ });
  await goOnTo('De quem é o que será segurado?');
  await goOnTo('Endereço de correspondência');
  // The bank may write a street in its own way.
  const abbreviated = (name: string, value: unknown) => (name === 'textoLogradouro' ? `AV ${value}`.toUpperCase() : value);
  // The list returns streets in capitals and with AV in front. As adding an address brings back no
  // dados, the new one must be recognised in this list despite the different spelling.
  gateway.at(homeOperations.consultListUserAddress, rewritten(abbreviated));
  await press('Endereço de correspondência');
  await press('Adicionar endereço');
  await type('CEP', '01310-100');
  await type('Número', '1000');
  await press('Salvar');
  await goOnTo('Como você quer pagar?');
  // Both methods must offer a source. The account has to appear even though the list of debit
  // accounts answers 404.
  for (const [name, source] of [
    ['Cartão de crédito', /^VISA/],
    ['Débito em conta corrente', '1234-5 / 45678-9'],
  ] as const) {
    await press(name);
    await see(source);
  }
  // The array must match in length too, so exactly one account is expected.
  expect(await loadAccounts(homeOperations)).toMatchObject([{ label: '1234-5 / 45678-9' }]);
});

test("a home can be insured if the customer's addresses and phones can't be loaded, because both can be typed", async () => {
  // With both lists unavailable, the address and the phone have to be typed by hand.
  gateway.at(homeOperations.consultListUserAddress, answering(503));
  gateway.at(homeOperations.servicePhones, answering(503));
  await enterInsurance('marina', 'HomeInsuranceQuote');
  await type('CEP', '01310-100');
  await type('Número', '1000');
  // If the list can be loaded later, it doesn't take the place of what the customer has typed.
  gateway.at(homeOperations.consultListUserAddress);
  // Asks for the answers again now that the address list works, which could replace the form with
  // the list.
  await act(renewAnswers);
  expect(((await field('Número')) as HTMLInputElement).value).toBe('1000');
  await goOnTo('Como é o imóvel?');
  await press('Apartamento');
  await press('Alvenaria');
  await goOnTo('Escolha o seu plano');
  // A gift that the insurer refuses can be left out.
  gateway.at(homeOperations.choosePremiumBenefit, answering(422, { error: 'Benefício esgotado' }));
  await goOnTo('Benefício esgotado');
  await press('OK');
  await press('Nenhum');
  await goOnTo('De quem é o que será segurado?');
  // The phones are still unavailable at the contacts step, so a message appears in their place,
  // but a new number can be added and used.
  await goOnTo(/^Não foi possível consultar/);
  await press('Celular');
  await type('Celular com DDD', '(61) 98765-0001');
  await press('Salvar');
  await see('(61) 98765-0001');
  await goOnTo('Como você quer pagar?');
});
