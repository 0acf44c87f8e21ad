import { tellInSheet } from '@/journeys/tellInSheet';

export const tellProblem = (title?: string, text?: string) => tellInSheet({ id: 'release problem', title, text });
