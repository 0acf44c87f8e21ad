import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { KovApplicationContext } from '@/core/bundles';

// Before a login, these values tell the bank which of its servers a phone should use. They never throw, and "" means unknown.

async function orNothing(event: string, read: () => Promise<string>): Promise<string> {
  try {
    return await read();
  } catch (error) {
    const { message } = error as Error;
    const events = AnalyticsCentral.getInstance();
    events.sendFirebaseEvent(event, { erro: message });
    events.sendPiwikEvent('TARGET_SERVER', event, message);
    return '';
  }
}

/** The customer number of the last login on this phone. */
export const getMciFromAccountLastLogged = () =>
  orNothing('getTargetServer_mci_warn', async () => {
    if (!accounts.isDataLoaded()) await accounts.loadClients();
    const [last] = accounts.getAllAccounts();
    return String((last && accounts.findClientForAccount(last)?.mci) ?? '');
  });

export const getDeviceID = () =>
  orNothing('getTargetServer_DeviceID_error', async () => {
    const { idDispositivo } = await KovApplicationContext.getNicknameAndDeviceId();
    return idDispositivo.toUpperCase();
  });
