/*
 * Plays the bank for goals: it links investments, closes contracts, and checks and carries out
 * redemptions on the sandbox's customers. A goal's investments are those that carry its purpose,
 * so linking and closing just change that mark. Checking a redemption notes in the session which
 * tax was told, and redeeming compares against that note, so the check has to come first in the
 * same session. Amounts are cents inside and reais in requests and answers.
 */
import {
  answer,
  type Customer,
  cents,
  checkTold,
  freeOf,
  investing,
  type MenuEntry,
  noteTold,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { findContract } from '../plan/contracts/sandbox';
import { checkGoalRedemption, closeContract, linkAsset, listLinkableAssets, redeemFromGoal } from './operations';

export const menu: MenuEntry[] = [
  { group: 'Investimentos', place: 30, text: 'Objetivos', screen: 'GoalsList', description: 'Guardar dinheiro para um plano' },
];

/**
 * An investment qualifies if it has no purpose, isn't empty and is free to its full balance. If
 * 100 of 50_000 are tied up, it isn't offered at all.
 */
const linkableOf = ({ investments }: Customer) =>
  investments.filter((each) => !each.purpose && each.balance > 0 && freeOf(each) === each.balance);

/**
 * Check and redemption must build the same text to find the same note, so the amount is in cents
 * in both. A different amount gives a different note.
 */
const aboutTax = (purpose: string, code: string, amount: number) => `tax on ${amount} in ${code} of ${purpose}`;

export const answers = [
  answer(listLinkableAssets, ({ customer }) => ({
    listaOcorrenciaTabela: linkableOf(customer).map(({ code, name, balance }) => ({
      codigoAtivoFinanceiro: Number(code),
      nomeAtivoFinanceiro: name,
      valorSaldoDisponivel: reais(balance),
    })),
  })),
  answer(linkAsset, (visit) => {
    // Searches the same list that the customer was offered, so an investment that has since been
    // linked or emptied is refused.
    const holding = linkableOf(visit.customer).find(({ code }) => Number(code) === visit.body.codigoAtivoFinanceiro);
    if (!holding) throw refuse(422, 'Este investimento não tem saldo disponível para vincular');
    investing.setAside(visit.customer, holding, findContract(visit).purpose);
    return {};
  }),
  answer(closeContract, (visit) => {
    const { contract, purpose } = findContract(visit);
    // Also empty investments: a redemption that is cancelled later puts its money back there.
    const holdings = visit.customer.investments.filter((each) => each.purpose === purpose);
    // Without a purpose the investments stay with the customer as ordinary ones; nothing is sold.
    for (const holding of holdings) investing.setAside(visit.customer, holding, undefined);
    contract.closed = visit.bank.clock.now();
    return {};
  }),
  answer(checkGoalRedemption, ({ body, customer, account, bank, session }) => {
    const { purpose, holdings } = findContract({ body, customer, bank });
    const listaAtivoResgate = body.listaAtivo.map(({ codigoAtivoFinanceiro, valorResgate, indicadorResgateTotal }) => {
      const product = investing.findProduct(codigoAtivoFinanceiro);
      // A product that the goal doesn't hold counts as a balance of 0.
      const held = holdings.find(({ code }) => code === product.code)?.balance ?? 0;
      // For a complete redemption the balance counts and the amount sent is ignored.
      const amount = indicadorResgateTotal === 'S' ? held : cents(valorResgate);
      const tax = investing.checkRedemption({ product, amount, account, purpose }).taxOn(amount);
      noteTold(session, aboutTax(purpose, product.code, amount), tax);
      return {
        codigoAtivoFinanceiro,
        nomeAtivoFinanceiro: product.name,
        valorResgate: reais(amount),
        valorImposto: reais(tax),
        dataCredito: wireDay(investing.paidOutOn(product, bank.clock.now())),
      };
    });
    return { listaAtivoResgate };
  }),
  answer(redeemFromGoal, ({ body, customer, account, bank, session }) => {
    const { purpose } = findContract({ body, customer, bank });
    const sales = body.listaAtivo.map(({ codigoAtivoFinanceiro, valorResgate }) => ({
      product: investing.findProduct(codigoAtivoFinanceiro),
      amount: cents(valorResgate),
      account,
      purpose,
    }));
    // All sales are checked before the first is carried out. Were both done in one loop, a refusal
    // of the second sale would leave the first one redeemed.
    for (const sale of sales) {
      const tax = investing.checkRedemption(sale).taxOn(sale.amount);
      checkTold(session, aboutTax(purpose, sale.product.code, sale.amount), tax, 'O imposto mudou', 'Volte e confira o resgate.');
    }
    const listaAtivoResgate = sales.map((sale, place) => {
      // Where the bank gives no date or tax, the money counts as due now and untaxed.
      const { due = bank.clock.now(), tax = 0 } = bank.redeem(sale);
      return {
        ...body.listaAtivo[place],
        nomeAtivoFinanceiro: sale.product.name,
        valorImposto: reais(tax),
        dataCredito: wireDay(due),
      };
    });
    return { listaAtivoResgate };
  }),
];
