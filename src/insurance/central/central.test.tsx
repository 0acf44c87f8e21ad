/*
 * Runs the insurance centre, a policy's screen and their operations against the sandbox bank. The
 * tests act as a named customer, arrange the bank's records, its clock or a gateway answer, and
 * check what the customer sees or the bank has booked. Customer objects such as marina are live,
 * so editing them changes later answers. An answer set on the gateway has to be in place before
 * the screen or call that asks for it.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/core/features';
import { KovLinking } from '@/core/files';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { type Customer, openAccount, savingsOf } from '@/sandbox';
import { autoHiring } from '../auto/hiring/hiring';
import { quotesOf } from '../auto/quotes/sandbox';
import { listClaimEvents } from '../claims/operations';
import { confirmProposal } from '../credit-protection/operations';
import { creditSale } from '../credit-protection/product';
import { includeEndorsement } from '../endorsements/cancellation/operations';
import { updatePaymentPeriodicity } from '../endorsements/operations';
import { openInsuranceDocument } from '../kit/documents';
import { downloadForm, downloadProposalDocument } from '../kit/operations';
import { lifeHiring } from '../life/hiring';
import { hirePersonalItems } from '../personal-items/operations';
import { getPolicyCard } from '../policies/operations';
import { insurableLoansOf, issuePolicy } from '../policies/sandbox';
import { includeInsuranceContract } from '../protection/operations';
import { protectionSale } from '../protection/product';
import type { Trace } from '../quote/quote';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import { callInsurer } from './callInsurer';
import {
  getCadenzoConfigurationParameter,
  getClientOffers,
  getPolicyDetail,
  listContractedAssistances,
  listContractedCoverages,
} from './operations';

prepareInsurance();

test('a home insurance that can be renewed offers that first, and not if the insurer refuses it', async () => {
  // Gives the labels in their order on the screen, so the test covers which button comes first,
  // not just which ones exist.
  const buttons = () =>
    screen.getAllByRole('button', { name: /^(Renovar|Simular e contratar)$/ }).map((each) => each.textContent);
  await enterInsurance('marina', 'InsuranceCentral', { activeTab: 'residencial' });
  await see('Renovar');
  expect(buttons()).toEqual(['Renovar', 'Simular e contratar']);

  gateway.at(listContractedCoverages, answering(200, { indicadorEncerrado: false, servicosIndisponiveis: ['RENOVACAO'] }));
  await enterInsurance('marina', 'InsuranceCentral', { activeTab: 'residencial' });
  await see('Simular e contratar');
  expect(buttons()).toEqual(['Simular e contratar']);
});

// A savings account has the same number as the current account.
test.each(['Conta corrente', 'Poupança'])(
  'after a change to %s the next premium is paid from there, and no longer by card',
  async (way) => {
    const bento = await enterInsurance('bento', 'InsuranceCentral', { activeTab: 'vida' });
    const account = way === 'Poupança' ? savingsOf(bento)[0] : bento.accounts[0];
    const [card] = bento.cards;
    const premiums = (list: { description: string }[]) =>
      list.filter(({ description }) => description === 'Seguro de vida').length;
    // The card may already have paid premiums, so the check at the end compares with this count
    // instead of 0.
    const charged = premiums(card.purchases);
    expect(premiums(account.scheduled)).toBe(0);
    await press(/^Seguro de vida/);
    await press('Alterar forma de pagamento');
    await see(/parcelas que faltam usam o limite de uma vez$/);
    await press(new RegExp(`^${way}`));
    await press('20');
    await press('Alterar');
    await signInsurance();
    await see(/^A próxima parcela sai da conta .* em 20\//);
    await press(/^Entendi$/i);
    await seeScreen('InsurancePolicyScreen');
    expect(account.scheduled.find(({ description }) => description === 'Seguro de vida')?.date.getDate()).toBe(20);
    // Runs past the next 20th, the day chosen above. One premium must have left the account, and
    // the card's count must be what it was.
    sandbox.bank.clock.advance(45);
    expect([premiums(account.entries), premiums(card.purchases)]).toEqual([1, charged]);
  },
);

test('a discount is offered, but not to whoever has objected to offers', async () => {
  const marina = await enterInsurance('marina', 'InsuranceCentral', { activeTab: 'vida' });
  await see('Seguro de vida com 5% de desconto');
  // Set on the live customer, so the bank's next answer names no screen for the offer, and the tab
  // then leaves the offer out.
  marina.hasObjectedToOffers = true;
  expect(await getClientOffers({ key: '1' })).toMatchObject({ textoParametroOferta: {} });
});

test('customers begin where they have a policy, and read what is offered if they have none', async () => {
  const farmer = await enterInsurance('sebastiao', 'InsuranceCentral');
  await see(/^Seguro rural Safra/);
  // Emptied in place rather than replaced, so whoever holds this array sees it empty.
  farmer.policies.length = 0;
  await enterInsurance('sebastiao', 'InsuranceCentral');
  // With no policy in a group, the start falls back to the first one that isn't bonds, here home
  // insurance.
  await see('Você ainda não tem seguro residencial');
});

const terms = { coverages: [], assistances: [], premiums: [1000] };
const quoteKey = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '' };

// Each row gives the order's trace, then a purchase that differs from the order, then one that
// matches it. The rows are functions because quotes and loans can be looked up only once the
// sandbox has its customer.
test.each<[string, (marina: Customer) => [Trace, ...Partial<Parameters<typeof issuePolicy>[2]>[]]]>([
  ['vida', () => [lifeHiring.trace({ plan: { textoPlano: 'Completo' } } as never), { plan: 'Família' }, { plan: 'Completo' }]],
  [
    'protecao',
    () => [
      protectionSale.product.hiring.trace({ plan: { name: 'Família' } } as never),
      { plan: 'Motorista' },
      { plan: 'Família' },
    ],
  ],
  [
    'auto',
    (marina) => [
      autoHiring.trace({ cotacao: quoteKey } as never),
      { insures: ['another car'] },
      { insures: ['this car'], quote: quotesOf(sandbox.bank, marina)[0] },
    ],
  ],
  [
    'credito',
    (marina) => {
      // The order is for the second loan, so a policy that protects the first must not match.
      const [other, wanted] = insurableLoansOf(sandbox.bank, marina);
      const operation = { numeroOperacao: Number(wanted.contract) };
      return [creditSale.product.hiring.trace({ operation } as never), { protects: other }, { protects: wanted }];
    },
  ],
])('in “%s”, what was bought on another phone is not taken for the order whose answer got lost', async (group, ofProduct) => {
  const marina = await sandbox.logIn('marina');
  const [{ prepare, lookUp }, ...bought] = ofProduct(marina);
  // Comes before the purchases, so what it returns describes the time before the order. A trace
  // without prepare passes undefined on.
  const prepared = await prepare?.();
  const found: unknown[] = [];
  for (const each of bought) {
    // each comes last in the spread, so its plan replaces “Leve”; a purchase without a plan keeps
    // it.
    issuePolicy(sandbox.bank, marina, { ...terms, group, plan: 'Leve', payer: { account: marina.accounts[0] }, ...each });
    // Looked up after each purchase, so found gets nothing for the other purchase and then the tab
    // for the right one.
    found.push(await lookUp?.(prepared));
  }
  expect(found).toEqual([undefined, { listedIn: group }]);
});

test('a renewed policy accepts claims and offers assistance only once it begins', async () => {
  const marina = await sandbox.logIn('marina');
  const [policy] = marina.policies;
  // Turns a refused claim request into false, and counts assistance as offered if at least one
  // entry has a servicoId, the same sign that makes a row pressable on the policy's screen.
  const offered = async () => ({
    claims: await listClaimEvents({ propostaId: policy.id }).then(
      () => true,
      () => false,
    ),
    assistance: ((await listContractedAssistances({ id: policy.id })).assistencias ?? []).some(({ servicoId }) => servicoId),
  });
  // Five days ahead in milliseconds, 5 × 86,400,000. Advancing the clock by 5 then brings the
  // policy just to its start, which must already count.
  policy.starts = new Date(sandbox.bank.clock.now().getTime() + 5 * 86_400_000);
  expect(await offered()).toEqual({ claims: false, assistance: false });
  sandbox.bank.clock.advance(5);
  expect(await offered()).toEqual({ claims: true, assistance: true });
});

test.each([
  ['only its address', 'https://documentos.tervida.example/apolice.pdf', 'url'],
  ['a picture', 'iVBORw0KGgoAAAANSUhEUg==', 'image'],
])('a document is also shown if the insurer sends %s', async (_, conteudo, documentType) => {
  await sandbox.logIn('marina');
  // Both rows claim to be application/pdf, so the kind of document has to be found from the
  // content.
  gateway.at(downloadProposalDocument, answering(200, { anexo: { conteudo, tipoConteudo: 'application/pdf' } }));
  const navigate = vi.fn();
  await openInsuranceDocument({ tipo: 'APOLICE' }, { navigate } as never);
  expect(navigate.mock.calls).toMatchObject([['DocumentPreviewScreen', { documentType, resource: conteudo }]]);
});

test.each([
  ['a document', downloadForm],
  ['a change', updatePaymentPeriodicity],
  ['a cancellation', includeEndorsement],
  ['a bought policy', includeInsuranceContract],
  ['bought credit protection', confirmProposal],
  ['bought insurance for personal items', hirePersonalItems],
])('a refusal inside a successful answer is never taken for %s', async (_, operation) => {
  await sandbox.logIn('marina');
  // The status is 200, so the refusal shows only in erros. An operation that looked at the status
  // alone would report success.
  gateway.at(operation, answering(200, { erros: { messagem: 'Apólice em análise' } }));
  const answer = operation({ proposalId: 410_000, code: 'CANCELAMENTO' } as never, '112233');
  await expect(answer).rejects.toThrow('Apólice em análise');
});

test.each([
  ['covers', listContractedCoverages, 'Contratante'],
  ['details', getPolicyDetail, 'Contratante'],
  ['holder', getPolicyCard, /^Não foi possível consultar os dados do segurado/],
])("a policy opens even if its %s can't be loaded, so that it can still be changed", async (_, lacking, shown) => {
  // Without covers or details the holder's rows are still there, hence “Contratante”; without the
  // card, a note takes their place.
  gateway.at(lacking, answering(404));
  await enterInsurance('marina', 'InsurancePolicyScreen', { proposalId: 410_000, product: 'residencial' });
  await see(shown);
  await press('Alterar ou cancelar');
  await seeScreen('EndorsementMenuScreen');
});

test("customers reach the insurer even if it doesn't say its current number", async () => {
  await sandbox.logIn('marina');
  // The failed lookup yields no number, so callInsurer goes on to the app's setting.
  gateway.at(getCadenzoConfigurationParameter, answering(404, { error: 'Parâmetro não encontrado' }));
  vi.spyOn(FeatureFlag, 'getFeatureValue').mockImplementation((name) => (name === 'TERVIDA_TELEFONE' ? '0800 1' : undefined));
  const open = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await callInsurer();
  expect(open).toHaveBeenCalledWith('tel://0800 1');
});

test('whoever has missed the last premium can pay it in another way, and reads when', async () => {
  const marina = await sandbox.logIn('marina');
  const account = openAccount({ owner: marina, branch: '1234-5', number: '90001-1' });
  // Enough for one of the two premiums of 1,000, so after 35 days the second is overdue and the
  // account can't pay it.
  sandbox.bank.move({ to: account, amount: 1_000, description: 'Depósito' });
  const terms = { group: 'vida', plan: 'Essencial', coverages: [], assistances: [], premiums: [1_000, 1_000] };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, payer: { account } });
  sandbox.bank.clock.advance(35);
  const [card] = marina.cards;
  await enterInsurance('marina', 'InsurancePaymentMethodScreen', { proposalId: policy.id });
  await press(new RegExp(`Final ${card.ending}`));
  await press('Alterar');
  await signInsurance();
  await see(new RegExp(`^A parcela em atraso sai do cartão final ${card.ending} amanhã`));
  // The message promised the card payment for tomorrow, so one more day must settle the arrears
  // and leave each payment with its paidOn.
  sandbox.bank.clock.advance(1);
  expect(policy.payments.list.every(({ paidOn }) => paidOn)).toBe(true);
});
