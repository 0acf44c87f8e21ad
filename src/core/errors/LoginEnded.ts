import { KovError } from '@/core/records';

/**
 * Stops work that belongs to a customer who has logged out. It is never shown, because somebody else may be holding the phone by
 * now.
 */
export class LoginEnded extends KovError {
  constructor() {
    super('Entre de novo para continuar.');
  }
}
