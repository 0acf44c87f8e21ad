import { KovUser } from '@/core/user';
import { getAddressList, hasSendDocumentPermission } from './company/operations';
import { findAddresses } from './operations';

/** Companies and persons are stored in different systems. */
export const addresses = {
  queryKey: ['registration addresses'],
  queryFn: () => (KovUser.isPJ() ? getAddressList() : findAddresses()),
};

export const documentPermission = { queryKey: ['document permission'], queryFn: () => hasSendDocumentPermission() };
