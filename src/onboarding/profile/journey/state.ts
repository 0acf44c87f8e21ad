import { scopedStore } from '@/core/state';
import type { FoundAddress } from '@/journeys/address/operations';

interface Journey {
  /** The pending steps that the server has sent so far, in order. */
  routes: string[];
  firstName?: string;
  /** The address that belongs to the postcode, with the applicant's corrections. */
  address?: FoundAddress;
  /** The journey for the account itself has started, and uses the applicant's token. */
  isHandedOver?: boolean;
}

export const useJourney = scopedStore<Journey>('session', () => ({ routes: [] }));

export const beginJourney = (firstName?: string) => useJourney.setState({ routes: [], firstName }, true);
