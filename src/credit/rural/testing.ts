import { BUNDLES } from '@/core/bundles';
import { enterBundle } from '@/journeys/flow/testing-bundles';

/** Usually used with the sample farmer: `enterRural(() => sandbox.logIn('sebastiao'))`. */
export const enterRural = <C>(logIn: () => Promise<C>, screen?: string, params = {}) =>
  enterBundle(BUNDLES.AGRO, logIn, screen, params);
