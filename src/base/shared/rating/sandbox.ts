import { answer } from '@/sandbox';
import { sendRating } from './operations';

export const answers = [answer(sendRating, () => {})];
