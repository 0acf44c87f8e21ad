/*
 * Tests the sale of dental plans against the sandbox bank, from pure functions up to whole
 * purchases on the screen. Most tests log a sample customer in, replace some answers of the
 * gateway, and then check the screen, the requests sent or the bank's records. An answer set with
 * gateway.at stays until the same operation is passed without one. Proposal numbers such as 88001
 * are written out, so these tests rely on the sandbox numbering proposals from there.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { enterAddress, goOnTo, signInsurance } from '../testing';
import '@/bundles/qel-kovdental-qelapp';
import { BASE_BUNDLE, BUNDLES, KovApplicationContext } from '@/core/bundles';
import { shift } from '@/core/date/shift';
import { press, pressLabel, see, type } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, lostAfter, sandbox, withoutContent } from '@/journeys/testing';
import { pixCodeOf } from '@/payments/checkout/register/channels/sandbox';
import { charges, findCharge, payCharge } from '@/payments/checkout/register/sandbox';
import { chargeOfCode, checkPayable } from '@/pix/charges/record/sandbox';
import { audit } from '@/sandbox';
import { policiesOf, stateOf } from '../policies/sandbox';
import { dentalLookUp } from './address';
import { DENTAL_ITEMS } from './catalogue/sandbox';
import { DENTAL } from './constants';
import {
  deleteBeneficiary,
  getAddressByZipCode,
  getClientDetais,
  getClientProposal,
  getParcelOnSpot,
  listAddresses,
  listBeneficiaryByProposal,
  listParamsByGroup,
  listProposals,
  saveAddress,
  saveBeneficiary,
  saveProposal,
  signProposal,
} from './operations';
import { PAYMENT_FORMS, paymentOption, termsFor } from './payment/payment';
import { nextDependentCode, personRow, splitBeneficiaryTypes } from './people/people';
import { dentalSale } from './product';
import DentalProposalScreen from './proposal/DentalProposalScreen';
import { createProposal, filterPendingProposals, numberOf } from './proposal/proposal';

// Months count from 0, so the date is 31 January 2027, at 11:00.
prepareHome(new Date(2027, 0, 31, 11));

const { RESPONSIBLE, HOLDER, DEPENDENT } = DENTAL.BENEFICIARY_CODE;
/**
 * Finds the first item of each period, which is Cuidado Essencial, and gives all three the price
 * 30.10, so that differences in the results come from the period alone.
 */
const [monthly, annual, biannual] = ['Mensal', 'Anual', 'Bienal'].map((name) => ({
  ...(DENTAL_ITEMS.find(({ textoModalidadePagamento }) => textoModalidadePagamento === name) ?? DENTAL_ITEMS[0]),
  valorPremioDesconto: 30.1,
}));

test('dependants are numbered after the last one, and show which data is missing', () => {
  const listed = (...codes: number[]) => codes.map((codigoTipoBeneficiario) => ({ codigoTipoBeneficiario }));
  // Splits the list first, as the payer and the main insured person must not count as dependants.
  const nextAmong = (...codes: number[]) => nextDependentCode(splitBeneficiaryTypes(listed(...codes)).dependents);
  // With no dependants the next code is 3 + 1 = 4. After 5 and 7 it is 8: the gap at 6 isn't
  // filled.
  expect([nextAmong(RESPONSIBLE, HOLDER), nextAmong(RESPONSIBLE, HOLDER, 5, 7)]).toEqual([DEPENDENT + 1, 8]);
  expect(personRow({ codigoTipoBeneficiario: 11 })).toEqual({
    label: 'Nome Do Dependente',
    description: 'CPF\nData de nascimento',
  });
  // The CPF is a number and has lost its leading zero, so the row must pad it to eleven digits.
  const known = { textoNome: 'ANA DIAS', numeroCpf: 1234567890, dataNascimento: '01.02.2015' };
  expect(personRow({ codigoTipoBeneficiario: 11, ...known })).toEqual({
    label: 'Ana Dias',
    description: '012.345.678-90\n01/02/2015',
  });
});

test('the price includes everyone on the plan, and a monthly price is due on a day of each month', () => {
  // Two dependants and the main insured person make three people: 3 × 30.10 = 90.30.
  const options = [monthly, annual, biannual].map((plan) => paymentOption(plan, 2));
  expect(options.map(({ value, description }) => [value, description])).toEqual([
    ['R$ 90,30', 'Em 12 parcelas'],
    ['R$ 90,30', 'Comece a usar amanhã'],
    ['R$ 90,30', 'Comece a usar amanhã · 2 meses grátis'],
  ]);
  // Kov Pay isn't kept for a monthly plan: the form becomes the account, and day 31 becomes day 1.
  // Day 28 stays, and the annual plan keeps both Kov Pay and day 31.
  expect([termsFor(monthly, 'kovPay', 31), termsFor(monthly, 'account', 28), termsFor(annual, 'kovPay', 31)]).toMatchObject([
    { form: 'account', day: 1 },
    { day: 28 },
    { form: 'kovPay', day: 31 },
  ]);
});

