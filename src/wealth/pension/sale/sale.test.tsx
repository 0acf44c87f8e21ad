import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-react-native-rodudoz';
import { BASE_BUNDLE, BUNDLES, KovApplicationContext } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovRenderer } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { getProfile } from '../../investments/profile/operations';
import { balanceOf, plansOf } from '../shared/sandbox';
import { coverTitle } from './covers/cover';
import { disclaimerOf } from './hiring/disclaimer';
import { checkClientPensionPlan, hirePensionPlanRequisition, postCards } from './operations';
import { getYear, isFullName } from './people';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...journeyScreens } });

prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

const enter = (screen: string, who: 'marina' | 'bento' = 'marina') =>
  enterBundle(BUNDLES.PREVIDENCIA, () => sandbox.logIn(who), screen);
const seeClosed = () => waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));

async function chooseEssential() {
  await press('Rodudoz Essencial');
  await press('Simular');
}

async function simulate(monthly: string) {
  await press('VGBL');
  await press('AVANÇAR');
  await type('Valor por mês', monthly);
  await see(/^Saldo estimado/);
  await press('AVANÇAR');
  await see('Por quanto tempo quer receber?');
  await press('AVANÇAR');
  await see('Quer incluir uma proteção?');
}

async function hire(action: RegExp) {
  await see('Confira antes de contratar');
  fireEvent.click((await screen.findAllByLabelText('Dia 20')).at(-1) as HTMLElement);
  await press(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
}

test('a plan takes its contribution and its cover from the account, today and on the chosen day of every month', async () => {
  const marina = await enter('SaleProductList');
  const [account] = marina.accounts;
  const before = account.balance;
  await chooseEssential();
  await simulate('12000');
  await press('Pecúlio');
  await press('AVANÇAR');
  await see(/^Informe um valor dentro dos limites para a proteção Pecúlio/);
  await press(/^OK/i);
  await type('Valor mensal da proteção', '999');
  await type('Valor mensal da proteção', '2500');
  await see('R$ 62.500,00');
  await press('AVANÇAR');
  await see('Seguro de vida');
  await press('AVANÇAR');
  await see('Responda as questões.');
  await press(/^Entendi/i);
  for (const no of await screen.findAllByText('Não')) fireEvent.click(no);
  await press('AVANÇAR');
  await hire(/^Contratar por R\$\s145,00/);
  await see('Plano contratado');

  const plan = plansOf(marina).at(-1);
  expect([before - account.balance, plan && balanceOf(plan)]).toEqual([14_500, 12_000]);
  expect(account.scheduled.find(({ counterpart }) => counterpart === 'Rodudoz Essencial')).toMatchObject({ amount: 14_500 });
  sandbox.bank.clock.advance(37);
  const paid = account.entries.filter(({ counterpart }) => counterpart === 'Rodudoz Essencial');
  expect(paid.map(({ date, amount }) => [date.getDate(), amount])).toEqual([
    [15, -14_500],
    [20, -14_500],
  ]);
});

test.each([
  ['a savings account', undefined, /^Não permitido para Conta Poupança/],
  ['a refusal by the pension company', { indicadorConformidade: 'N' }, /^Não é possível contratar um plano agora/],
  ['an error', { quantidadeErro: 1, listaErro: [{ textoDescricaoErro: 'Cadastro vencido' }] }, 'Cadastro vencido'],
])('no product is offered because of %s, and the bundle closes', async (_who, answer, text) => {
  if (answer) gateway.at(checkClientPensionPlan, answering(200, answer));
  else vi.spyOn(KovUser, 'isContaPoupanca').mockReturnValue(true);
  await enter('SaleProductList');
  await see(text);
  await press(/^OK/i);
  await seeClosed();
  expect(gateway.sent(postCards)).toBe(0);
  vi.restoreAllMocks();
});

test.each(['indicadorFatca', 'indicadorCorrespondente'])('with %s the plan can only be bought at a branch', async (indicator) => {
  gateway.at(checkClientPensionPlan, answering(200, { indicadorConformidade: 'S', [indicator]: 'S' }));
  await enter('SaleProductList');
  await see('Contrate na sua agência');
  expect(gateway.sent(postCards)).toBe(0);
});

test('customers without an investor profile answer the questionnaire first, or leave', async () => {
  gateway.at(getProfile, answering(400, { error: 'C006-020 Cliente sem perfil' }));
  await enter('SaleProductList');
  await chooseEssential();
  await press('Agora não');
  await seeClosed();
});

test("a phone that hasn't been released must be released first, and cancelling closes the bundle", async () => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const marina = await enter('SaleProductList');
  const count = plansOf(marina).length;
  gateway.at(hirePensionPlanRequisition, answering(422, { error: 'Sem privilégio para acessar o recurso.' }));
  await chooseEssential();
  await simulate('20000');
  await press('AVANÇAR');
  await hire(/^Contratar por R\$\s200,00/);
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/AutorizacaoParaTransacoesFinanceiras/entrada']]));
  await seeClosed();
  expect(plansOf(marina)).toHaveLength(count);

  await enter('SaleProductList');
  await chooseEssential();
  await see('Tipo de plano');
  fireEvent.click((await screen.findAllByLabelText('Fechar')).at(-1) as HTMLElement);
  await press(/^Sim, cancelar$/i);
  await seeClosed();
});

test('people, covers and terms', () => {
  const today = new Date(2026, 4, 15);
  expect(['15/05/2000', '16/05/2000', '01/01/2030'].map((day) => getYear(day, today))).toEqual([26, 25, 0]);
  expect([' Lia Alves ', 'Lia', 'Lia  Alves', 'Lia A'].map(isFullName)).toEqual([true, false, false, false]);
  expect([1, 3, 5, 7, 9].map(coverTitle)).toEqual(['Pecúlio', 'Companheiro(a)', 'Filho menor', 'Prazo certo', 'Filho menor']);
  const text = { textoNomeCampo: 'disclaimer_lgpd', textoDescricao: 'Veja https://www.a.test e www.b.test/lgpd.' };
  expect([disclaimerOf([text]).link, disclaimerOf([]).link]).toEqual(['https://www.b.test/lgpd', '']);
});
