import { PhoneLocation } from '@/core/device';
import { timeoutPromise } from '@/core/request';
import { KovUser } from '@/core/user';
import { type Agency, fetchAgencyPrefixSearch, fetchClosestAgencies, fetchSuggestedAgencies, type Place } from '../operations';

const PATIENCE = 8000;

/** Where the phone is. Nobody waits for ever, and without an answer it stays unknown. */
export async function locate(): Promise<Place> {
  await timeoutPromise(PhoneLocation.update(), PATIENCE).catch(() => {});
  return { latitude: PhoneLocation.getLatitude(), longitude: PhoneLocation.getLongitude() };
}

/** The customer's own branch, where there is one. It is a help, so a failure is nobody's business. */
async function findMyAgency(place: Place, codTipoAtendimento: number): Promise<Agency | undefined> {
  const codigoAgencia = Number.parseInt(KovUser.agencia, 10);
  if (!codigoAgencia) return undefined;
  const found = await fetchAgencyPrefixSearch({ ...place, codigoAgencia, codTipoAtendimento }).catch(() => undefined);
  return Number(found?.codigoAgencia) ? found : undefined;
}

export interface Around {
  isLocated: boolean;
  mine?: Agency;
  suggested: Agency[];
  closest: Agency[];
  /** Both lists failed. */
  failure?: Error;
}

export async function findAround(codTipoAtendimento: number): Promise<Around> {
  const place = await locate();
  const searching = findMyAgency(place, codTipoAtendimento);
  if (place.latitude === undefined) return { isLocated: false, mine: await searching, suggested: [], closest: [] };

  const failures: Error[] = [];
  const keep = (failure: Error) => {
    failures.push(failure);
    return [];
  };
  // One after the other: the second list is the slower one.
  const suggested = await fetchSuggestedAgencies({ ...place, codTipoAtendimento }).catch(keep);
  const closest = await fetchClosestAgencies({ ...place, codTipoAtendimento }).catch(keep);
  return { isLocated: true, mine: await searching, suggested, closest, failure: failures[1] };
}
