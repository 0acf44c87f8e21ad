import { tell } from '@/journeys/asking/ask';

export const tellProblem = (title?: string, text?: string) => tell({ title, text });
