import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logInAs } from '../logIn';
import { backToTabs } from '../steps/dealings';
import { openSlowly, pressEnter, tooHigh } from './measure';

interface Bundle {
  bundle: string;
  /** By default, a person with an account. */
  who?: 'company' | 'farmer' | 'abroad' | 'visitor';
  buttons: (string | RegExp)[];
  shows: string;
}

/**
 * Each bundle with the buttons that open it from the home, and a text that only appears on its first screen. Those that open on the home
 * itself come before those in the menu.
 */
// biome-ignore format: one bundle per line, so that several areas can add theirs without conflicts
const bundles: Bundle[] = [
  { bundle: 'Pix', buttons: ['Pix'], shows: 'Informe a chave Pix' },
  { bundle: 'Cards', buttons: ['Cartões'], shows: 'Mais opções' },
  { bundle: 'The statement', buttons: ['Menu', 'Conta e extrato', /^Extrato Entradas/], shows: 'Futuros' },
  { bundle: 'Credit', buttons: ['Menu', 'Empréstimos', /^Contratar empréstimo/], shows: 'Mais opções de crédito' },
  { bundle: 'Home loans', buttons: ['Menu', 'Empréstimos', /^Crédito imobiliário/], shows: 'Proposta 6912' },
  { bundle: 'Rural credit', who: 'farmer', buttons: ['Menu', 'Agronegócio', /^Custeio agropecuário/], shows: 'Proposta 60104' },
  { bundle: 'Rural releases', who: 'farmer', buttons: ['Menu', 'Agronegócio', /^Liberação de crédito/], shows: 'Operação 60101' },
  { bundle: 'Accounts abroad', who: 'abroad', buttons: [/^Perfil e segurança/, /^Minha conta no exterior/], shows: 'Celulares para SMS' },
  { bundle: 'Supplier payment', buttons: ['Menu', 'Empréstimos', /^Consórcio/, /^Pagar um fornecedor/], shows: 'O que você vai comprar?' },
  { bundle: 'Investments', buttons: ['Menu', 'Investimentos', /^Central de Investimentos/], shows: 'Total investido' },
  { bundle: 'Pension and DDA', buttons: ['Menu', 'Pagamentos', /^Agenda de boletos/], shows: 'Vence hoje' },
  { bundle: 'The tutorial of the finances', buttons: ['Menu', 'Minhas finanças', /^Como funciona/], shows: 'Suas finanças em um só lugar' },
  { bundle: 'Insurance', buttons: ['Menu', 'Seguros', /^Meus seguros/], shows: 'Vigente até' },
  { bundle: 'Exchange', buttons: ['Menu', 'Câmbio e exterior', /^Central de câmbio/], shows: 'Dólar americano hoje' },
  { bundle: 'The dental plan', buttons: ['Menu', 'Seguros', /^Plano dental/], shows: 'O que o plano cobre' },
  { bundle: 'Shopping', buttons: ['Menu', 'Shopping Kov', /^Shopping Ofertas/], shows: 'Cartões-presente' },
  { bundle: 'Partner shops', buttons: ['Menu', 'Shopping Kov', /^Cashback em lojas/], shows: 'O que você procura?' },
  { bundle: 'The marketplace', buttons: ['Menu', 'Shopping Kov', /^Bazarin/], shows: 'Mais vendidos' },
  { bundle: 'Card terminals', buttons: ['Menu', 'Serviços', /^Maquininha Ternio/], shows: 'Venda no cartão e no Pix' },
  { bundle: 'The youth account', buttons: ['Menu', 'Serviços', /^Conta Brotal/], shows: 'a primeira conta começa aqui' },
  { bundle: 'The company portal', buttons: ['Menu', 'Serviços', /^Pedido feito na agência/], shows: 'Continue o pedido da empresa' },
  { bundle: 'Notices and refunds', buttons: ['Menu', 'Serviços', /^Restituição do IR/], shows: 'Onde você quer receber?' },
  { bundle: 'Tickets and visits', buttons: ['Menu', 'Serviços', /^Senhas e visitas/], shows: 'Atendimento agendado' },
  { bundle: 'The finance manager', buttons: ['Menu', 'Minhas finanças', /^Extrato multibanco/], shows: 'Escolher período' },
  { bundle: 'The profile journey', who: 'visitor', buttons: [/^Quero ser cliente/i, /^Conta digital rápida/], shows: 'Vamos começar com seu CPF' },
  { bundle: 'Social savings', who: 'visitor', buttons: [/^Quero ser cliente/i, /^Poupança social/], shows: 'Vamos abrir sua poupança' },
  { bundle: 'Agenda', who: 'company', buttons: ['Menu', 'Conta e extrato', /^Agenda de recebíveis/], shows: 'Utilizado: ' },
  { bundle: 'Garantia', who: 'company', buttons: ['Menu', 'Pagamentos', /^Liberar remessa/], shows: 'Libere as remessas' },
  { bundle: 'Controle de lotes', who: 'company', buttons: ['Menu', 'Pagamentos', /^Controle de lotes/], shows: 'Acompanhe todos os lotes' },
];

/**
 * As shares of the time that the app took to start on the same phone, which is about 400 milliseconds. People notice if a phone doesn't
 * respond for 100 of them.
 */
const atMost = { time: 0.5, longestTask: 0.25 };

test.each(['person', 'company', 'farmer', 'abroad', 'visitor'] as const)(
  "bundles for a %s open quickly the first time and never block the customer's input",
  async (kind) => {
    let slow = bundles.filter(({ who = 'person' }) => who === kind);
    // Other processes can only make it slower, so what was quick once is quick.
    for (let round = 0; round < 3 && slow.length > 0; round++) slow = await openEach(kind, slow);
    expect(slow.map(({ bundle }) => bundle)).toEqual([]);
  },
  600_000,
);

/** Opens the bundles one after the other on a new phone. Returns those that were too slow. */
async function openEach(kind: keyof typeof logInAs | 'visitor', wanted: Bundle[]): Promise<Bundle[]> {
  const { page, milliseconds: start } = await openSlowly({
    path: '/',
    isReady: () => document.querySelector('#root button') !== null,
  });
  if (kind !== 'visitor') await logInAs[kind](page);
  await page.waitForTimeout(3000); // wait for the widgets to load
  const slow: Bundle[] = [];
  const table: Record<string, object> = {};
  for (const each of wanted) {
    const { milliseconds, longestTask } = await open(page, each);
    const costs = { time: milliseconds / start, longestTask: longestTask / start };
    table[each.bundle] = costs;
    if (tooHigh(costs, atMost).length > 0) slow.push(each);
    if (kind === 'visitor') await page.reload();
    else await backToTabs(page);
  }
  console.table({ ...table, 'at most': atMost });
  await page.context().close();
  return slow;
}

async function open(page: Page, { buttons, shows }: Bundle) {
  const named = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: true })
      .or(page.getByRole('tab', { name, exact: true }))
      .filter({ visible: true })
      .first();
  const back = named('Voltar');
  for (const name of buttons.slice(0, -1)) {
    await named(name).or(back).first().waitFor();
    if (!(await named(name).isVisible())) await back.click(); // the menu still shows another group
    await named(name).click();
  }
  const last = named(buttons[buttons.length - 1]);
  await last.focus();
  await page.waitForTimeout(1000); // wait for the transition
  const isShown = `document.body.textContent.includes(${JSON.stringify(shows)})`;
  expect(await page.evaluate(isShown), `"${shows}" is there too early`).toBe(false);
  return pressEnter(page, isShown, 1000); // wait for the transition and the data
}