test("proposals that need the customer's attention are neither open nor finished", () => {
  // State 1 is still open, and state 4 must be left out as well. The index only serves as a
  // proposal number.
  const states = [1, 2, 3, 4, 6, 7].map((codigoEstadoPropostaLista, numeroCotacaoLista) => ({
    codigoEstadoPropostaLista,
    numeroCotacaoLista,
  }));
  expect(filterPendingProposals(states).map((each) => each.codigoEstadoPropostaLista)).toEqual([2, 3, 6, 7]);
});

test.each([{}, { saida: { nmLgr: '   ', nmMun: '   ' } }])(
  'the answer %j means that there is no such postal code',
  async (body) => {
    await sandbox.logIn('marina');
    gateway.at(getAddressByZipCode, answering(200, body));
    // The search must not throw for such a body. An empty city is the sign that nothing was found.
    expect((await dentalLookUp.find('99999-999')).textoMunicipioEndereco).toBe('');
  },
);

test('a customer who starts a gift and then buys the plan for themselves is the one insured', async () => {
  await sandbox.logIn('marina');
  const client = await getClientDetais();
  const gift = await createProposal({ plans: [monthly], client, isGift: true });
  const { responsible } = gift.people ?? {};
  // The payer's record is reused with the code of the main insured person. Name and CPF are
  // replaced in the next step, so the gift now belongs to somebody else.
  const someone = { ...responsible, codigoTipoBeneficiario: DENTAL.BENEFICIARY_CODE.HOLDER, textoTipoBeneficiario: 'Titular' };
  await saveBeneficiary({ numeroCotacao: numberOf(gift), ...someone, textoNome: 'CLARA LIMA', numeroCpf: 93541134780 });
  // The earlier draft is passed in, so the same proposal goes on instead of a second one being
  // opened.
  const own = await createProposal({ ...gift, plans: [monthly], client });
  const holder = { numeroCpf: client.numeroCpfCliente };
  expect(own).toMatchObject({ quotation: { numeroCotacao: numberOf(gift) }, people: { holder } });
  // The company's list is checked too, because a correct draft alone wouldn't show that the other
  // person was replaced there.
  expect(await listBeneficiaryByProposal({ numeroCotacao: numberOf(own) })).toContainEqual(
    expect.objectContaining({ ...holder, textoTipoBeneficiario: 'Titular' }),
  );
});

test('a new proposal has nobody to ask for; if the company refuses to list proposals, or who is in one, none is added a second time', async () => {
  await sandbox.logIn('marina');
  const client = await getClientDetais();
  const start = () => createProposal({ plans: [monthly], client });
  // Status 422 has two meanings here, told apart by the message. This one stands for an empty
  // list, so the sale goes on; the one about maintenance must stop it.
  gateway.at(PEOPLE, answering(422, { error: 'Nenhum beneficiário encontrado' }));
  expect(await start()).toMatchObject({ people: { holder: { numeroCpf: client.numeroCpfCliente } } });
  for (const operation of [listProposals, PEOPLE]) {
    gateway.at(operation, answering(422, { error: 'Sistema em manutenção' }));
    await expect(start()).rejects.toThrow('manutenção');
    // Restores the normal answer, so that the next round fails because of its own operation alone.
    gateway.at(operation);
  }
  // Three starts, two of them refused, must leave a single open proposal.
  expect(await listProposals({ indicadorEmAberto: true })).toHaveLength(1);
  expect(gateway.sent(saveBeneficiary)).toBe(2); // the holder and who pays
});

test('the plan for children is bought for a child, not for the customer', async () => {
  await sandbox.logIn('marina');
  const client = await getClientDetais();
  const junior = DENTAL_ITEMS.find(
    ({ codigoItemComercializacaoLista }) => codigoItemComercializacaoLista === DENTAL.PLAN_CODE.Junior,
  );
  const gift = await createProposal({ plans: junior && [junior], client, isGift: true });
  // Code 2 comes after the spread on purpose: it turns the payer's data into a record of the main
  // insured person, whose age is what counts.
  const save = (dataNascimento: string) =>
    saveBeneficiary({ numeroCotacao: numberOf(gift), ...gift.people?.responsible, codigoTipoBeneficiario: 2, dataNascimento });
  await expect(save('14/08/1991')).rejects.toThrow('até 12 anos');
  // Counting back from the current year keeps the child at seven or eight, whatever the date of
  // the clock.
  await save(`10/05/${new Date().getFullYear() - 8}`);
});

