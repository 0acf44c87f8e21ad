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

/** The switches of today, for this start and the next. Nobody waits for them. */
export async function refreshParameters() {
  const { findParameters } = await import('../operations');
  const answer = await findParameters().catch(() => undefined);
  if (answer) await parameters.persistParameters(answer.parametros);
}
