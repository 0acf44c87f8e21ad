import type { Navigation } from '@/core/navigation';
import { validateProfile } from '../../profile/gate';

/**
 * The customer signs up for stocks only once, but the investor's profile may have expired since. Selling doesn't need a profile.
 */
export const mayBuy = async (navigation: Navigation) => Boolean(await validateProfile(navigation, { typeCall: 'REFUSAL' }));
