import { run } from '@/journeys/task/run';
import { type Agency, getAgencySearch } from '../operations';
import { locate } from './findAgencies';

/** Undefined after an error, which the customer sees. Works without the phone's position. */
export const searchAgencies = (textoPesquisa: string, codTipoAtendimento: number): Promise<Agency[] | undefined> =>
  run(async () => getAgencySearch({ ...(await locate()), textoPesquisa, codTipoAtendimento }));