/**
 * Used by the test above as well. That works because the test's function runs after the whole
 * module has been evaluated.
 */
const PEOPLE = { path: listBeneficiaryByProposal.path.replace('{numeroCotacao}', '88001') };

/**
 * Expects the form for a person to be open, and leaves it by saving. It serves for dependants as
 * well as for the main insured person of a gift.
 */
async function enterClara() {
  await type('Nome completo', 'clara lima');
  await type('CPF', '93541134780');
  await type('Data de nascimento', '01022015');
  await press('Feminino');
  await type('Nome da mãe', 'Ana Lima');
  await press('Salvar');
}

test("a customer whose gender has an unknown code is asked for it, stays on a step that can't be saved, and pays for a year by Pix", async () => {
  // Two texts for the same plan, with the lower code listed last. The card must show "Texto 1", so
  // the position in the list doesn't decide.
  const texts = [8, 1].map((codigoParametro) => ({
    codigoParametro,
    valorParametro: String(DENTAL.PLAN_CODE.Essencial),
    textoDescricaoParametro: `Texto ${codigoParametro}`,
  }));
  gateway.at(listParamsByGroup, answering(200, { listaParametro: texts }));
  gateway.at(getClientDetais, async (pass) => {
    const reply = await pass();
    // Replacing a string changes the first match only, so the code is put at the start of the
    // outer object and the rest of the real answer stays.
    return { ...reply, text: reply.text.replace('{', '{"codigoSexo":1,') };
  });
  const bento = await enterBundle(BUNDLES.DENTAL, () => sandbox.logIn('bento'), 'DentalPlanQuote');
  await see('Texto 1');
  await press(/^Cuidado Social/);
  await press(/^Avançar$/i);
  // Code 1 isn't the "M" of the registration, so the gender is asked before the next step appears.
  await press('Masculino');
  await see('Quem vai usar o plano?');
  await press('Adicionar dependente');
  await enterClara();
  await see('Clara Lima');
  // Somebody else can take her place.
  await press('Clara Lima');
  // The same dependant is edited, not a new one added: the row must show the new CPF afterwards.
  await type('CPF', '39053344705');
  await press('Salvar');
  await see(/390\.533\.447-05/);
  await press('Clara Lima');
  await press('Remover dependente');
  await waitFor(() => expect(screen.queryByText('Clara Lima')).toBeNull());
  // Only the company knows what identifies her.
  expect(gateway.lastTo(deleteBeneficiary)).toMatchObject({ textoNome: 'clara lima', numeroCpf: 39053344705 });
  await press('Adicionar dependente');
  // Without the list, nobody knows whose place the next dependant would take, and for how many people the customer would sign.
  gateway.at(PEOPLE, answering(503));
  await enterClara();
  // Both buttons depend on the list, so either one must end in a message that has to be closed.
  for (const next of ['Adicionar dependente', /^Avançar$/i]) {
    await press(next);
    await press(/^OK$/i);
  }
  gateway.at(PEOPLE);

  await goOnTo('Telefone');
  // The company's own message must appear, and the customer must stay on the contacts step. Once
  // the answer is normal again, the same button leads on to payment.
  gateway.at(saveBeneficiary, answering(422, { error: 'Fora do ar' }));
  await goOnTo('Fora do ar');
  await press(/^OK$/i);
  expect(screen.queryByText('Como você quer pagar?')).toBeNull();
  gateway.at(saveBeneficiary);
  await goOnTo('Como você quer pagar?');
  await pressLabel('Dia 10');
  // Choosing the period after the day must not reset the day.
  await press(/^Mensal/);
  expect(screen.getByLabelText('Dia 10').getAttribute('aria-checked')).toBe('true');
  await press(/^Anual/);
  await see('Nos planos anuais você pode pagar com Pix.');
  await press('Kov Pay');
  await goOnTo('Clara Lima');

  // The answer to saving has no body, so the new address number has to come from the list of
  // addresses.
  gateway.at(saveAddress, withoutContent);
  await press(/^Rua 12 Norte/);
  await enterAddress();
  // Reads the number of the address just added, the last in the list, to compare it with the one
  // stored for the payer.
  const codigoEndereco = (await listAddresses()).at(-1)?.numeroSequencialEndereco;
  // Changing the address leads back through payment, and the payer must be saved again with the
  // new address.
  await goOnTo('Como você quer pagar?');
  await goOnTo('Clara Lima');
  expect(await listBeneficiaryByProposal({ numeroCotacao: 88_001 })).toContainEqual(
    expect.objectContaining({ codigoTipoBeneficiario: DENTAL.BENEFICIARY_CODE.RESPONSIBLE, codigoEndereco }),
  );
  await press(/^Li e aceito/);
  // Two people for twelve months at 19.90 make 477.60. The \s also matches a non-breaking space
  // after the currency sign.
  await press(/^Contratar por R\$\s477,60/);
  gateway.at(getParcelOnSpot, answering(500, {}));
  // The answer to signing fails, yet the policy must exist afterwards, waiting for its first
  // instalment.
  gateway.at(saveProposal, lostAfter);
  await signInsurance();
  await see(/^Não foi possível consultar o pagamento da primeira parcela/);
  gateway.at(getParcelOnSpot);
  await see('Pagar agora');
  await see('Falta pagar a primeira parcela');
  // A function, not a value, because the policies are read again after the payment.
  const dental = () => policiesOf(sandbox.bank, bento).filter(({ group }) => group === 'dental');
  expect(dental().map((policy) => stateOf(policy, sandbox.bank.clock.now()).word)).toEqual(['Falta pagar a primeira parcela']);
  // Time passes between signing and paying, so that the last check shows the start following the
  // payment: it is one day after paidOn.
  sandbox.bank.clock.advance(20);

  const [{ number }] = charges(sandbox.bank).filter(({ name }) => name === 'Plano dental Cuidado Social');
  payCharge(sandbox.bank, { charge: findCharge(sandbox.bank, number), kind: 'PIX', from: { account: bento.accounts[0] } });
  await see('Plano dental contratado');
  // Premiums are in cents, so 47_760 is the 477.60 from the button. Nothing is awaited once the
  // charge is paid.
  expect(dental()).toMatchObject([
    { plan: 'Cuidado Social', premiums: [47_760], awaits: undefined, people: ['Bento Siqueira Lima', 'Clara Lima'] },
  ]);
  // The sale says: "Comece a usar amanhã".
  expect(dental()[0].payments.list).toMatchObject([{ paidOn: shift(dental()[0].starts, -1, 'd') }]);
});

