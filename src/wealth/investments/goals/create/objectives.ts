/*
 * Supplies the objectives a customer can save for, puts them in display order and keeps the bank's
 * ideas in storage for later visits. It also offers a loan to customers who can't wait, choosing
 * the simulation by the objective's code.
 */
import { KovRenderer } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inLogin } from '@/core/request';
import { json, persisted } from '@/core/storage';
import { ask } from '@/journeys/asking/ask';
import { listInvestorProducts, type Objective, OWN_OBJECTIVE } from '../../plan/operations';
import type { InvestorProfile } from '../../profile/operations';

/**
 * The customer's own objective is recognised by its name, not by its code.
 */
export const isOwn = (objective: Objective) => objective.nomeObjetivoPlanoInvestimento === OWN_OBJECTIVE;

/**
 * Counting the own objective as 0 puts it below the positive codes. With codes 1 to 6, where 2 is
 * the own one, the order becomes 6, 5, 4, 3, 1, 2.
 */
const ordem = (objective: Objective) => (isOwn(objective) ? 0 : objective.codigoObjetivoPlanoInvestimento);

/** Highest code first, and the customer's own objective last. */
export const ownLast = (objectives: Objective[]) => [...objectives].sort((one, other) => ordem(other) - ordem(one));

export const useObjectives = () => useAnswer(listInvestorProducts);

const goalCards = persisted('@GOALS_STORE:GOALS_CARDS_KEY', json<Objective[]>([]), 'customer');

/** The bank's ideas for goals. Loaded only once, and only for customers with a risk profile. */
export async function loadGoalCards({ codigoTipoPerfil, codigoPerfilInvestidor }: InvestorProfile): Promise<Objective[]> {
  // A profile code of 0 means there is no risk profile, so neither the storage nor the bank is
  // asked.
  if (codigoPerfilInvestidor === 0) return [];
  const stored = await inLogin(goalCards.get());
  // An empty list is also the storage's default, so it counts as not loaded yet and the bank is
  // asked again.
  if (stored.length > 0) return stored;
  const cards = ownLast(await listInvestorProducts({ codigoTipoPerfil, codigoPerfilInvestidor }));
  // Storing isn't awaited, so the caller gets the cards without waiting for the write.
  void goalCards.set(cards);
  return cards;
}

const CREDITS: Record<number, { name: string; action: string } | undefined> = {
  4: { name: 'um crédito imobiliário', action: 'tela/SimulacaoCreditoImobiliario/entrada' },
  5: { name: 'um financiamento de veículo', action: 'tela/SimulacaoCreditoVeiculo/entrada' },
};

/**
 * Objectives without an entry above get the general loan, for example 1.
 */
const creditFor = (objective: number) =>
  CREDITS[objective] ?? { name: 'um empréstimo', action: 'tela/CreditoSimplificado/entrada' };

export async function offerCredit(objective: number) {
  const { name, action } = creditFor(objective);
  const wantsIt = await ask({
    icon: 'dollar-circle',
    title: 'Precisa do dinheiro antes?',
    text: `Você pode simular ${name}, sem compromisso. No crédito você paga juros; investindo, você os recebe.`,
    yes: 'Simular crédito',
    no: 'Continuar com o objetivo',
  });
  if (wantsIt) KovRenderer.render(action);
}
