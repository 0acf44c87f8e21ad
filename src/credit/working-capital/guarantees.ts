import { type Cents, Money } from '@/core/text';
import type { Guarantee, GuaranteeKind, GuaranteeToAnalyse } from './operations';

/** A personal guarantee by a guarantor. All other types are assets that cover an amount. */
export const PERSONAL_GUARANTEE_CODE = 3865;

const isPersonalKind = (kind: GuaranteeKind) => kind.codigoEspecieGarantiaMatriz === PERSONAL_GUARANTEE_CODE;
const isPersonal = (guarantee: Guarantee) => guarantee.codigoGarantia === PERSONAL_GUARANTEE_CODE;

/** Splits the amount evenly among the assets, in whole reais. The first one also covers the remainder. */
export function guaranteesToAnalyse(amount: Cents, chosen: GuaranteeKind[]): GuaranteeToAnalyse[] {
  const things = chosen.filter((kind) => !isPersonalKind(kind));
  const share = things.length > 0 ? Money.wholeReais(Money.share(amount, things.length, 'down')) : 0;
  const rest = Money.minus(amount, Money.times(share, things.length));
  const shareOf = (kind: GuaranteeKind) => (kind === things[0] ? Money.sum([share, rest]) : share);
  return chosen.map((kind) => ({
    codigoEspecieGarantia: kind.codigoEspecieGarantia,
    codigoFormaVinculacao: kind.codigoFormaVinculacao,
    codigoEspecieGarantiaMatriz: kind.codigoEspecieGarantiaMatriz,
    valorGarantia: isPersonalKind(kind) ? 0 : Money.reais(shareOf(kind)),
    percentualComprometidoOperacao: chosen.length === 1 ? 100 : 0,
    codigoBem: 0,
  }));
}

const firstOfEach = (list: Guarantee[], field: keyof Guarantee) =>
  list.filter((guarantee, place) => list.findIndex((other) => other[field] === guarantee[field]) === place);

const things = (list: Guarantee[]) => list.filter((guarantee) => !isPersonal(guarantee));

export const listAdditionalGuarantees = (list: Guarantee[]) => firstOfEach(things(list), 'codigoGarantia');
/** The guarantors. If the bank doesn't name them, the kinds of their guarantees. */
export const listPersonalGuarantees = (list: Guarantee[]) => [
  ...new Set(list.filter(isPersonal).map(({ nomeGarantidor, nomeGarantia }) => nomeGarantidor ?? nomeGarantia)),
];

/** "Recebíveis de cartão e Duplicatas" */
export const describeGuarantees = (list: Guarantee[]) =>
  firstOfEach(things(list), 'codigoEspecieGarantia')
    .map(({ nomeGarantia }) => nomeGarantia)
    .join(' e ');
