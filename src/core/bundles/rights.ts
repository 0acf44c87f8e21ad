import { allAccounts, loadedClients, modeOf } from '@/core/accounts';
import { type AccountMode, KovAccountType, type Need } from '@/core/records';
import { KovUser } from '@/core/user';

// The one rule for who may use what. Each screen's table says what its customers need. Everything that shows a way to a screen
// asks `missingNeed` first, and no screen opens without it.

/** What a customer can lack. A phone can be released at any time, so that isn't a reason to refuse anything. */
export type Missing = Exclude<Need, 'customer' | 'visitors too' | 'released phone'>;

/** A screen or, without `target`, the one on which a bundle starts. */
export interface Place {
  target?: string;
  targetBundle?: string;
}

const known = new Map<string, readonly Need[]>();

/** `name` is that of a screen, of a bundle for the screen on which it starts, or both as "bundle/screen". */
export const learnNeeds = (name: string, needs: readonly Need[] = []) => void known.set(name, needs);

const unread: (() => void)[] = [];

/** The screens of a bundle are only listed when somebody first looks for one. The login does without the list, and appears sooner. */
export const readLater = (read: () => void) => void unread.push(read);
export function readScreens() {
  for (const read of unread.splice(0)) read();
}

/** Empty if everybody may use it. The screens of other bundles are only known after `askBundles`. */
export function needsOf({ target, targetBundle = '' }: Place): readonly Need[] {
  readScreens();
  return known.get(`${targetBundle}/${target}`) ?? known.get(target || targetBundle) ?? [];
}

const { BROTAL, POUPANCA } = KovAccountType;

const tests: Record<Missing, (mode: AccountMode, type?: string) => boolean> = {
  person: (mode) => mode !== 'PJ',
  company: (mode) => mode === 'PJ',
  adult: (_, type) => type !== BROTAL,
  youth: (_, type) => type === BROTAL,
  account: (mode) => mode !== 'NC',
  'account in reais': (mode) => mode === 'PF' || mode === 'PJ',
  'more than savings': (_, type) => type !== POUPANCA,
  'in Brazil': (mode) => mode !== 'AAI',
  abroad: (mode) => mode === 'AAI',
};

const lacks =
  (mode: AccountMode, type?: string) =>
  (need: Need): need is Missing =>
    need in tests && !tests[need as Missing](mode, type);

/** The first of these needs that isn't met. Before the login there is none. */
export const firstMissing = (needs: readonly Need[], account = KovUser.account): Missing | undefined =>
  account && needs.find(lacks(modeOf(account), account.accountType));

/**
 * What this customer lacks for using the place, or undefined if they can use it. Before the login, it's enough that one of the phone's
 * accounts can.
 */
export function missingNeed(place: Place, account = KovUser.account) {
  const known = account ? [account] : allAccounts(loadedClients());
  const missing = known.map((each) => firstMissing(needsOf(place), each));
  return missing.includes(undefined) ? undefined : missing[0];
}

/** The kinds of customers that may log in for this place. Undefined if it's also open before the login. */
export function audiencesOf(place: Place) {
  const needs = needsOf(place);
  if (needs.length === 0 || needs.includes('visitors too')) return undefined;
  const type = needs.includes('youth') ? BROTAL : undefined;
  return (['PF', 'PJ', 'NC', 'AAI'] as const)
    .filter((mode) => !needs.some(lacks(mode, type)))
    .map((mode) => mode.toLowerCase() as Lowercase<typeof mode>);
}
