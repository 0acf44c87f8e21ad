/*
 * Groups the levels of a plan by asset class or by risk, and matches the investments that the bank
 * has made to the levels they came from. The matching builds on the grouping by class, so both
 * show classes in the same order.
 */
import { Money } from '@/core/text';
import type { Application } from './contracts/operations';
import type { Level } from './operations';
import type { Simulation } from './simulation';

export function sortProductsByClass<L extends Level>(levels: L[]) {
  // A Set keeps the order of first appearance, so classes follow the plan: levels of A, B, A give
  // A and then B.
  return [...new Set(levels.map((level) => level.nomeClasse))].map((className) => ({
    className,
    productsByClass: levels.filter((level) => level.nomeClasse === className),
  }));
}

export const sortProductsByRisk = ({ listaNivel, listaRiscoPlano }: Simulation['plan']) =>
  listaRiscoPlano.map((risk) => ({
    riskName: risk.nomeTipoRiscoAtivo ?? 'Outros',
    riskColor: risk.codigoCorRiscoAtivo,
    value: risk.valorTotalRisco,
    productsByRisk: listaNivel.filter((level) => level.codigoTipoRiscoAtivo === risk.codigoRiscoPlano),
  }));

/**
 * Amounts are compared in cents, so tiny differences between fractions don't prevent a match. A
 * level without a match adds nothing to its class.
 */
const isMadeOf = (level: Level) => (made: Application) =>
  made.nomeAtivoFinanceiroReduzidoAplicacao === level.nomeAtivoFinanceiro &&
  made.dataInicioOperacaoAplicacao === level.dataInicioOperacao &&
  Money.cents(made.valorAplicacaoAtivoAplicacao) === Money.cents(level.valorSugestaoAplicacaoAtivo);

/** The investments that the bank has made, grouped by asset class. */
export const getInvestmentsSortedByClass = (levels: Level[], applications: Application[]) =>
  sortProductsByClass(levels).map(({ className, productsByClass }) => ({
    nomeClasse: className,
    produtos: productsByClass.flatMap((level) => applications.find(isMadeOf(level)) ?? []),
  }));
