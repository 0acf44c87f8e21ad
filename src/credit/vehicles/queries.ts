import { useEffect, useEffectEvent } from 'react';
import { type Answered, useAnswer } from '@/core/query';
import { getListProposals } from './operations';
import { showErrorSheet } from './sheets';

export const useProposals = () => useAnswer(getListProposals, undefined, { select: ({ list = [] }) => list });

/** Shows an error in the screen's error sheet if there is nothing to show instead. */
export function useErrorSheet(sheet: Parameters<typeof showErrorSheet>[0], { error: failure, refetch }: Answered<unknown>) {
  const tell = useEffectEvent((error: Error) => showErrorSheet(sheet, error, () => refetch()));
  useEffect(() => void (failure && tell(failure)), [failure]);
}
