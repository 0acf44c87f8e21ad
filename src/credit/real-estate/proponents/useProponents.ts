import { useAnswer } from '@/core/query';
import { getProponentsList } from './operations';

export const useProponents = (numeroProposta: string) => useAnswer(getProponentsList, { numeroProposta });
