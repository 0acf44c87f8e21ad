/*
 * Keeps the pilot features of accounts and answers whether one account, or any stored one, has a
 * given pilot. Incoming lists of strings or objects are first brought into one record shape and
 * set on the shared records in memory. Storing is a separate step, so whoever calls `setPilots`
 * directly has to store the client afterwards.
 */
import type { AccountRecord, ClientRecord, PilotInput, PilotRecord } from '@/core/records';
import { KovUser } from '@/core/user';
import { storeAccount } from './change';
import { find, findSaved } from './find';
import { identityOf } from './identity';
import { allClients } from './store';

type Pilots = AccountRecord['pilotList'];

/**
 * An empty name matches nothing, though `readPilots` gives entries without a name an empty `desc`.
 */
const holds = (pilots: Pilots, name: string) =>
  Boolean(name) &&
  (pilots ?? []).some((pilot) =>
    typeof pilot === 'string' ? pilot === name : pilot?.desc === name || pilot?.nomeAplicativo === name,
  );

export const allPilots = () =>
  allClients()
    .flatMap(({ accounts }) => accounts)
    .flatMap(({ pilotList }) => pilotList ?? []);

/** Without `account`, this asks about the account in use. */
export function isFeaturePilot(name: string, account?: AccountRecord | null): boolean {
  allClients(); // throws when the accounts aren't loaded yet, since nobody could tell
  return holds((account ?? KovUser.account)?.pilotList, name);
}

export const isAppPilot = (name: string) => holds(allPilots(), name);

/** Some screens read a person's pilots from the client, so they are kept there too. */
export function setPilots(client: ClientRecord, account: AccountRecord, list: PilotInput[]) {
  const pilots = readPilots(list);
  account.pilotList = pilots;
  // A client with `mciPJ` gets no copy, so a company's pilots are found on its account alone.
  if (!client.mciPJ) client.pilot = pilots.map(({ desc }) => desc);
}

export async function replacePilots(account: AccountRecord, list: PilotInput[]): Promise<boolean> {
  const saved = findSaved(account);
  if (!saved) return false;
  setPilots(saved.client, saved.account, list);
  // The caller may hold a copy of the stored record, which would otherwise keep its old list.
  account.pilotList = saved.account.pilotList;
  return storeAccount(saved.client, saved.account);
}

export async function updatePilots(list: PilotInput[], account: AccountRecord): Promise<boolean> {
  const found = find(identityOf(account));
  // An empty array removes all pilots; anything that isn't an array changes nothing and gives
  // false.
  return found !== undefined && Array.isArray(list) && replacePilots(found.account, list);
}

const readPilots = (list: PilotInput[]): PilotRecord[] =>
  list.filter(Boolean).map((pilot) => {
    const given = typeof pilot === 'string' ? { desc: pilot } : pilot;
    // `??` lets an empty `pilotoApp` win over the other names, while the texts below skip empty
    // values.
    const name = given.pilotoApp ?? given.nomeAplicativo ?? given.desc ?? '';
    return {
      desc: name,
      nomeAplicativo: name,
      textoUrlPadrao: given.standardURLText || given.textoUrlPadrao || name,
      textoUrlDesvio: given.deviationURLText || given.textoUrlDesvio,
    };
  });
