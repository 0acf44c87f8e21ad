import { KovError } from '@/core/errors';
import { type Bank, balanceInstitutions, participants } from '../banks/institutions';
import type { Period } from '../period/period';
import { useFigures } from '../shared/cache';
import { fetchBalanceFutureEvents, fetchBalances } from './operations';

export const UNAVAILABLE = 'Saldo indisponível. \nTente mais tarde.';

export const useBalances = (banks: Bank[]) =>
  useFigures('balances', [banks], async () => {
    const balances = await fetchBalances({ listaInstituicaoFinanceira: balanceInstitutions(banks) });
    // If there are no accounts, showing "0,00" would be wrong.
    if (!balances.quantidadeRegistroConta) throw new KovError(UNAVAILABLE);
    return balances;
  });

export const useExpectedBalances = (banks: Bank[], { firstDay, lastDay }: Period) =>
  useFigures('expected balances', [banks, firstDay, lastDay], () =>
    fetchBalanceFutureEvents({ startDate: firstDay, endDate: lastDay, listaInstituicaoParticipante: participants(banks) }),
  );
