import { expect, test } from 'vitest';
import { inRounds, pressEnter, readyAt } from './measure';
import {
  abroadInsteadOf,
  companyInsteadOf,
  farmerInsteadOf,
  isHomeDrawn,
  quietest,
  returningCustomer,
  visitorInsteadOf,
} from './returning';

const limits = { shareOfColdStart: 0.3, longestTask: 100 };

/** Each bundle with the buttons that open it from the home, and a text that only appears on its first screen. */
// biome-ignore format: one bundle per line, so that several areas can add theirs without conflicts
const bundles = [
  { bundle: 'Pix', buttons: ['Pix'], shows: 'Informe a chave Pix' },
  { bundle: 'The statement', buttons: ['Menu', 'Conta e extrato', /^Extrato Entradas/], shows: 'Futuros' },
  { bundle: 'Cards', buttons: ['Cartões'], shows: 'Dados do cartão' },
  { bundle: 'Credit', buttons: ['Menu', 'Empréstimos', /^Contratar empréstimo/], shows: 'Mais opções de crédito' },
  { bundle: 'Home loans', buttons: ['Menu', 'Empréstimos', /^Crédito imobiliário/], shows: 'Proposta 6912' },
  { bundle: 'Rural credit', isFarmer: true, buttons: ['Menu', 'Agronegócio', /^Custeio agropecuário/], shows: 'Proposta 60104' },
  { bundle: 'Rural releases', isFarmer: true, buttons: ['Menu', 'Agronegócio', /^Liberação de crédito/], shows: 'Operação 60101' },
  { bundle: 'Accounts abroad', isAbroad: true, buttons: [/^Perfil e segurança/, /^Minha conta no exterior/], shows: 'Celulares para SMS' },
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
  { bundle: 'The teen account', buttons: ['Menu', 'Serviços', /^Conta Brotal/], shows: 'a primeira conta começa aqui' },
  { bundle: 'The company portal', buttons: ['Menu', 'Serviços', /^Pedido feito na agência/], shows: 'Continue o pedido da empresa' },
  { bundle: 'Notices and refunds', buttons: ['Menu', 'Serviços', /^Restituição do IR/], shows: 'Onde você quer receber?' },
  { bundle: 'Tickets and visits', buttons: ['Menu', 'Serviços', /^Senhas e visitas/], shows: 'Atendimento agendado' },
  { bundle: 'The finance manager', buttons: ['Menu', 'Minhas finanças', /^Extrato multibanco/], shows: 'Escolher período' },
  { bundle: 'The profile journey', isVisitor: true, buttons: [/^Quero ser cliente/i, /^Conta digital rápida/], shows: 'Vamos começar com seu CPF' },
  { bundle: 'Social savings', isVisitor: true, buttons: [/^Quero ser cliente/i, /^Poupança social/], shows: 'Vamos abrir sua poupança' },
  { bundle: 'Agenda', isCompany: true, buttons: ['Menu', 'Conta e extrato', /^Agenda de recebíveis/], shows: 'Utilizado: ' },
  { bundle: 'Garantia', isCompany: true, buttons: ['Menu', 'Pagamentos', /^Liberar remessa/], shows: 'Libere as remessas' },
  { bundle: 'Controle de lotes', isCompany: true, buttons: ['Menu', 'Pagamentos', /^Controle de lotes/], shows: 'Acompanhe todos os lotes' },
];

test.each(bundles)(
  "$bundle opens quickly the first time and never blocks the customer's input",
  async ({ buttons, shows, isCompany, isFarmer, isAbroad, isVisitor }) => {
    const comeBack = await returningCustomer();
    const rounds = await inRounds(async () => {
      const { coldStart, ...person } = await comeBack();
      const instead = isCompany
        ? companyInsteadOf
        : isFarmer
          ? farmerInsteadOf
          : isAbroad
            ? abroadInsteadOf
            : isVisitor && visitorInsteadOf;
      const page = instead ? await instead(person.page) : person.page;
      if (!instead) await page.keyboard.press('Enter');
      if (!isVisitor) await readyAt(page, isHomeDrawn);
      const [last, ...before] = buttons
        .map((name) => page.getByRole('button', { name, exact: true }).or(page.getByRole('tab', { name, exact: true })))
        .map((button) => button.filter({ visible: true }).first())
        .reverse();
      for (const button of before.reverse()) await button.click();
      await page.waitForTimeout(3000); // wait for the widgets to load
      const isShown = `document.body.textContent.includes(${JSON.stringify(shows)})`;
      expect(await page.evaluate(isShown), `"${shows}" is there too early`).toBe(false);

      await last.focus();
      const cost = await pressEnter(page, isShown, 1000); // wait for the transition and the data
      await page.context().close();
      return { coldStart, ...cost };
    });

    const costs = quietest(rounds);
    expect(costs.shareOfColdStart).toBeLessThanOrEqual(limits.shareOfColdStart);
    expect(costs.longestTask).toBeLessThanOrEqual(limits.longestTask);
  },
  300_000,
);
