import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type ErrorSheet, useErrorSheet } from './failures';

const NOTES = 'rural product notes';

/** Call this after every order, so that the limit and all notes reload. */
export const refreshNotes = () => void queryClient.invalidateQueries({ queryKey: [NOTES] });

export function useNoteQuery<T>(key: unknown[], queryFn: () => Promise<T>, sheet: ErrorSheet) {
  const query = useQuery({ queryKey: [NOTES, ...key], queryFn, staleTime: 0 }, queryClient);
  useErrorSheet(sheet, query);
  return query;
}
