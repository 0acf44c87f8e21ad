import { useLoanQuery } from '../contracts/queries';
import { getPortabilityStart } from './operations';

/** One answer contains the banks, the questions and the customer's requests. */
export const useStart = () => useLoanQuery(['portability'], () => getPortabilityStart());
