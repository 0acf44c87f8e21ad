import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { OK_I_GOT_IT, OPS_TITLE } from './words';

/** What the receiver must mend before going on. */
export const tellProblem = (text: string) =>
  tellInSheet({ id: 'receiver problem', icon: 'ui-warning', title: OPS_TITLE, text, close: OK_I_GOT_IT });
