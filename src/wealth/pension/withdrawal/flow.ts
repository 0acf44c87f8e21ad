import { type Cents, Money, writeReais } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { Registration } from '../shared/plan';
import type { Credit } from './credit';
import type { RequestElement, Simulation } from './operations';

export interface Withdrawal {
  item: Registration;
  /** In cents, before tax. */
  amount: Cents;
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

export const isResgateTotal = ({ item, amount }: Withdrawal) => amount === Money.cents(item.total);

/** If a plan has several funds, the withdrawal comes from all of them, so the grace period of a single fund doesn't matter. */
export const getFundoEmCarencia = (item: Registration, name: string) =>
  item.indicadorMultiploFundo ? 0 : item.funds?.find(({ textoNome }) => textoNome === name)?.numeroCarencia;

export function figuresOf(bands: { valorBruto: number; valorImposto: number; valorLiquido: number }[], write = writeReais) {
  const total = (field: keyof (typeof bands)[number]) => write(Money.sum(bands.map((band) => Money.cents(band[field]))));
  return [
    { label: 'Valor bruto', value: total('valorBruto') },
    { label: 'Imposto de Renda', value: total('valorImposto') },
    { label: 'Você recebe', value: total('valorLiquido') },
  ];
}
