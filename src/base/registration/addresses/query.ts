import { KovUser } from '@/core/user';
import { getAddressList } from './company/operations';
import { findAddresses } from './operations';

/** Companies and persons are stored in different systems. */
export const loadAddresses = () => (KovUser.isPJ() ? getAddressList() : findAddresses());
