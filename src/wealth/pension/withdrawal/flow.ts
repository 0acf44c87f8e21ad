import { type Cents, Money, writeMoney } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { Registration, Slice } from '../shared/plan';
import type { Credit } from './credit';
import type { RequestElement, TaxBand, WithdrawalSimulation } from './operations';

export interface Withdrawal {
  item: Registration;
  /** In cents, before tax. */
  amount: Cents;
  /** Everything that is in the plan. */
  available: Cents;
  funds: Slice[];
  simulation?: WithdrawalSimulation;
  credit?: Credit;
  creditDays?: number;
  element?: RequestElement;
}

export const withdrawalOf = ({ item, amount }: Withdrawal): Movement => ({ does: 'redeem', amount, payee: item.textoNomePlano });

export const withdrawalFlow = defineFlow<Withdrawal>({
  steps: [
    { name: 'WithdrawnValue' },
    { name: 'WithdrawnSimulation' },
    { name: 'WithdrawnCustomized', applies: ({ funds }) => funds.length > 0 },
    { name: 'WithdrawnConfirmation' },
  ],
});

/** Whether nothing stays in the plan. */
export const isResgateTotal = ({ amount, available }: Withdrawal) => amount === available;

/**
 * The days of the plan's grace period. Only the company knows whether it's over, and whether it matters for a plan with several
 * funds, so this never stops a withdrawal.
 */
export const graceOf = ({ indicadorMultiploFundo, funds = [] }: Registration) =>
  indicadorMultiploFundo ? 0 : Math.max(0, ...funds.map(({ numeroCarencia }) => numeroCarencia));

/**
 * The figures of the whole withdrawal. Empty if those of several tax rates don't add up to it, because then each rate is another
 * way to be taxed.
 */
export const totalsOf = (bands: TaxBand[] = [], amount: Cents) =>
  bands.length === 1 || Money.sum(bands.map(({ valorBruto }) => Money.cents(valorBruto))) === amount ? figuresOf(bands) : [];

export function figuresOf(bands: { valorBruto: number; valorImposto: number; valorLiquido: number }[]) {
  const total = (field: keyof (typeof bands)[number]) => writeMoney(Money.sum(bands.map((band) => Money.cents(band[field]))));
  return [
    { label: 'Valor bruto', value: total('valorBruto') },
    { label: 'Imposto de Renda', value: total('valorImposto') },
    { label: 'Você recebe', value: total('valorLiquido') },
  ];
}
