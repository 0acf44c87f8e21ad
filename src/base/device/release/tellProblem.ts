import { tellInSheet } from '@/journeys/asking/tellInSheet';

export const tellProblem = (title?: string, text?: string) => tellInSheet({ id: 'release problem', title, text });
