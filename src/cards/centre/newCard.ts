import { KovUser } from '@/core/user';

/** A company sets its cards by its limit, and the young get theirs with the account. */
export const mayAskForCard = () => !KovUser.isPJ() && !KovUser.isBrotal();
