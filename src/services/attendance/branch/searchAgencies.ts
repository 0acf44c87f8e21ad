import { run } from '@/journeys/task/run';
import { type Agency, getAgencySearch } from '../operations';
import { locate } from './findAgencies';

/** Returns an empty list after an error, which the customer sees. Works without the phone's position. */
export const searchAgencies = async (textoPesquisa: string, codTipoAtendimento: number): Promise<Agency[]> =>
  (await run(async () => getAgencySearch({ ...(await locate()), textoPesquisa, codTipoAtendimento }))) ?? [];
