/*
 * Lets the sandbox accept the enabling request without further checks of its own.
 */
import { answer } from '@/sandbox';
import { enableKovCode } from './operations';

export const answers = [answer(enableKovCode, () => {})];
export const parameters = { NOVO_HABILITA_KOVCODE: 'true' };
