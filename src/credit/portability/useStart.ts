import { useLoanQuery } from '../contracts/queries';
import { getPortabilityStart } from './operations';

/** The banks, the questions and the customer's requests come in one answer. */
export const useStart = () => useLoanQuery(['portability'], () => getPortabilityStart());
