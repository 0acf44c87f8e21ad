/*
 * Checks how insurance data becomes tiles, targets and the texts on the home. The first tests call
 * the pure functions with small made-up products. The later ones issue policies in a sandbox bank
 * and load the insurances again after each change, so they cover the path from a policy to its
 * description.
 */
import { expect, test } from 'vitest';
import { issuePolicy } from '@/insurance/policies/sandbox';
import { answer, dayText, openAccount, startSandbox } from '@/sandbox';
import { findInsuranceProposals, loadInsurances, type ProtectionProduct } from './operations';
import { productTarget, productTiles, tabOfAll } from './targets';

const products = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ title: `${at + 1}`, key: `${at}`, iconName: '', bundleName: '' }));
// Tiles fill rows of four. Four products fit exactly, five keep three beside "Ver mais", and eight
// keep seven. Without products, the owned list still gets one tile and the offered list none.
test.each([
  [0, true, ['Meus Produtos']],
  [0, false, []],
  [4, true, ['1', '2', '3', '4']],
  [5, true, ['1', '2', '3', 'Ver mais']],
  [7, false, ['1', '2', '3', 'Ver mais']],
  [8, false, ['1', '2', '3', '4', '5', '6', '7', 'Ver mais']],
])('%i products, owned: %s', (count, areOwned, tiles) => {
  expect(productTiles(products(count), areOwned).map(({ title }) => title)).toEqual(tiles);
});

// The bank's suggestion counts only if one of the cards has that tab. For auto, which has none,
// and for no suggestion, the first card decides.
test.each([
  ['vida', 'vida'],
  ['auto', 'casa'],
  [undefined, 'casa'],
])('"all" opens %s: %s', (activeTabButtonAll, tab) => {
  const insurances = [
    { title: '', activeTab: 'casa', description: '' },
    { title: '', activeTab: 'vida', description: '' },
  ];
  expect(tabOfAll({ insurances, activeTabButtonAll })).toBe(tab);
});

test('a product opens a screen of its bundle or an action of the phone', () => {
  const product: ProtectionProduct = { title: '', key: '', iconName: '', bundleName: 'seguros', financialTransaction: true };
  // The route becomes the target and is taken out of the parameters, of which the others are
  // passed on.
  expect(productTarget({ ...product, bundleParams: { route: 'Vida', id: 1 } })).toMatchObject({
    target: 'Vida',
    targetBundle: 'seguros',
    checkAuthorization: true,
    params: { id: 1 },
  });
  expect(productTarget({ ...product, bundleParams: { isRendered: true, screen: 'tela/x' } })).toEqual({
    type: 2,
    target: 'tela/x',
  });
});

test('proposals are shown before the policies', async () => {
  const propostas = [{ titulo: 'Seguro de vida', aba: 'vida', descricao: 'Em análise' }];
  const { logIn } = startSandbox({ answers: [answer(findInsuranceProposals, () => ({ propostas }))] });
  await logIn('bento');
  const { insurances } = await loadInsurances();
  expect(insurances[0]).toMatchObject({ title: 'Seguro de vida', description: 'Em análise' });
});

test('after an early renewal, the customer is protected until the end of the new policy', async () => {
  const { bank, logIn } = startSandbox();
  const marina = await logIn('marina');
  const [policy] = marina.policies.filter(({ group }) => group === 'residencial');
  const { plan, coverages, assistances, premiums, payments } = policy;
  const terms = { group: 'residencial', plan, coverages, assistances, premiums, payer: payments.payer } as const;
  // Issued while the old policy still runs, so two policies of the same group exist at once.
  const next = issuePolicy(bank, marina, { ...terms, renews: policy });
  const { insurances } = await loadInsurances();
  const description = `Protegido até ${dayText(next.ends)}`;
  // The array must match in length too: the two policies share a single card, which shows the
  // later end.
  expect(insurances.filter(({ activeTab }) => activeTab === 'residencial')).toMatchObject([{ description }]);
});

test('whoever is behind with a premium reads that on the home, not that they are protected for months', async () => {
  const { bank, logIn } = startSandbox();
  const teresa = await logIn('teresa');
  const account = openAccount({ owner: teresa, branch: '1234-5', number: '90001-1' });
  // Covers exactly one of the twelve premiums of 1000, so the first can be paid and the second
  // can't.
  bank.move({ to: account, amount: 1000, description: 'Depósito' });
  const terms = { group: 'vida', plan: 'Leve', coverages: [], assistances: [], premiums: Array(12).fill(1000) };
  issuePolicy(bank, teresa, { ...terms, payer: { account } });
  const life = async () => (await loadInsurances()).insurances.find(({ activeTab }) => activeTab === 'vida')?.description;
  expect(await life()).toMatch('Protegido até');
  // Moves past the next monthly premium, for which the account has no money left.
  bank.clock.advance(35);
  expect(await life()).toBe('Parcela em atraso');
});

test('a plan that somebody pays for others is theirs, but not their own protection', async () => {
  const { bank, logIn } = startSandbox();
  const marina = await logIn('marina');
  const payer = { account: marina.accounts[0] };
  const buyFor = (document: string) => {
    const terms = { group: 'dental', plan: 'Junior', coverages: [], assistances: [], premiums: [1990], payer };
    issuePolicy(bank, marina, { ...terms, insures: [Number(document)], people: ['Alguém'], starts: bank.clock.now() });
  };
  // Loads everything anew and keeps only the first word of each description, so the test doesn't
  // depend on dates.
  const dental = async () => {
    const { insurances = [], protectionLevel } = await loadInsurances();
    const isOwned = protectionLevel?.owned?.some(({ bundleParams }) => bundleParams?.activeTab === 'dental');
    return [
      insurances.filter(({ activeTab }) => activeTab === 'dental').map(({ description }) => description.split(' ')[0]),
      isOwned,
    ];
  };
  buyFor('93541134780');
  // A plan for somebody else gets a card that says it is valid, but doesn't count as owned in the
  // protection level.
  expect(await dental()).toEqual([['Vale'], false]);
  // With the customer among the insured, there is still one card, now worded as protection, and
  // the product counts as owned.
  buyFor(marina.mainHolder.document);
  expect(await dental()).toEqual([['Protegido'], true]);
});
