import { run } from '@/journeys/task/run';
import { type Agency, getAgencySearch } from '../operations';
import { locate } from './findAgencies';

/** A failure is told, and finds nothing. It works wherever the phone is. */
export const searchAgencies = async (textoPesquisa: string, codTipoAtendimento: number): Promise<Agency[]> =>
  (await run(async () => getAgencySearch({ ...(await locate()), textoPesquisa, codTipoAtendimento }))) ?? [];
