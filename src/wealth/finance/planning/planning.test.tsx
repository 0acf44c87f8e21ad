/*
 * Plays the planning and spending screens through as a customer would, against the sandbox bank,
 * and checks two calculations directly. A test starts a sandbox, logs a customer in, enters a
 * screen by its name and then acts on visible texts, so the requests, the sandbox's answers and
 * the figures on screen are exercised together. Where the sandbox would not give the needed state,
 * an answer is put in front of it or a request is made to fail. What a customer starts with
 * matters: Marina already has a budget, while Otávio has none.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BUNDLES, KovBundleNavigation, screensFor } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { subcategoryOf } from '../books/sandbox';
import { insertEvent } from '../insert/operations';
import { financeScreens } from '../screens';
import { fetchGroupConsumption } from '../spending/operations';
import { runningTotals } from '../spending/spending';
import { enter, gone, overhear, prepareManager } from '../testing';
import { cards } from '../widget/cards';
import { planningInfo } from './figures';
import { fetchPlanning, savePlanning, saveSubcategoryGoals } from './operations';

prepareManager(financeScreens);
// The loan offer asks whether this screen of this bundle can be opened, so both must be defined
// here. Limiting it to adults is what makes the offer disappear for a young customer, and an empty
// component is enough because the screen is never shown.
defineBundle({
  name: BUNDLES.CREDITO,
  isBusiness: true,
  scenes: screensFor(['adult'], { CentralCreditAccountHolderLoanOptions: async () => ({ default: () => null }) }),
});

/**
 * Formatted amounts may hold a non-breaking space after "R$", which would not equal the ordinary
 * space typed in the expectations.
 */
const plain = (text: string) => text.replace(/\s/g, ' ');

// When the goal is exceeded, the bar shows the goal as a share of the spending: 100 of 150 gives
// 66.7, not 150. With a goal of 0 that share is 0. The empty row relies on the default amounts, so
// a goal without any figures reads as nothing left and nothing used.
test.each([
  [[100, 150, -50], 'Passou: R$ 50,00', 100 / 1.5],
  [[100, 40, 60], 'Resta: R$ 60,00', 40],
  [[0, 30, -30], 'Passou: R$ 30,00', 0],
  [[], 'Resta: R$ 0,00', 0],
])('goal, spending and difference %j are described as "%s"', (amounts, text, percent) => {
  const info = planningInfo(...amounts);
  expect([plain(info.rightValue), info.percent]).toEqual([text, expect.closeTo(percent)]);
});

test('spending is added up day by day, until today or the last entry', () => {
  const may = { firstDay: '2026-05-01', lastDay: '2026-05-31' };
  const days = [2, 4].map((day) => ({ dataTransacao: `2026-05-0${day}`, valorTransacao: 0.1 * day }));
  // The entries are worth 20 cents on the 2nd and 40 on the 4th. Days without entries repeat the
  // sum so far, and the line goes on to the 5th because that is today.
  expect(runningTotals(days, may, '2026-05-05').map(({ cents }) => cents)).toEqual([0, 20, 20, 60, 60]);
  // An entry later than today extends the line, which then ends on the 4th instead of the 1st.
  expect(runningTotals(days, may, '2026-05-01').at(-1)).toEqual({ day: '2026-05-04', cents: 60 });
  // Once the period is over, the line stops at its last day, so May has 31 points.
  expect(runningTotals(days, may, '2026-07-01')).toHaveLength(31);
});

test('a first plan requires a goal; spending more than that leads to the loans', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('otavio');
  const from = bank.customers.otavio.accounts[0];
  bank.move({ to: from, amount: 5000, description: 'Pix recebido' });
  bank.move({ from, amount: 5000, description: 'Compra no débito', counterpart: 'Cinema Cruzeiro' });
  const sent = overhear(bank);
  await enter('Planning');
  await pressLabel('CRIAR PLANEJAMENTO FINANCEIRO');
  await see('Quanto você quer gastar por mês?');
  // The form opens with proposed goals, so the fields must be emptied before the missing goal can
  // be noticed.
  for (const input of screen.getAllByRole('textbox')) fireEvent.change(input, { target: { value: '' } });
  await press('Salvar planejamento');
  await see('Defina uma meta em pelo menos uma categoria.');
  // The message has to come from the form itself, before any request to save has been sent.
  expect(sent(savePlanning)).toEqual([]);

  // The field reads digits as cents, so 1000 becomes the R$ 10,00 expected below.
  await type(/^Lazer/, '1000');
  await press('Salvar planejamento');
  // After saving, the form is gone from the stack, so going back from the plan doesn't lead into
  // it again.
  await waitFor(() => expect(stack()).toEqual(['Start', 'Planning']));
  await see('Meta: R$ 10,00');
  // The empty implementation keeps the other bundle from opening, so that only the arguments of
  // the call are checked.
  const opens = vi.spyOn(KovBundleNavigation, 'openBundle').mockImplementation(() => {});
  await press('Ver opções de empréstimo');
  expect(opens).toHaveBeenCalledWith(BUNDLES.CREDITO, 'MyLoans', { params: { screen: 'CentralCreditAccountHolderLoanOptions' } });
});

