/*
 * Plays whole policy changes and cancellations through the screens against the sandbox bank, then
 * checks both what the customer reads and what the bank holds. Most journeys start with
 * `enterInsurance`, press labels as a customer would, sign where a signature is asked for, and end
 * with a look at policies, premiums or account entries. `gateway.at` sets the answer to one kind
 * of request, for the cases in which the insurer confirms without a message, fails or leaves
 * something out. A few tests call the readers and version rules directly. Amounts in code are in
 * cents, so 3290 is read on the screen as R$ 32,90.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type AccountRecord, loadClients } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { field, press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, withoutContent } from '@/journeys/testing';
import { dayText, writeMoney } from '@/sandbox';
import { issuePolicy, policiesOf } from '../policies/sandbox';
import { fetchKinshipDegrees } from '../quote/beneficiaries/operations';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import {
  cancelInsurance,
  fetchCancellationReasons,
  fetchContractChassis,
  includeEndorsement,
  readReasons,
} from './cancellation/operations';
import { fetchRegistrationData, updateRegistrationData } from './data/operations';
import { dataOf } from './data/sandbox';
import { done } from './sandbox';
import { cancellationVersionOf, dataVersionOf, maySelfCancel, menuOf, partiesVersionOf } from './versions';

prepareInsurance();

// Each row pairs a pilot list with six results, in the order of the `expect` below: the menus for
// vida, residencial and empresarial, the data version for empresarial, the cancellation version
// for residencial, and whether empresarial may cancel by itself. The third row lists both the V2
// and V3 life pilots and expects "vida-v3", so the newer one has to win.
test.each([
  [[], ['vida', 'residencial-sem-piloto', 'empresarial', 'v2', 'v1', false]],
  [['ENDOSSOS_VIDA_V2'], ['vida-v2', 'residencial-sem-piloto', 'empresarial', 'v2', 'v1', false]],
  [
    ['ENDOSSOS_VIDA_V2', 'ENDOSSOS_VIDA_V3', 'ENDOSSOS_RESIDENCIAL_V3'],
    ['vida-v3', 'residencial-v3', 'empresarial', 'v2', 'v3', false],
  ],
  [
    ['ENDOSSOS_EMPRESARIAL_V3', 'ENDOSSO_CANCELAMENTO_EMPRESARIAL'],
    ['vida', 'residencial-sem-piloto', 'empresarial', 'v3', 'v1', true],
  ],
])('the pilots determine menus and versions: %j', async (pilots: string[], chosen) => {
  await loadClients();
  // Only the pilot list is filled in, hence the cast. A rule that came to read another part of the
  // account would find it undefined here.
  KovUser.account = { pilotList: pilots } as unknown as AccountRecord;
  expect([
    ...['vida', 'residencial', 'empresarial'].map(menuOf),
    dataVersionOf('empresarial'),
    cancellationVersionOf('residencial'),
    maySelfCancel('empresarial'),
  ]).toEqual(chosen);
  // This doesn't depend on any pilot.
  expect(partiesVersionOf('empresarial')).toBe('v2');
  // The user is shared by the whole module, so these pilots would otherwise still be set when the
  // next row starts.
  KovUser.clear();
});

// The plain form has `listaMotivos` with `texto`, the described one has `motivos.itens` with
// `etiqueta` and its title inside `tela.cabecalho`. Both must end as the same object, so that the
// screen needn't know which version has answered.
test('reasons are read correctly from both a plain response and a described screen', () => {
  const reasons = { title: 'Por quê?', reasonListTitle: 'Motivos', reasonList: [{ value: 3, label: 'Outro' }] };
  expect(readReasons({ titulo: 'Por quê?', tituloListaMotivos: 'Motivos', listaMotivos: [{ id: 3, texto: 'Outro' }] })).toEqual(
    reasons,
  );
  const tela = { cabecalho: { titulo: 'Por quê?' } };
  expect(readReasons({ tela, motivos: { etiqueta: 'Motivos', itens: [{ id: 3, etiqueta: 'Outro' }] } })).toEqual(reasons);
});

test('a home policy gets a new e-mail address, and cancelling it returns part of the premium', async () => {
  const marina = await enterInsurance('marina', 'InsurancePolicyScreen', { proposalId: 410_000, product: 'residencial' });
  await press('Alterar ou cancelar');
  await press(/^Dados cadastrais/);
  await see('Telefone');
  await see('Endereço de correspondência');
  // The row to press is labelled with the current address itself.
  await press(marina.email ?? '');
  await type('E-mail', 'marina');
  await press('Salvar');
  await see('O e-mail é inválido');
  await type('E-mail', 'marina@nova.com.br');
  // The spy starts after the rejected "marina", so it records just the requests from the valid
  // address onwards.
  const handled = vi.spyOn(sandbox.bank, 'handle');
  // An answer without content has no `mensagem`, so `writeOutcome` falls back to "Sua alteração
  // foi feita.", the text expected below. The bank still handles the request, as the new address
  // and the recorded body show.
  gateway.at(updateRegistrationData, withoutContent);
  await press('Salvar');
  await signInsurance();
  await see('Sua alteração foi feita.');
  await press(/^Entendi$/i);
  await see('marina@nova.com.br');
  const sent = handled.mock.calls.find(([{ url }]) => url.endsWith('/residencial/410000/cadastral/email'));
  expect(sent?.[0].text).toBe('{"email":"marina@nova.com.br"}');
  // All other data are what the bank knows, also if they have changed since the policy was first looked at.
  marina.phone = '61988887777';
  // The e-mail comes from the change made above, while the phone is the one just set on the
  // customer. A change must therefore not freeze the fields that it didn't touch.
  const { listEmails, listPhone } = dataOf(marina, policiesOf(sandbox.bank, marina)[0]);
  expect([listEmails[0].email, listPhone[0].telefone]).toEqual(['marina@nova.com.br', '61988887777']);
  (await field('Voltar')).click();
  await see('Alterações feitas');

  // The contract lookup fails with 422, and the cancellation must still offer its reasons and the
  // refund.
  gateway.at(fetchContractChassis, answering(422, { error: 'Contrato não localizado' }));
  await enterInsurance('marina', 'InsuranceCancellationScreen', { proposalId: 410_000, product: 'residencial' });
  await see(/^Se você cancelar hoje, recebe R\$ 16,/);
  await press('Outro motivo');
  // The savings account has the same number as the current account.
  const savings = marina.accounts.find(({ variation }) => variation);
  await press('Poupança');
  await press('Cancelar seguro');
  await signInsurance();
  // The variation is what tells the savings account from the current account here, as both have
  // the number 45678-9.
  await see(/^Seguro cancelado. Você recebe R\$ 16,.* na conta 45678-9, variação 51/);
  expect(policiesOf(sandbox.bank, marina)).toEqual([]);
  // The refund has to be the latest entry of the savings account that was chosen, not of the
  // account that usually pays.
  expect(savings?.entries.at(-1)).toMatchObject({ description: 'Devolução Seguro residencial' });
  await see(/^Terminou em/);
});

test('a life policy gets new beneficiaries and a single payment, and ends after a confirmation', async () => {
  const { marina } = sandbox.bank.customers;
  // Nobody has been named.
  const heirs = { nomeBeneficiarioContrato: 'Herdeiros Legais', codigoParentesco: '99', numeroCpfBeneficiario: '' };
  const beneficiaries = [
    { ...heirs, codigoNivelParentescoBeneficiarioContrato: 'Outros', percentualParticipacaoBeneficiarioContrato: 100 },
  ];
  // Twelve monthly premiums of R$ 32,90. The first counts as paid, which leaves the eleven that
  // the periodicity screen offers.
  const covers = { plan: 'Família', coverages: [], assistances: [], premiums: Array(12).fill(3290) };
  const terms = { group: 'vida', ...covers, beneficiaries };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, payer: { account: marina.accounts[0] } });
  const policyKey = { proposalId: policy.id, product: 'vida' };

  await enterInsurance('marina', 'EndorsementMenuScreen', policyKey);
  await press(/^Beneficiários/);
  for (const name of ['Ana Alves', 'Rui Alves']) {
    await press('Adicionar beneficiário');
    await type(/^Nome completo/, name);
    await press(/^Parentesco/);
    await press('Filho(a)');
    await press('Salvar');
    // The form must be gone before the next round, which looks for the same labels again.
    await waitFor(() => expect(screen.queryByText('Salvar')).toBeNull());
  }
  await press(/^Avançar$/i);
  // Nobody enters a share: two beneficiaries are given 50% each, which makes up the 100%.
  await see('Total 100%');
  await press(/^Avançar$/i);
  await press('Alterar beneficiários');
  await signInsurance();
  await see('Beneficiários alterados');
  expect(policy.beneficiaries).toMatchObject([
    { nomeBeneficiarioContrato: 'Ana Alves', percentualParticipacaoBeneficiarioContrato: 50 },
    { nomeBeneficiarioContrato: 'Rui Alves', percentualParticipacaoBeneficiarioContrato: 50 },
  ]);
  await press('Voltar ao seguro');

  await press(/^Periodicidade/);
  // Index 1 is the first payment still open, since index 0 has been paid. Its date must stay the
  // same when the eleven payments become one.
  const next = dayText(policy.payments.list[1].date);
  await see('11x R$ 32,90');
  await see(`A partir de ${next}`);
  await press('De uma vez');
  await press('Alterar');
  await signInsurance();
  await see(new RegExp(`^Agora é 1x R\\$ 361,90, em ${next}`));
  // The paid premium stays as it was and only the open ones are merged: 11 × 3290 = 36_190.
  expect(policy.premiums).toEqual([3290, 36_190]);
  await press(/^Entendi$/i);

  await press(/^Cancelar seguro/);
  await see('Antes de cancelar');
  await press('Cancelar seguro');
  // The empty answer is set before the last press, the one that confirms. No signature follows,
  // unlike in the other cancellations.
  gateway.at(includeEndorsement, withoutContent);
  await press('Cancelar seguro');
  await see('O seguro foi cancelado.');
  expect(policiesOf(sandbox.bank, marina)).not.toContain(policy);
});

test("a life policy's contacts and beneficiaries can be changed even if the insurer's lists can't be loaded", async () => {
  const marina = await sandbox.logIn('marina');
  const ana = {
    nomeBeneficiarioContrato: 'Ana Alves',
    codigoParentesco: '1',
    codigoNivelParentescoBeneficiarioContrato: 'Filha',
  };
  const terms = { group: 'vida', plan: 'Família', coverages: [], assistances: [], premiums: [3290] };
  const policy = issuePolicy(sandbox.bank, marina, {
    ...terms,
    beneficiaries: [{ ...ana, percentualParticipacaoBeneficiarioContrato: 100 }],
    payer: { account: marina.accounts[0] },
  });
  // Both lists fail before the first screen opens. The contact can still be typed and signed, and
  // the beneficiary can still be opened and removed, because neither needs the list to go on.
  gateway.at(fetchRegistrationData, answering(404));
  gateway.at(fetchKinshipDegrees, answering(503));
  await enterInsurance('marina', 'EndorsementMenuScreen', { proposalId: policy.id, product: 'vida' });
  await press(/^Dados cadastrais/);
  await press(/^E-mail/);
  await type('E-mail', 'marina@nova.com.br');
  await press('Salvar');
  await signInsurance();
  await see(/^Os dados da sua apólice foram alterados/);
  await press(/^Entendi$/i);
  expect(dataOf(marina, policy).listEmails[0].email).toBe('marina@nova.com.br');
  (await field('Voltar')).click();

  await press(/^Beneficiários/);
  await press(/^Ana Alves/);
  await press('Remover beneficiário');
  // Ana was the only one named, so removing her leaves nobody and the screen has to explain what
  // that means.
  await see(/^Se você não indicar ninguém/);
});

test('a company sees who is paid and how it pays; outside the pilot a person can cancel the policy', async () => {
  const key = { proposalId: 409_999, product: 'empresarial' };
  await enterInsurance('aurora', 'PolicyDataScreen', key);
  await see('Agência e conta para débito');
  await enterInsurance('aurora', 'InsuredPartiesScreen', key);
  await see('Padaria Aurora Ltda');
  // Without the cancellation pilot `maySelfCancel` is false for this product, as in the first
  // table, so the screen gives a phone number in place of the reasons.
  sandbox.bank.customers.aurora.pilots = [];
  await enterInsurance('aurora', 'InsuranceCancellationScreen', key);
  await see('0800 000 0237');
});

// Each row has a screen, the path of the request that it makes, an incomplete answer to it, and
// the text that must still appear. An empty menu leads to the insurer's contact, a list without
// entries to a note about contacts, and an empty list of reasons to the call centre.
test.each([
  ['EndorsementMenuScreen', 'v1/endossos/409999/menu/empresarial', { tela: {}, itens: [] }, 'Falar com a seguradora'],
  ['PolicyDataScreen', 'v3/endossos/empresarial/409999/cadastral', { listas: [{ tipo: 'listPhone' }] }, /não tem contatos/],
  [
    'InsuranceCancellationScreen',
    'v1/endossos/empresarial/409999/cancelamento/motivos',
    { titulo: 'Por quê?', listaMotivos: [] },
    'Central de atendimento',
  ],
  [
    'InsuredPartiesScreen',
    'v2/endossos/empresarial/409999/beneficiarios',
    { lsBeneficiarios: [{ numeroTipo: 1, nome: 'Ana', indicadorProprietario: true }] },
    'Sim',
  ],
])('%s shows the customer how to go on if the insurer leaves something out', async (name, path, told, text) => {
  // The pilots decide which paths are requested: the V3 pilot gives the "v3" path of the second
  // row, and the cancellation pilot lets the screen ask for reasons at all.
  sandbox.bank.customers.aurora.pilots.push('ENDOSSO_CANCELAMENTO_EMPRESARIAL', 'ENDOSSOS_EMPRESARIAL_V3');
  gateway.at({ path: `/qor-als/api/${path}` }, answering(200, told));
  await enterInsurance('aurora', name, { proposalId: 409_999, product: 'empresarial' });
  await see(text);
});

// Changes are kept per customer but numbered per bank. Numbering them by the length of a
// customer's own list would give both customers the same protocol.
test('each change has a protocol of its own, whoever made it', () => {
  const { bank } = sandbox;
  const protocols = [bank.customers.marina, bank.customers.bento].map(
    (customer) => done({ bank, customer }, policiesOf(bank, customer)[0], 'E-mail', '').protocolo,
  );
  expect(new Set(protocols).size).toBe(2);
});

test('reasons have numeric ids, except for the insurance that asks for a confirmation', () => {
  const motivos = { etiqueta: 'Motivo', itens: [{ id: 3, etiqueta: 'Outro' }] };
  const modal = { titulo: 'Certeza?', descricao: '', botaoConfirmar: 'Sim', botaoCancelar: 'Não' };
  const tela = { cabecalho: { titulo: 'Por quê?' } };
  expect(readReasons({ tela, motivos }).reasonList).toEqual([{ value: 3, label: 'Outro' }]);
  // The same id 3 becomes the text "3" once a `modal` comes with the reasons, and the modal's
  // buttons are read as `yes` and `no`.
  expect(readReasons({ tela, motivos, modal })).toMatchObject({ reasonList: [{ value: '3' }], modal: { yes: 'Sim', no: 'Não' } });
});

test('whoever has signed a plan that somebody else has paid by Pix reads where the rest of the premium goes', async () => {
  const marina = await sandbox.logIn('marina');
  const terms = { group: 'dental', plan: 'Essencial', coverages: [], assistances: [], premiums: [12_000] };
  // The payer is outside the bank, so the payment itself names no account for the refund. The
  // expected one is the customer's own first account, which gets the full 12_000 cents.
  const { id } = issuePolicy(sandbox.bank, marina, { ...terms, payer: { elsewhere: 'Kov Pay' }, isFirstPaid: true });
  await enterInsurance('marina', 'InsurancePolicyScreen', { proposalId: id, product: 'dental' });
  await press('Cancelar seguro');
  await see('Se você cancelar hoje, recebe R$ 120,00 de volta na conta 45678-9.');
  await press('Outro motivo');
  await press('Cancelar seguro');
  await signInsurance();
  await see(/^Seguro cancelado.*na conta 45678-9/);
  expect(marina.accounts[0].entries.at(-1)).toMatchObject({ amount: 12_000, description: 'Devolução Plano dental' });
});

test('whoever has paid by account and card reads how much each of them gets back', async () => {
  const marina = await sandbox.logIn('marina');
  const [account, card] = [marina.accounts[0], marina.cards[0]];
  const terms = { group: 'auto', plan: 'Leve', coverages: [], assistances: [], premiums: [80_000, 20_000, 20_000] };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, payer: { account } });
  sandbox.bank.changePayer(policy.payments, { card });
  // After 32 days the second premium has fallen due on the card, while the first was paid from the
  // account. The refund therefore has two destinations.
  sandbox.bank.clock.advance(32);
  // Copies the two numbers before the cancellation, because `account` and `card` are changed in
  // place.
  const [{ balance }, { available }] = [account, card];
  const { title } = await fetchCancellationReasons({ proposalId: policy.id, product: 'auto' });
  await cancelInsurance({ proposalId: policy.id, product: 'auto', version: 'v1', motivo: 1 }, '11223344');
  // The card's part is a known amount, but the account's part is measured as the growth of its
  // balance. The title, fetched before cancelling, must have promised exactly that.
  const [toCard, toAccount] = [20_000, account.balance - balance].map(writeMoney);
  // The limit grows by more than the 20_000 refunded, since the third premium, also 20_000, no
  // longer holds any of it.
  expect(card.available - available).toBe(40_000);
  expect(title).toBe(`Se você cancelar hoje, recebe ${toCard} de volta no cartão final 4821 e ${toAccount} na conta 45678-9.`);
});
