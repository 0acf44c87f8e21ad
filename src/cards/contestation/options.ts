import { customerText } from '@/core/errors';
import { fetchAnswer } from '@/core/query';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { run } from '@/journeys/task/run';
import { defineCardOption, type Opening } from '../options';
import { fetchContestedTransactions } from './operations';

const CONTESTATION_BOTTOM_SHEET_ID = 'CONTESTATION_BOTTOM_SHEET_ID';

export const loadContested = (cardAccount: number) => fetchContestedTransactions({ numeroContaCartao: String(cardAccount) });

function tellFailure(error: Error) {
  const title = 'Não foi possível consultar suas contestações';
  tellInSheet({ id: CONTESTATION_BOTTOM_SHEET_ID, icon: 'payment-attention', title, text: customerText(error) });
}

async function redirectToContestationTimeline({ card: { numeroContaCartao: cardAccount }, navigation }: Opening) {
  const transactions = await run(() => fetchAnswer(loadContested, cardAccount), tellFailure);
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
