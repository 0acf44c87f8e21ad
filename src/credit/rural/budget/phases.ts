import { type Cents, Money } from '@/core/text';
import { plainDecimal } from '../../shared/format';
import { timesQuantity } from '../quantities';
import type { Budget, BudgetPhase } from './operations';

/** Amounts are in cents while the customer edits them. */
export interface Phase {
  code: number;
  name: string;
  goods: Cents;
  services: Cents;
  total: Cents;
}

export const phasesOf = ({ listaOrcamento }: Budget): Phase[] =>
  listaOrcamento.map((phase) => {
    const [goods, services] = [Money.cents(phase.valorInsumo), Money.cents(phase.valorServico)];
    return {
      code: phase.codigoFaseProducao,
      name: phase.nomeFaseProducao,
      goods,
      services,
      total: Money.cents(phase.valorTotal),
    };
  });

export const toBank = (phases: Phase[]): BudgetPhase<string>[] =>
  phases.map(({ code, name, goods, services, total }) => ({
    codigoFaseProducao: code,
    nomeFaseProducao: name,
    valorInsumo: plainDecimal(goods),
    valorServico: plainDecimal(services),
    valorTotal: plainDecimal(total),
  }));

/** The totals for goods and services are per hectare, the overall total is for the whole area. */
export function totalsOf(phases: Phase[], size: number) {
  const goods = Money.sum(phases.map((phase) => phase.goods));
  const services = Money.sum(phases.map((phase) => phase.services));
  return { goods, services, general: timesQuantity(Money.sum([goods, services]), size) };
}

export const sumOfTotals = (phases: Phase[]) => Money.sum(phases.map(({ total }) => total));

/** Changes a price per hectare, and with it the total of its phase. */
export function withPrice(phases: Phase[], code: number, price: Partial<Pick<Phase, 'goods' | 'services'>>, size: number) {
  return phases.map((phase) => {
    if (phase.code !== code) return phase;
    const changed = { ...phase, ...price };
    return { ...changed, total: timesQuantity(Money.sum([changed.goods, changed.services]), size) };
  });
}

export const withTotal = (phases: Phase[], code: number, total: Cents) =>
  phases.map((phase) => (phase.code === code ? { ...phase, total } : phase));
