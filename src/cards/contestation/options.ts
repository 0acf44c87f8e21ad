/*
 * Adds the "Contestar compras" option to a card and chooses where it leads. It first loads the
 * earlier contestations: with them it opens their list, and if loading fails it offers to start a
 * new one instead.
 */
import { customerText } from '@/core/errors';
import { fetchAnswer } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { defineCardOption, type Opening } from '../options';
import { fetchContestedTransactions } from './operations';

export const loadContested = (cardAccount: number) => fetchContestedTransactions({ numeroContaCartao: String(cardAccount) });

async function redirectToContestationTimeline({ card: { numeroContaCartao: cardAccount }, navigation }: Opening) {
  // A new dispute doesn't need the earlier ones.
  async function offerContestation(error: Error) {
    // Navigates just on a yes, so declining leaves the customer where they were.
    const agrees = await ask({
      icon: 'payment-attention',
      title: 'Não foi possível consultar suas contestações',
      text: customerText(error),
      yes: 'Contestar uma compra',
      no: 'Agora não',
    });
    if (agrees) navigation.navigate('ContestationCardSelection', { cardAccountNumber: cardAccount });
  }
  // An empty list is truthy, so a customer without contestations still reaches OccurrenceQuery.
  const transactions = await run(() => fetchAnswer(loadContested, cardAccount), offerContestation);
  if (transactions) navigation.navigate('OccurrenceQuery', { cardAccount, transactions });
}

export const contestationOption = defineCardOption({
  id: 'CONTESTAR_COMPRAS',
  label: 'Contestar compras',
  iconName: 'payment-attention',
  place: 'invoice',
  flag: 'indicadorContestarCompras',
  target: redirectToContestationTimeline,
});
