import { KovError } from '@/core/records';
import { KovUser } from '@/core/user';
import { isWrongPassword, needsRelease } from './refusals';

/** Publish this to ask the customer for a new login. */
export const ACCESS_EXPIRED = 'ACCESS_EXPIRED';

/** What the customer has to do before the bank looks at any question: release the phone, or log in again. */
export function missingAccess(error: Error): 'release' | 'login' | undefined {
  if (!KovUser.isUserLoggedIn()) return;
  if (needsRelease(error)) return 'release';
  // A wrong password may be refused with the same status, but then the customer only has to type it again.
  return (error as KovError).code === KovError.ERROR_CODES.UNAUTHORIZED && !isWrongPassword(error) ? 'login' : undefined;
}
