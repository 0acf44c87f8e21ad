import { Money, StringUtil } from '@/core/text';
import { shortPercent } from '@/journeys/charts/axis';
import { monthName, toReais } from '../../shared/format';
import { ConsortiumConstants } from '../constants';
import type { AssemblyReference, BidQuota, Plan } from '../records';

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

const percentOf = (value: number, { valorBem }: Plan) => Math.round((1e6 * Money.cents(value)) / Money.cents(valorBem)) / 1e4;
const amountOf = (percent: number, { valorBem }: Plan) =>
  toReais(Money.times(Money.cents(valorBem), Math.round(percent * 1e4) / 1e6));

export const firstBid = ({ valorMinimoLance, plano }: BidQuota): BidState => ({
  bidSimulationMode: BidSimulationMode.VALUE,
  bidValue: valorMinimoLance,
  bidPercentage: percentOf(valorMinimoLance, plano),
});

/** Called when the slider moves. The value is an amount or a percentage, depending on the mode. */
export const moveTo = (value: number, { bidSimulationMode }: BidState, plan: Plan): BidState =>
  bidSimulationMode === BidSimulationMode.VALUE
    ? { bidSimulationMode, bidValue: value, bidPercentage: percentOf(value, plan) }
    : { bidSimulationMode, bidValue: amountOf(value, plan), bidPercentage: value };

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

/** Free bids mustn't equal the group's fixed bid. */
export const isFixedBid = ({ bidPercentage }: BidState, { percentualLanceFixo }: Plan) =>
  percentualLanceFixo > ConsortiumConstants.FIXED_BID_UNAVAILABLE && percentualLanceFixo === bidPercentage;

/** Returns the reason why this bid can't be simulated. */
export function problemOf(bid: BidState, quota: BidQuota): string | undefined {
  const [value, least, most] = [bid.bidValue, quota.valorMinimoLance, quota.valorMaximoLance].map(Money.cents);
  if (value < least || value > most) return 'O lance está fora dos limites do grupo. Escolha outro valor.';
  if (!isFixedBid(bid, quota.plano)) return undefined;
  return `${shortPercent(bid.bidPercentage)} é o lance fixo do grupo. Ofereça um pouco mais ou um pouco menos.`;
}

const OFFERED_ASSEMBLIES = 3;

export const assemblyOptions = (assemblies: AssemblyReference[] = []) =>
  assemblies
    .slice(0, OFFERED_ASSEMBLIES)
    .map(({ numero, mes, ano }) => ({ id: String(numero), label: `${StringUtil.capitalizeWords(monthName(mes))} / ${ano}` }));
