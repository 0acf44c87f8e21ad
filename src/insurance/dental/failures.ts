import { customerText } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { showMessage } from '../kit/failures';
import { AlreadyHired } from './proposal/proposal';

/** Proposals that have already been signed can't be changed, so closing this message also closes the sale. */
export function tellDentalFailure(error: Error, _screen: string, close: () => void): void {
  if (error instanceof Unconfirmed) alertError(error);
  else showMessage(customerText(error), 'ERROR', error instanceof AlreadyHired ? close : undefined);
}

export const tellAllFields = (screen: string) =>
  tellInSheet({
    id: `DENTAL_BOTTOM_SHEET_ALL_FIELDS${screen}`,
    lead: 'Preenchimento incorreto',
    title: 'Para prosseguir, vamos precisar do preenchimento de todos os campos.',
    close: 'OK',
  });
