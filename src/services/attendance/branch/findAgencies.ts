import { PhoneLocation } from '@/core/device';
import { optional } from '@/core/query';
import { timeoutPromise } from '@/core/request';
import { KovUser } from '@/core/user';
import { type Agency, fetchAgencyPrefixSearch, fetchClosestAgencies, fetchSuggestedAgencies, type Place } from '../operations';

const PATIENCE = 8000;

/** The phone's position. Undefined if it can't be found within a certain time. */
export async function locate(): Promise<Place> {
  await timeoutPromise(PhoneLocation.update(), PATIENCE).catch(() => {});
  return { latitude: PhoneLocation.getLatitude(), longitude: PhoneLocation.getLongitude() };
}

/** The customer's own branch, if there is one. It is only a suggestion, so errors are ignored. */
async function findMyAgency(place: Place, codTipoAtendimento: number): Promise<Agency | undefined> {
  const codigoAgencia = Number.parseInt(KovUser.agencia, 10);
  if (!codigoAgencia) return undefined;
  const found = await optional(fetchAgencyPrefixSearch({ ...place, codigoAgencia, codTipoAtendimento }));
  return found?.codigoAgencia ? found : undefined;
}

export interface Around {
  isLocated: boolean;
  mine?: Agency;
  suggested: Agency[];
  closest: Agency[];
  /** Set if neither list could be loaded. */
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
  // Load them in this order, because the second list takes longer.
  const suggested = await fetchSuggestedAgencies({ ...place, codTipoAtendimento }).catch(keep);
  const closest = await fetchClosestAgencies({ ...place, codTipoAtendimento }).catch(keep);
  return { isLocated: true, mine: await searching, suggested, closest, failure: failures[1] };
}
