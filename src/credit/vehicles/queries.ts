import { useEffect, useEffectEvent } from 'react';
import { type Answered, useAnswer } from '@/core/query';
import { getListProposals } from './operations';
import { showErrorSheet } from './sheets';

export const useProposals = () => useAnswer(getListProposals, undefined, { select: ({ list = [] }) => list });

/** Shows an error in the screen's error sheet if there is nothing to show instead. */
export function useErrorSheet(sheet: Parameters<typeof showErrorSheet>[0], { data, error, refetch }: Answered<unknown>) {
  const tell = useEffectEvent((failure: Error) => showErrorSheet(sheet, failure, () => refetch()));
  const failure = data === undefined ? error : null;
  useEffect(() => void (failure && tell(failure)), [failure]);
}
