import { scopedStore } from '@/core/state';
import type { FoundAddress } from '@/journeys/address/operations';

interface Journey {
  /** The pending steps that the server has named so far, in their order. */
  routes: string[];
  firstName?: string;
  /** What the CEP stands for, with the applicant's corrections. */
  address?: FoundAddress;
  /** The account's own journey goes on with the applicant's token. */
  isHandedOver?: boolean;
}

export const useJourney = scopedStore<Journey>('session', () => ({ routes: [] }));

export const beginJourney = (firstName?: string) => useJourney.setState({ routes: [], firstName }, true);