test("whoever has just signed isn't told that something has failed, even if the proposal can't be loaded", async () => {
  await sandbox.logIn('marina');
  gateway.at(getClientProposal, answering(500));
  // The screen gets just what it needs from navigation: a listener that can be removed, and the
  // parameters. The price can be shown because it comes from these, not from the proposal that
  // fails to load.
  const props = { navigation: { addListener: () => () => {} }, route: { params: { numeroCotacao: 88_001, price: 'R$ 30,10' } } };
  render(<DentalProposalScreen {...(props as any)} />);
  await see('Em processamento');
  await see('R$ 30,10');
});

test("the first instalment can be reached even if its state has a code that isn't known", async () => {
  await sandbox.logIn('marina');
  gateway.at(getClientProposal, answering(200, { codigoEstadoProposta: 93 }));
  // Neither 93 nor 95 is among the constants. The button must appear all the same, or the customer
  // couldn't get to the payment.
  gateway.at(getParcelOnSpot, answering(200, { codigoEstadoParcela: 95, numeroSolicitacaoParcela: 7 }));
  const props = { navigation: { addListener: () => () => {} }, route: { params: { numeroCotacao: 88_001 } } };
  render(<DentalProposalScreen {...(props as any)} />);
  await see('Ver pagamento');
});

test("customers without an account see what a plan costs a year, because they can't pay monthly", async () => {
  await enterBundle(BUNDLES.DENTAL, () => sandbox.logIn('rafael'), 'DentalPlanQuote');
  // 12 × 29.90 = 358.80 is the annual price of this card. The next step names 12 × 59.90 = 718.80,
  // the price of Cuidado Absoluto.
  await screen.findByRole('radio', { name: /^Cuidado Essencial: R\$\s358,80, no plano anual/ });
  // The suggested plan is another one.
  await goOnTo(/^Cada dependente acrescenta R\$\s718,80 no plano anual\.$/);
});

