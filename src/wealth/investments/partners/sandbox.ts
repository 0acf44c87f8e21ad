/*
 * Answers each token request with a new random UUID.
 */
import { answer } from '@/sandbox';
import { getToken } from './operations';

export const answers = [answer(getToken, () => ({ ssoToken: crypto.randomUUID() }))];
