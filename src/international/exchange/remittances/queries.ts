import { queryClient } from '@/core/query';
import { fetchDossieAsync } from './operations';

/** The key for all queries that can change with an operation, such as transfers and payment orders. */
export const EXCHANGED = 'exchanged';
export const refreshRemittances = () => void queryClient.invalidateQueries({ queryKey: [EXCHANGED] });

export const remittances = { queryKey: [EXCHANGED, 'remittances'], queryFn: () => fetchDossieAsync(), staleTime: 0 };

export const findRemittance = async (number: number) =>
  (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
