import { type Cents, Money, writeReais } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { Registration, Slice } from '../shared/plan';
import type { Credit } from './credit';
import type { RequestElement, Simulation, TaxBand } from './operations';

export interface Withdrawal {
  item: Registration;
  /** In cents, before tax. */
  amount: Cents;
  /** The funds from which the customer can withdraw. */
  funds: Slice[];
  simulation?: Simulation;
  credit?: Credit;
  creditDays?: number;
  element?: RequestElement;
}

export const movementOf = ({ item, amount }: Withdrawal): Movement => ({ does: 'redeem', amount, payee: item.textoNomePlano });

export const withdrawalFlow = defineFlow<Withdrawal>({
  steps: [
    { name: 'WithdrawnValue' },
    { name: 'WithdrawnSimulation' },
    { name: 'WithdrawnCustomized' },
    { name: 'WithdrawnConfirmation' },
  ],
});

/** Whether nothing stays in the plan. Its total in the list can differ by some days' yield from what its funds hold. */
export const isResgateTotal = ({ item, amount, funds }: Withdrawal) =>
  amount === Money.sum(funds.map(({ value }) => value)) &&
  !item.funds?.some(({ textoNome }) => getFundoEmCarencia(item, textoNome));

/** If a plan has several funds, the withdrawal comes from all of them, so the grace period of a single fund doesn't matter. */
export const getFundoEmCarencia = (item: Registration, name: string) =>
  item.indicadorMultiploFundo ? 0 : item.funds?.find(({ textoNome }) => textoNome === name)?.numeroCarencia;

/** The number of days until the customer can withdraw from a plan with a single fund. For others, the pension company decides. */
export const graceOf = ({ indicadorMultiploFundo, funds = [] }: Registration) =>
  indicadorMultiploFundo || funds.length === 0 ? 0 : Math.min(...funds.map(({ numeroCarencia }) => numeroCarencia));

export const availableIn = (item: Registration, wallet: Slice[]) =>
  graceOf(item) > 0 ? [] : wallet.filter(({ name }) => !getFundoEmCarencia(item, name));

/**
 * The figures of the whole withdrawal. Empty if those of several tax rates don't add up to it, because then each rate is another
 * way to be taxed.
 */
export const totalsOf = (bands: TaxBand[], amount: Cents) =>
  bands.length === 1 || Money.sum(bands.map(({ valorBruto }) => Money.cents(valorBruto))) === amount ? figuresOf(bands) : [];

export function figuresOf(bands: { valorBruto: number; valorImposto: number; valorLiquido: number }[], write = writeReais) {
  const total = (field: keyof (typeof bands)[number]) => write(Money.sum(bands.map((band) => Money.cents(band[field]))));
  return [
    { label: 'Valor bruto', value: total('valorBruto') },
    { label: 'Imposto de Renda', value: total('valorImposto') },
    { label: 'Você recebe', value: total('valorLiquido') },
  ];
}
