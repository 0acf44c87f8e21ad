import type { Navigation } from '@/core/navigation';
import { validateProfile } from '../../profile/gate';

/** The adhesion lasts, the investor profile doesn't: it may have run out since. Selling needs none. */
export const mayBuy = async (navigation: Navigation) => Boolean(await validateProfile(navigation, { typeCall: 'REFUSAL' }));
