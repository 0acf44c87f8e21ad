import { useRealEstateQuery } from '../queries';
import { getProponentsList } from './operations';

export const useProponents = (numeroProposta: string) =>
  useRealEstateQuery(['proponents', numeroProposta], () => getProponentsList({ numeroProposta }));
