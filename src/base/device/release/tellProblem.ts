import { tellInSheet } from '@/journeys/asking/tellInSheet';

export const tellProblem = (title?: string, text?: string) => tellInSheet({ title, text });
