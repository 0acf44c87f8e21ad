import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { queryClient } from '@/core/query';
import { showErrorSheet } from './sheets';

const VEHICLES = ['credit', 'vehicles'];

/** The bank moves a proposal on by itself, so nothing of it outlasts its screen. */
export const useVehicleQuery = <T>(key: unknown[], queryFn: () => Promise<T>) =>
  useQuery({ queryKey: [...VEHICLES, ...key], queryFn, gcTime: 0 }, queryClient);

export const refreshProposals = () => queryClient.invalidateQueries({ queryKey: VEHICLES });

/** Tells in the screen's error sheet that its data didn't come. */
export function useErrorSheet(
  sheet: Parameters<typeof showErrorSheet>[0],
  { error, refetch }: { error: Error | null; refetch(): unknown },
) {
  const tell = useEffectEvent((failure: Error) => showErrorSheet(sheet, failure, () => refetch()));
  useEffect(() => void (error && tell(error)), [error]);
}
