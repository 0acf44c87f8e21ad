import { useEffect, useEffectEvent } from 'react';
import { queryClient } from '@/core/query';
import { useCurrent } from '@/journeys/tracker/useCurrent';
import { getListProposals } from './operations';
import { showErrorSheet } from './sheets';

const VEHICLES = ['credit', 'vehicles'];

export const useVehicleQuery = <T>(key: unknown[], queryFn: () => Promise<T>) => useCurrent([...VEHICLES, ...key], queryFn);

export const refreshProposals = () => queryClient.invalidateQueries({ queryKey: VEHICLES });

const LIST = 'proposals';
export const useProposals = () => useVehicleQuery([LIST], async () => (await getListProposals()).list ?? []);
export const refreshProposalList = () => queryClient.invalidateQueries({ queryKey: [...VEHICLES, LIST] });

/** Shows an error in the screen's error sheet if its data can't be loaded. */
export function useErrorSheet(
  sheet: Parameters<typeof showErrorSheet>[0],
  { error, refetch }: { error: Error | null; refetch(): unknown },
) {
  const tell = useEffectEvent((failure: Error) => showErrorSheet(sheet, failure, () => refetch()));
  useEffect(() => void (error && tell(error)), [error]);
}