test('young customers who spend too much are offered no loans', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('lia');
  const listaGrupo = [{ codigoGrupo: 6, nomeGrupo: 'Lazer' }];
  // Spending is put at 101 per cent of the goal, so that the customer's age is the reason why no
  // loans are offered.
  standBefore(bank).at(fetchPlanning, answering(200, { listaGrupo, numeroPercentualTotalTransacao: 101 }));
  await enter('Planning');
  // Waiting for the loaded plan comes first. Otherwise the check for the missing button would pass
  // simply because nothing is shown yet.
  await see('Refazer planejamento');
  expect(screen.queryByText('Ver opções de empréstimo')).toBeNull();
});

test('categories without any spending or goal read as nothing spent and nothing planned, here and on the home', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('otavio');
  const gateway = standBefore(bank);
  const category = { codigoGrupo: 6, nomeGrupo: 'Lazer' };
  // A category with spending is listed, but the total goal is 0, and that counts as having no
  // budget. The screen must invite the customer to plan instead of showing a goal of zero.
  gateway.at(
    fetchPlanning,
    answering(200, { listaGrupo: [{ ...category, valorTotalTransacaoGrupo: 10 }], valorTotalOrcamento: 0 }),
  );
  gateway.at(fetchGroupConsumption, answering(200, { listaGrupo: [{ ...category, valorTotalTransacaoGrupo: 0 }] }));
  await enter('Planning');
  await see('Vamos planejar as suas finanças?');
  KovNavigation.navigation?.navigate('Consumption');
  await see('Nenhum gasto neste período');
  const shown = cards.filter(({ title }) => ['Planejamento', 'Gastos do mês'].includes(title));
  // The home cards load the same two answers and must come to the same conclusion as the screens.
  expect(await Promise.all(shown.map(async ({ hasNoData, load }) => hasNoData(await load([]))))).toEqual([true, true]);
});

test('what customers already know of the coming months is part of their spending', async () => {
  await startSandbox().logIn('otavio');
  await insertEvent({
    codigoCategoria: 12,
    codigoGrupoCategoria: 1,
    nomeCategoria: 'Padaria',
    codigoGrupoCategoriaVinculado: 1,
    codigoNaturezaContabilCategoria: 'D',
    indicadorCategoriaPadraoSistema: 'S',
    textoDescricao: 'Bolo de festa',
    valorTransacao: 80,
    codigoNaturezaContabilTransacao: 'D',
    dataTransacao: '2026-06-10',
    timestampSolicitacaoSincronizacao: '',
    listaInstituicaoParticipante: [],
  });
  await enter('Consumption');
  await press('JUN');
  await press('Alimentação');
  await press('Padaria');
  await see('Bolo de festa');
});

test("goals that can't be saved stay in their fields; saved ones apply from this month, and going back works step by step", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  await enter('Planning');
  await press('Alimentação');
  await press('EDITAR');
  await type(/^Padaria/, '77777');
  // The request fails until `recover` is called. The second save happens without typing again, so
  // it only succeeds with R$ 777,77 if the field has kept its value.
  const recover = bank.misbehave(saveSubcategoryGoals, 'fail');
  await press('Salvar metas');
  await press(/^(OK|Entendi|Fechar)$/i);
  recover();
  await press('Salvar metas');
  await see('Meta: R$ 777,77');

  // The new version starts with the current month, so April still belongs to the earlier one: its
  // goals can't be edited and don't show the new amount.
  await press('ABR');
  await gone('EDITAR');
  await press('Padaria');
  await see('Alimentação • Padaria');
  // Some goal must be visible before the next line can prove that it isn't the new one.
  await see(/^Meta: /);
  expect(screen.queryByText('Meta: R$ 777,77')).toBeNull();
  await pressLabel('Opções');
  await press('Adicionar receita');
  await waitFor(() =>
    expect(KovNavigation.navigation?.getState().routes.at(-1)?.params).toMatchObject({
      source: 'Planning',
      params: { id: '1', codigoCategoria: 12, codigoCorGrupo: '#B4530A', codigoNaturezaContabilCategoria: 'D' },
    }),
  );
  KovNavigation.navigation?.goBack();
  await waitFor(() => expect(stack()).toEqual(['Start', 'Planning']));
  // From the subcategory, going back first shows the subcategories of the category and then all
  // categories, without leaving the screen.
  for (const before of ['Subcategorias', 'Categorias']) {
    await pressLabel('Voltar');
    await see(before);
  }
});

test('a new subcategory recalculates the plan, which the customer can then change', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  await enter('Planning');
  await see('Categorias');
  // The new code has no goal in the stored plan. The next time the sandbox reads the plans, it
  // notices this and adds a recalculated version.
  subcategoryOf(bank.customers.marina, { codigoCategoria: -1, codigoGrupoCategoria: 1, nomeCategoria: 'Doces' }, 'D');
  // Nothing on screen asks for the plan again by itself, so the answers are renewed. The result
  // needn't be awaited, because the next line waits for the message.
  void renewAnswers();
  await see('Prontinho! Recalculamos o seu orçamento.');
  await press('PLANEJAR DO MEU JEITO');
  await see('Quanto você quer gastar por mês?');
});
