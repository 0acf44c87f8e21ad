import { DateUtil } from '@/core/date';
import { capitalizeWords, Money } from '@/core/text';
import { shortPercent } from '@/journeys/charts/axis';
import { monthName } from '../../shared/format';
import { ConsortiumConstants } from '../constants';
import type { Assembly, BidQuota } from '../records';

/** Whether the customer enters an amount or a percentage of the credit. */
export const BidSimulationMode = { VALUE: 'V', PERCENT: 'P' } as const;
type Mode = (typeof BidSimulationMode)[keyof typeof BidSimulationMode];

interface BidState {
  bidSimulationMode: Mode;
  /** In reais. */
  bidValue: number;
  /** In per cent of the credit, with up to four decimals. */
  bidPercentage: number;
}

const percentOf = (value: number, { valorBem }: BidQuota) => Math.round((1e6 * Money.cents(value)) / Money.cents(valorBem)) / 1e4;

/** The group's limits are exact amounts. Their percentages are rounded, and would give an amount outside of them. */
function amountOf(percent: number, quota: BidQuota) {
  if (percent === quota.percentualMinimoLanceLivre) return quota.valorMinimoLance;
  if (percent === quota.percentualMaximoLanceLivre) return quota.valorMaximoLance;
  return Money.reais(Money.times(Money.cents(quota.valorBem), Math.round(percent * 1e4) / 1e6));
}

export const firstBid = (quota: BidQuota): BidState => ({
  bidSimulationMode: BidSimulationMode.VALUE,
  bidValue: quota.valorMinimoLance,
  bidPercentage: percentOf(quota.valorMinimoLance, quota),
});

/** Called when the slider moves. The value is an amount or a percentage, depending on the mode. */
export const moveTo = (value: number, { bidSimulationMode }: BidState, quota: BidQuota): BidState =>
  bidSimulationMode === BidSimulationMode.VALUE
    ? { bidSimulationMode, bidValue: value, bidPercentage: percentOf(value, quota) }
    : { bidSimulationMode, bidValue: amountOf(value, quota), bidPercentage: value };

/** The slider's settings for the current mode. */
export const sliderOf = ({ bidSimulationMode, bidValue, bidPercentage }: BidState, quota: BidQuota) =>
  bidSimulationMode === BidSimulationMode.VALUE
    ? { mode: 'money', value: bidValue, minimumValue: quota.valorMinimoLance, maximumValue: quota.valorMaximoLance }
    : {
        mode: 'percent',
        value: bidPercentage,
        minimumValue: quota.percentualMinimoLanceLivre,
        maximumValue: quota.percentualMaximoLanceLivre,
      };

/** Free bids mustn't equal the group's fixed bid. Its amount is rounded, so both percentages are calculated from the amounts. */
export const isFixedBid = ({ bidValue }: BidState, quota: BidQuota) =>
  quota.valorLanceFixo > ConsortiumConstants.FIXED_BID_UNAVAILABLE &&
  percentOf(quota.valorLanceFixo, quota) === percentOf(bidValue, quota);

/** Returns the reason why this bid can't be simulated. */
export function problemOf(bid: BidState, quota: BidQuota): string | undefined {
  const [value, least, most] = [bid.bidValue, quota.valorMinimoLance, quota.valorMaximoLance].map(Money.cents);
  if (value < least || value > most) return 'O lance está fora dos limites do grupo. Escolha outro valor.';
  if (!isFixedBid(bid, quota)) return undefined;
  return `${shortPercent(bid.bidPercentage)} é o lance fixo do grupo. Ofereça um pouco mais ou um pouco menos.`;
}

const OFFERED_ASSEMBLIES = 3;

/** A bid names its assembly by the number. If the group's list is missing, at least the quota's next assembly is offered. */
export function assemblyOptions({ assembleiasDisponiveis = [] }: Partial<Assembly>, quota: Partial<BidQuota> = {}) {
  const next = quota.dataAssembleia ? DateUtil.newDate(quota.dataAssembleia) : undefined;
  const known =
    assembleiasDisponiveis.length === 0 && next && quota.numeroAssembleia
      ? [{ numero: quota.numeroAssembleia, mes: next.getMonth() + 1, ano: next.getFullYear() }]
      : assembleiasDisponiveis;
  return known
    .slice(0, OFFERED_ASSEMBLIES)
    .map(({ numero, mes, ano }) => ({ id: String(numero), label: `${capitalizeWords(monthName(mes))} / ${ano}` }));
}