/** Returns the charge with which the plan is paid. */
async function signAnnualPlan() {
  const client = await getClientDetais();
  // The first annual item is Cuidado Essencial. As find may return nothing, the type makes the
  // later uses of plan optional.
  const plan = DENTAL_ITEMS.find((item) => item.codigoModalidadePagamento === DENTAL.PAYMENT_PERIODS.ANNUAL);
  const { quotation, people } = await createProposal({ plans: plan && [plan], client });
  const numeroCotacao = numberOf({ quotation });
  // The payer is saved with an address and a phone before signing, as the contacts step would do
  // it.
  await saveBeneficiary({ numeroCotacao, ...people?.responsible, codigoEndereco: 1, numeroTelefone: 999990000 } as any);
  const { codigoFormaPagamento: codigoFormaPagamentoCotacao } = PAYMENT_FORMS.kovPay;
  const signed = { ...quotation, valorPremio: plan?.valorPremioDesconto, codigoFormaPagamentoCotacao };
  // Saving without a password must be refused before the same quotation is signed with one.
  await expect(saveProposal(signed as any)).rejects.toThrow('Informe sua senha');
  await signProposal(signed as any, '11223344');
  // Takes the last charge in the bank's list, so no other charge may be made between signing and
  // this line.
  return charges(sandbox.bank).slice(-1)[0];
}

test.each(['rafael', 'marina'] as const)(
  '%s cancels and gets the money back on the card that paid, with or without an account',
  async (name) => {
    const { bank, logIn } = sandbox;
    const customer = await logIn(name);
    const [card] = customer.cards;
    const charge = await signAnnualPlan();
    // Must be read before the payment, because the same card object is changed by it and by the
    // cancellation.
    const before = card.available;
    payCharge(bank, { charge, kind: 'CRT', from: { card } });
    expect(card.available).toBeLessThan(before);
    bank.cancelPolicy(policiesOf(bank, customer).filter(({ group }) => group === 'dental')[0]);
    expect(card.available).toBe(before);
  },
);

test('no two customers have plans with the same number', async () => {
  for (const name of ['rafael', 'marina'] as const) {
    await sandbox.logIn(name);
    // Both customers sign in the same bank, where equal policy numbers would clash. The audit must
    // then have nothing to report.
    await signAnnualPlan();
  }
  expect(audit(sandbox.bank)).toEqual([]);
});

test('nobody pays with a Pix code copied before for a plan that has been cancelled since', async () => {
  const { bank, logIn } = sandbox;
  await logIn('marina');
  const code = pixCodeOf(bank, await signAnnualPlan());
  // Looks the charge up afresh on each call. A code that leads to no charge fails the test at
  // once, so it can't pass for a refusal.
  const pay = () => checkPayable(bank, chargeOfCode(bank, code) ?? expect.unreachable());
  // Must succeed first: it shows that the later refusal comes from the time that has passed, not
  // from a wrong code.
  pay();
  bank.clock.advance(31);
  expect(pay).toThrow('Esta cobrança foi cancelada');
});

test('for a gift, the customer first names the person who uses the plan, and then starts with an empty form for a dependant', async () => {
  await enterBundle(BUNDLES.DENTAL, () => sandbox.logIn('marina'), 'DentalPlanQuote');
  await press('Contratar para outra pessoa');
  await see('Para quem é o plano?');
  await goOnTo('Quem é o titular do plano?');
  // Here the form is for the main insured person, whose data must not turn up in the next form.
  await enterClara();
  await press('Adicionar dependente');
  await see('Quem é o dependente?');
  // The four text fields are name, CPF, date of birth and the mother's name. The gender is a
  // choice, so it isn't among them.
  expect(screen.getAllByRole<HTMLInputElement>('textbox').map(({ value }) => value)).toEqual(['', '', '', '']);
});

test("a proposal that was completed elsewhere isn't changed, and the next sale starts a new one", async () => {
  const begin = async () => {
    await enterBundle(BUNDLES.DENTAL, () => sandbox.logIn('marina'), 'DentalPlanQuote');
    await see(/^Cuidado Essencial/);
    await goOnTo('Quem vai usar o plano?');
  };
  await begin();
  await goOnTo('Telefone');
  const first = getClientProposal.path.replace('{numeroCotacao}', '88001');
  // State 4 isn't the cold state 1, so the proposal can no longer be changed. The answer stays in
  // place until the end of the test.
  gateway.at({ path: first }, answering(200, { codigoEstadoProposta: 4 }));
  // Counted before going on, so that the comparison below shows that no person was sent to the
  // completed proposal.
  const saved = gateway.sent(saveBeneficiary);
  await goOnTo('A proposta atual já foi contratada.');
  await press(/^OK$/i);
  // Closing the message must also leave the dental bundle, not just the step.
  await waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));
  expect(gateway.sent(saveBeneficiary)).toBe(saved);

  await begin();
  // The newest draft must have the next number, since 88001 still counts as completed.
  expect(Object.values(dentalSale.flow.drafts.getState()).at(-1)?.quotation?.numeroCotacao).toBe(88_002);
});
