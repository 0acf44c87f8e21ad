import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { OK_I_GOT_IT, OPS_TITLE } from './words';

/** Explains what the customer has to correct first. */
export const tellProblem = (text: string) => tellInSheet({ icon: 'ui-warning', title: OPS_TITLE, text, close: OK_I_GOT_IT });
