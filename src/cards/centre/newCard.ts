import { KovUser } from '@/core/user';

/** Companies request cards through their limit, and young customers get theirs with the account. */
export const mayAskForCard = () => !KovUser.isPJ() && !KovUser.isBrotal();
