import { optional } from '@/core/query';
import { type Cents, Money, upperFirst } from '@/core/text';
import { apportion } from '@/core/text/apportion';
import {
  consultAvailableInvestmentRequest,
  consultContractInvestmentRequest,
  detailEnrollmentRequest,
  type EnrolmentDetail,
  type PensionFund,
} from '../shared/operations';
import { withCpf } from '../shared/withCpf';

/** Whole percentages by the fund's id. */
export type Distribution = Record<number, number>;

export interface Allocation {
  numeroIdentificadorUnicoInvestimento: number;
  numeroPercentualAlocacao: number;
}

interface FundsOptions {
  /** For screens that can do with the funds that the plan already has, if the others can't be loaded. */
  ownSuffice?: boolean;
}

export async function fundsOfPlan(
  { textoMatricula: matricula, ...known }: { textoMatricula: string; dataInscricao?: string },
  { ownSuffice }: FundsOptions = {},
): Promise<PensionFund[]> {
  const { dataInscricao } = known.dataInscricao ? (known as EnrolmentDetail) : await detailEnrollmentRequest({ matricula });
  const plan = await withCpf({ matricula, dataInscricao });
  const others = consultAvailableInvestmentRequest(plan);
  const [own, further = []] = await Promise.all([consultContractInvestmentRequest(plan), ownSuffice ? optional(others) : others]);
  return [...own, ...further];
}

/** Rounds the shares so that they still add up to 100. */
export function distributionOf(shares: [id: number, share: number][]): Distribution {
  const whole = apportion(
    100,
    shares.map(([, share]) => share),
  );
  return Object.fromEntries(shares.map(([id], place) => [id, whole[place]]));
}

export const percentageLeft = (distribution: Distribution) =>
  Object.values(distribution).reduce((left, share) => left - share, 100);

/** False if a distribution has other funds: it was made for another plan, and nobody would see where the rest goes. */
export const fitsFunds = (distribution: Distribution, funds: PensionFund[]) =>
  Object.keys(distribution).every((id) => funds.some((fund) => fund.id === Number(id)));

export function distributionProblem(distribution: Distribution): string | undefined {
  const left = percentageLeft(distribution);
  if (left === 0) return undefined;
  return `A distribuição precisa somar 100%. ${left > 0 ? `Falta distribuir ${left}%` : `Tire ${-left}% de algum fundo`}.`;
}

/** Each fund's part in cents. If the distribution is complete, the parts add up to the exact amount. */
export function partsOf(amount: Cents, funds: PensionFund[], distribution: Distribution): Cents[] {
  const shares = funds.map(({ id }) => distribution[id] ?? 0);
  return percentageLeft(distribution) === 0
    ? Money.split(amount, shares)
    : shares.map((share) => Money.times(amount, share / 100));
}

/** Simple averages over the chosen funds. */
export function averagesOf(funds: PensionFund[], distribution: Distribution) {
  const chosen = funds.filter(({ id }) => distribution[id] > 0);
  const average = (figure: (fund: PensionFund) => number | undefined) =>
    chosen.reduce((sum, fund) => sum + (figure(fund) ?? 0), 0) / chosen.length || 0;
  return { taf: average((fund) => fund.numeroTarifa), rentability: average((fund) => fund.valorRentabilidadeDozeMeses) };
}

/**
 * What the whole wallet costs and yields: a fund counts as much as it holds. NaN, which is shown as unknown, if the bank doesn't
 * tell a figure of one of them, or which funds there are.
 */
export function figuresOf(funds: PensionFund[], distribution: Distribution) {
  const total = 100 - percentageLeft(distribution);
  const chosen = Object.entries(distribution).filter(([, share]) => share > 0);
  const weighted = (figure: (fund: PensionFund) => number | undefined) =>
    chosen.reduce(
      (sum, [id, share]) => {
        const fund = funds.find((each) => each.id === Number(id));
        return sum + ((fund && figure(fund)) ?? Number.NaN) * (share / total);
      },
      chosen.length > 0 ? 0 : Number.NaN,
    );
  return {
    valorTarifa: weighted((fund) => fund.numeroTarifa),
    valorRentabilidade: weighted((fund) => fund.valorRentabilidadeDozeMeses),
  };
}

export const allocationsOf = (distribution: Distribution): Allocation[] =>
  Object.entries(distribution).map(([id, share]) => ({
    numeroIdentificadorUnicoInvestimento: Number(id),
    numeroPercentualAlocacao: share,
  }));

export const getTafValue = ({ numeroTarifa = 0 }: PensionFund) => `${String(numeroTarifa).replace('.', ',')} %`;

export const getRiskName = ({ textoGravacaoRisco: risk }: PensionFund) => (risk ? `Risco ${upperFirst(risk)}` : '');
