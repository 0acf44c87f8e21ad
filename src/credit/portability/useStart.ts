import { useAnswer } from '@/core/query';
import { getPortabilityStart } from './operations';

/** One answer contains the banks, the questions and the customer's requests. */
export const useStart = () => useAnswer(getPortabilityStart);
