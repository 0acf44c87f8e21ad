import { answer } from '@/sandbox';
import { enableKovCode } from './operations';

export const answers = [answer(enableKovCode, ({ password }) => void password)];
export const parameters = { NOVO_HABILITA_KOVCODE: 'true' };
