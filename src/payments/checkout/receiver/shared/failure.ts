/*
 * Shows problems in a sheet with a fixed title and button, using a general sentence when a failure
 * leaves no text after cleaning.
 */
import { cleanErrorText, customerText } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { OK_I_GOT_IT, OPS_TITLE } from './words';

const ERROR_OPS_TRY_AGAIN = 'Aconteceu um problema, mas não se preocupe, você pode tentar novamente.';

export const tellProblem = (text: string) =>
  tellInSheet({ id: 'receiver problem', icon: 'ui-warning', title: OPS_TITLE, text, close: OK_I_GOT_IT });

/** For `run`: the bank's words without their technical prefixes. */
export const tellFailure = (failure: unknown) => tellProblem(cleanErrorText(customerText(failure)) || ERROR_OPS_TRY_AGAIN);
