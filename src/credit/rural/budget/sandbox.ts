/*
 * Answers the budget requests in the sandbox by reading and changing the proposal that
 * findProposal returns. An undefined budget on the proposal means that the bank's default applies,
 * so saving, restoring and the indicators all depend on that one field.
 */
import { flag } from '@/core/text';
import { answer, cents, reais, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { budgetOf, findProposal } from '../register/sandbox';
import { DONE } from '../sandbox';
import * as budget from './operations';

export const answers = [
  answer(budget.requestBudget, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta);
    // Codes are places in the list, starting at 1. Saving doesn't read them back, so the order of
    // the phases must be kept.
    const listaOrcamento = budgetOf(proposal).map((phase, place) => ({
      codigoFaseProducao: place + 1,
      nomeFaseProducao: phase.name,
      valorInsumo: reais(phase.goods),
      valorServico: reais(phase.services),
      valorTotal: reais(phase.total),
    }));
    return { quantidadeOrcamento: listaOrcamento.length, quantidadeAreaUnidade: proposal.size, listaOrcamento };
  }),
  answer(budget.requestBudgetIndicators, ({ bank, customer, body }) => {
    const { item, budget } = findProposal(bank, customer, body.numeroProposta);
    return {
      indicadorPermissaoEditarOrcamento: flag(!item.hasFixedBudget),
      indicadorOrcamentoPadrao: flag(budget === undefined),
    };
  }),
  answer(budget.requestBudgetModify, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    const changed = body.listaOrcamento.map((phase) => ({
      name: phase.nomeFaseProducao,
      goods: cents(Number(phase.valorInsumo)),
      services: cents(Number(phase.valorServico)),
      total: cents(Number(phase.valorTotal)),
    }));
    // One positive total is enough: 0 and 500 pass, 0 and 0 don't. An empty list is refused too,
    // because `every` is true for it.
    if (changed.every(({ total }) => total <= 0)) throw refuse(422, 'Informe quanto o seu empreendimento vai custar');
    // The copy without a budget yields the bank's amounts. The JSON texts match only if the keys
    // have the same order, so changed must list its keys as budgetOf does.
    const isSame = JSON.stringify(changed) === JSON.stringify(budgetOf({ ...proposal, budget: undefined }));
    proposal.budget = isSame ? undefined : changed;
    return {};
  }),
  answer(budget.requestRestoreBudget, ({ bank, customer, body }) => {
    findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN).budget = undefined;
    return DONE;
  }),
  answer(budget.requestConsultRecruitmentRequirement, ({ bank, customer, body }) => ({
    indicadorExigenciaContratacaoProagro: flag(findProposal(bank, customer, body.numeroProposta).item.needsProagro),
  })),
];
