import { type Answered, useAnswer } from '@/core/query';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { getListProposals } from './operations';
import { type ErrorSheet, newsOf } from './sheets';

export const useProposals = () => useAnswer(getListProposals, undefined, { select: ({ list = [] }) => list });

/** Shows an error in the screen's error sheet if there is nothing to show instead. */
export const useErrorSheet = (sheet: ErrorSheet, { error, refetch }: Answered<unknown>) =>
  useFailureSheet(error, (failure) => newsOf(sheet, failure, () => void refetch()));
