import { KovRNLocationManagerWithResult } from '@/core/shell';

/** False if the phone's location is off, or if the app may not use it. Never asks the customer. */
export const isLocationAvailable = () =>
  new Promise<boolean>((resolve) => KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable(resolve));
