import { queryClient } from '@/core/query';
import { fetchDossieAsync } from './operations';

/** Whatever changes with an operation: its remittance, and the order that it was made of. */
export const EXCHANGED = 'exchanged';
export const refreshRemittances = () => void queryClient.invalidateQueries({ queryKey: [EXCHANGED] });

export const remittances = { queryKey: [EXCHANGED, 'remittances'], queryFn: () => fetchDossieAsync(), staleTime: 0 };

export const findRemittance = async (number: number) =>
  (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
