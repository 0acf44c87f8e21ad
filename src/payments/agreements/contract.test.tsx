import { configure, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, type Mock, test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { forgetAnswers, isAsking } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { answering, type Gateway, hurry, layOutAtOnce, lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { covenantCards } from './central/covenants';
import { contractFlow, contractWhenReady } from './journey';
import {
  alterarPropostaContratacao,
  checkContractWithPendingSignature,
  consultarPropostaContratacaoServico,
  getAgreementTerms,
  listarEnderecos,
  recuperarNomes,
  signContract,
} from './operations';
import type { Product } from './products';
import { agreementsOf } from './sandbox';
import ContractServiceSelection from './selection/ContractServiceSelection';
import { propose } from './selection/propose';
import { loadOffer } from './selection/situation';
import { errorOf, formatRate, type LateRule } from './setup/billing-rules';
import ContractBillingSetup from './setup/ContractBillingSetup';
import ContractPaymentProductSetup from './setup/ContractPaymentProductSetup';
import { loadBillingOptions } from './setup/options';
import ContractTermsSignature from './signature/ContractTermsSignature';

beforeEach(hurry);
configure({ asyncUtilTimeout: 1_000_000 });
layOutAtOnce();

const steps = { ContractPaymentProductSetup, ContractBillingSetup, ContractTermsSignature };

/** Creates a proposal. `begin` then draws each step that the flow opens. */
async function start(products: Product[]) {
  pretendKit();
  forgetAnswers();
  const { bank, logIn } = startSandbox();
  // As if the company didn't issue slips or pay salaries yet.
  const { contracted } = agreementsOf(await logIn('aurora'));
  for (const product of ['bill', 'employeePayment'] as const) contracted.delete(product);
  render(<OverlayHost />);
  const stage = render(<div />);
  const dispatch = vi.fn();
  function navigate(route: { name: keyof typeof steps; params: object }) {
    const Step = steps[route.name];
    stage.rerender(<Step navigation={navigation} route={route} />);
  }
  const navigation = {
    navigate,
    dispatch,
    addListener: () => () => {},
    getState: () => ({ routes: [] }),
  } as unknown as Navigation;
  const draft = { version: 'base' as const, products, covenantContractingProposalNumber: await propose(products, 'base') };
  const written = await contractWhenReady(draft, products.includes('deposit'));
  return {
    gateway: standBefore(bank),
    navigation,
    dispatch,
    draft,
    logIn,
    begin: () => contractFlow.begin({ ...draft, ...written }, navigation),
  };
}

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
const type = async (name: string | RegExp, value: string) =>
  fireEvent.change(await screen.findByLabelText(name), { target: { value } });

async function signIt(dispatch: Mock) {
  dispatch.mockClear();
  await press('Assinar contrato');
  await type('Senha de 8 dígitos', '11223344');
  fireEvent.keyDown(screen.getByLabelText('Senha de 8 dígitos'), { key: 'Enter' });
  await vi.waitFor(() => expect(JSON.stringify(dispatch.mock.calls)).toContain('ContractResult'));
}

test('the agreement has the chosen settings, and starts when the second employee has signed it too, even if the answers get lost', async () => {
  const { begin, dispatch, gateway, logIn, navigation } = await start(['bill', 'employeePayment', 'newPayment']);
  begin();
  await screen.findAllByText('1234 | 80321');
  await press('Continuar');

  await type(/^Dias/, '361');
  await screen.findByText('Valor deve ser entre 1 e 360!');
  await press('Continuar');
  await screen.findByText('Valor deve ser entre 0,1% e 2,0%');
  expect(gateway.sent(alterarPropostaContratacao)).toBe(1);
  await type(/^Dias/, '30');
  await type(/^Juros/, '29');
  await type(/^Multa/, '200');
  await press('Continuar');

  await screen.findByText('Leia antes de assinar');
  expect(gateway.lastTo(alterarPropostaContratacao)).toMatchObject({
    agenciaContaDebitoPagamentos: '1234-80321',
    quantidadeDiasBoletoVencido: 30,
  });
  expect(document.body.textContent).toMatch(/30 dias.*juros de 0,29% e multa de 2,00%.*conta 80321-0 \(agência 1234-5\)/s);
  gateway.at(signContract, lostAfter);
  await signIt(dispatch);
  expect(await loadOffer('base')).toMatchObject({
    contracted: ['miscellaneousPayment'],
    stop: 'second signature',
    awaitsColleague: true,
  });

  KovUser.clear();
  const aurora = await logIn('aurora', 2);
  render(<ContractServiceSelection route={{ name: 'ContractServiceSelection', params: {} }} navigation={navigation} />);
  const changes = gateway.sent(alterarPropostaContratacao);
  await press('Ler e assinar');
  await signIt(dispatch);
  expect([gateway.sent(signContract), gateway.sent(alterarPropostaContratacao)]).toEqual([2, changes]);
  expect(await loadOffer('later')).toMatchObject({
    contracted: ['bill', 'employeePayment', 'miscellaneousPayment', 'newPayment'],
    stop: undefined,
  });
  expect(agreementsOf(aurora).slipRules).toMatchObject({ daysToPayLate: 30, monthlyInterest: 0.29, fine: 2 });
});

test("a signature counts, even if the contract's new state can't be loaded", async () => {
  const { begin, dispatch, gateway } = await start(['deposit']);
  begin();
  await screen.findByText('Leia antes de assinar');
  gateway.at(checkContractWithPendingSignature.base, answering(500));
  await signIt(dispatch);
});

test('a company with an unsigned proposal can create another one', async () => {
  const { navigation } = await start(['newPayment']);
  render(<ContractServiceSelection route={{ name: 'ContractServiceSelection', params: {} }} navigation={navigation} />);
  await press('Fazer nova proposta');
  fireEvent.click(await screen.findByRole('checkbox', { name: /^Cobrança/ }));
  await press('Continuar');
  await screen.findByLabelText(/^Dias/);
  expect(await consultarPropostaContratacaoServico.base()).toMatchObject({ indicadorCobranca: 'S', indicadorPagamentoNovo: 'N' });
});

test('whoever comes back from the next step can change what they have chosen', async () => {
  const { navigation } = await start([]);
  render(<ContractServiceSelection route={{ name: 'ContractServiceSelection', params: {} }} navigation={navigation} />);
  fireEvent.click(await screen.findByRole('checkbox', { name: /^Novos pagamentos/ }));
  await press('Continuar');
  await screen.findAllByText('1234 | 80321');
  bankChanged(); // as when the customer comes back
  await vi.waitFor(() => expect(isAsking()).toBe(false));
  await screen.findByRole('checkbox', { name: /^Novos pagamentos/, checked: true });
});

test.each<[Gateway, ...RegExp[]]>([
  [answering(403, { error: 'Usuário sem acesso (12)' }), /Você não pode assinar/],
  [answering(422, { error: 'Contrato em análise' }), /Contrato em análise/],
  [answering(500), /Os termos do contrato não chegaram/, /^Algo não funcionou/],
  [answering(200, { textoTermo: ' ' }), /Os termos do contrato não chegaram/],
])("terms that can't be read can't be signed (%#)", async (reply, ...told) => {
  const { begin, gateway } = await start(['deposit']);
  gateway.at(getAgreementTerms, reply);
  begin();
  for (const text of told) await screen.findByText(text);
  expect(screen.queryByRole('button', { name: 'Assinar contrato' })).toBeNull();
});

test('a company that is refused its last proposal decides whether to make another one', async () => {
  const { navigation, gateway } = await start(['newPayment']);
  gateway.at(consultarPropostaContratacaoServico.base, answering(422, { error: 'Consulta suspensa' }));
  render(<ContractServiceSelection route={{ name: 'ContractServiceSelection', params: {} }} navigation={navigation} />);
  await screen.findByText('Consulta suspensa');
  expect(screen.queryByRole('checkbox')).toBeNull();
  await press('Fazer nova proposta');
  await screen.findByRole('checkbox', { name: /^Cobrança/ });
});

test('slips need the name and the address, so a refused list ends the proposal', async () => {
  const { begin, gateway } = await start(['bill']);
  gateway.at(recuperarNomes, answering(422, { error: 'Nomes em revisão' }));
  begin();
  await screen.findByText('Nomes em revisão');
  expect(screen.queryByRole('button', { name: 'Continuar' })).toBeNull();
});

test('a company without a choice of names and addresses can contract slips', async () => {
  const { begin, gateway } = await start(['bill']);
  gateway.at(recuperarNomes, answering(200, { listaNome: [] }));
  gateway.at(listarEnderecos, answering(200, { listaEnderecos: [] }));
  begin();
  await type(/^Dias/, '30');
  await type(/^Juros/, '29');
  await type(/^Multa/, '200');
  await press('Continuar');
  await screen.findByText(/Os boletos saem em nome de Padaria Aurora Ltda/);
});

test("the last proposal's name and address come first, and a long street is shortened", async () => {
  const { draft } = await start(['bill']);
  await alterarPropostaContratacao({
    numeroPropostaContratacaoConvenio: draft.covenantContractingProposalNumber,
    numeroSequencialEnderecoCliente: 2,
  });
  const { names, addresses } = await loadBillingOptions('later');
  expect(names.options.map(({ id }) => id)).toEqual([names.chosen, 'Padaria Aurora']);
  expect(addresses.options[0]).toEqual({ id: addresses.chosen, label: 'Avenida dos Ipês Amarelos do Planalto ,4500, galpão B' });
});

test.each<[LateRule, string[], string[]]>([
  ['quantidadeDiasBoletoVencido', ['1', '360'], ['', '0', '361']],
  ['percentualJuros', ['0,10', '1,00', '0,5'], ['0,09', '1,01', 'x']],
  ['percentualMulta', ['0,10', '2,00'], ['2,01', '']],
])('%s accepts %j but not %j', (rule, good, bad) => {
  expect([...good, ...bad].filter((text) => errorOf(rule, text))).toEqual(bad);
});

test('only the first version takes a rate in hundredths', () => {
  expect(['0,029', '123456'].map((typed) => formatRate(typed, 'base'))).toEqual(['0,29', '1.234,56']);
  expect(formatRate('0,5', 'later')).toBe('0,5');
});

test('payments by batch appear among the contracts even if the bank only says that there are some', () => {
  const none = { possuiPgtoSalarios: false, possuiPgtoDiversos: false, possuiPgtoNovos: false };
  expect(covenantCards({ ...none, possuiPgtoSalarios: true })).toMatchObject([
    { title: 'Pagamentos', details: [{ label: 'Serviços' }] },
  ]);
  expect(covenantCards(none)).toEqual([]);
});
