import { sign } from '@/journeys/order/sign';
import { checkNoPrivilegeError } from './PensionExceptions';

/** `sign` for orders to the pension company. If it refuses because of the phone, the customer is taken to where it is authorised. */
export const signPension: typeof sign = (signature) => sign({ ...signature, tell: checkNoPrivilegeError });
