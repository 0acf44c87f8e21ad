import { loadClients } from '@/core/accounts';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';

let started: Promise<unknown> | undefined;

/** Loads the accounts and the server's switches, which the login screen needs. */
export function start() {
  started ??= Promise.all([loadClients(), parameters.loadPersistedParameters()]).catch((error) => {
    started = undefined; // so that the next call tries again
    throw error;
  });
  return started;
}
