/*
 * Loads the current and the expected balances of the selected banks for the screens. Both hooks
 * pass their answers through onlyCurrent, and the banks are part of the request, so another
 * selection leads to another request.
 */
import { KovError } from '@/core/errors';
import { onlyCurrent, useAnswer } from '@/core/query';
import { type Bank, balanceInstitutions, participants } from '../banks/institutions';
import type { Period } from '../period/period';
import { fetchBalanceFutureEvents, fetchBalances } from './operations';

export const UNAVAILABLE = 'Saldo indisponível. \nTente mais tarde.';

export const useBalances = (banks: Bank[]) =>
  onlyCurrent(useAnswer(loadBalances, { listaInstituicaoFinanceira: balanceInstitutions(banks) }));

/**
 * A zero or missing account count becomes an error, so callers treat it like a failed request.
 */
async function loadBalances(asked: Parameters<typeof fetchBalances>[0]) {
  const balances = await fetchBalances(asked);
  // If there are no accounts, showing "0,00" would be wrong.
  if (!balances.quantidadeRegistroConta) throw new KovError(UNAVAILABLE);
  return balances;
}

export const useExpectedBalances = (banks: Bank[], { firstDay, lastDay }: Period) =>
  onlyCurrent(
    useAnswer(fetchBalanceFutureEvents, {
      startDate: firstDay,
      endDate: lastDay,
      listaInstituicaoParticipante: participants(banks),
    }),
  );
