import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';

let started: Promise<unknown> | undefined;

/** Brings what the login is drawn from: the phone's accounts and the server's switches. */
export function start() {
  started ??= Promise.all([accounts.loadClients(), parameters.loadPersistedParameters()]).catch((error) => {
    started = undefined; // the next try reads again
    throw error;
  });
  return started;
}
