/*
 * Answers the request for remote settings with no values at all.
 */
import { answerAnyone } from '@/sandbox';
import { fetchValues } from './remote-config';

export const answers = [answerAnyone(fetchValues, () => ({}))];
