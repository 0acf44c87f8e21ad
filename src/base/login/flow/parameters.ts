import { timeoutPromise } from '@/core/request';
import { QelParametersPersistenceAS as stored } from '@/core/storage';
import { findParameters } from '../operations';

let refresh: Promise<void> | undefined;

async function load() {
  const { parametros } = await findParameters();
  if (parametros) await stored.persistParameters(parametros);
}

/** Loads the server's current switches and stores them. If this fails, the stored ones apply. */
export function refreshParameters() {
  refresh = load().catch(() => {});
  return refresh;
}

/** In milliseconds. The customer is waiting, and the stored switches are better than no login. */
const PATIENCE = 10_000;

/** Every login has to wait for this before it reads a switch, because customers may be quicker than the server. */
export const parametersArrived = () => timeoutPromise(refresh ?? refreshParameters(), PATIENCE).catch(() => {});
