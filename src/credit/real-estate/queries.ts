import { queryClient } from '@/core/query';
import { useCurrent } from '@/journeys/tracker/useCurrent';

const REAL_ESTATE = ['credit', 'real estate'];

export const useRealEstateQuery = <T>(key: unknown[], queryFn: () => Promise<T>) => useCurrent([...REAL_ESTATE, ...key], queryFn);

/** Call this after anything that changes a proposal, a simulation or a home. */
export const refreshRealEstate = () => queryClient.invalidateQueries({ queryKey: REAL_ESTATE });
