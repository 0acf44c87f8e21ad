import { KovError } from './KovError';

/** Stops work whose customer has left. Nobody is told of it: whoever holds the phone now has nothing to do with it. */
export class LoginEnded extends KovError {
  constructor() {
    super('Entre de novo para continuar.');
  }
}
