import { tell } from '@/journeys/asking/ask';
import { OK_I_GOT_IT, OPS_TITLE } from './words';

/** Explains what the customer has to correct first. */
export const tellProblem = (text: string) => tell({ icon: 'ui-warning', title: OPS_TITLE, text, yes: OK_I_GOT_IT });
