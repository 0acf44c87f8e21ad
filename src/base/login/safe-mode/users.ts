import { themeOf } from '@/base/shared/theme';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { json, persisted } from '@/core/storage';
import { credentialsOf } from '../flow/credentials';
import type { PersonalAccount, SafeModeUser } from '../operations';
import { typeOf } from '../screen/account-types';

/** Somebody whom the safe mode offers to log in. The phone keeps no balance. */
export type KnownUser = Omit<SafeModeUser, 'saldoDisponivel'> & { who: PersonalAccount };

/** The last one first. This mode's login tells too little for the accounts store. */
const remembered = persisted('@SAFE_MODE_USERS', json<KnownUser[]>([]), 'device');

export const idOf = ({ agencia, conta, titularidade }: PersonalAccount) =>
  [agencia, conta, titularidade].map((number) => String(number).replace(/^0+/, '')).join('/');

const without = (users: KnownUser[], who: PersonalAccount) => users.filter((user) => idOf(user.who) !== idOf(who));

export async function rememberSafeModeUser(who: PersonalAccount, user: SafeModeUser): Promise<void> {
  const { nickname, accountDescription, accountAccessibilityLabel, image, theme, imagemFundo } = user;
  const known = { who, nickname, accountDescription, accountAccessibilityLabel, image, theme, imagemFundo };
  await remembered.set([known, ...without(await remembered.get(), who)]);
}

/** An account that is taken off the phone is offered in no mode. */
export async function forgetSafeModeUser(account: AccountRecord): Promise<void> {
  const who = credentialsOf(account);
  if (who.mode === 'PF') await remembered.set(without(await remembered.get(), who));
}

function fromStore(account: AccountRecord): KnownUser {
  const description = typeOf(account).describe(account);
  return {
    who: credentialsOf(account) as PersonalAccount,
    nickname: account.nickname ?? '',
    accountDescription: description,
    accountAccessibilityLabel: description,
    image: account.image,
    theme: themeOf(account),
  };
}

/** Who has used the safe mode here, the last one first, and then the other persons that the phone knows. */
export async function findSafeModeUsers(): Promise<KnownUser[]> {
  const users = await remembered.get().catch(() => []);
  const persons = accounts
    .getAllAccounts()
    .filter((account) => modeOf(account) === 'PF')
    .map(fromStore);
  // What customers have chosen on this phone holds: their picture, their hidden numbers.
  const own = (user: KnownUser) => persons.find(({ who }) => idOf(who) === idOf(user.who));
  return [
    ...users.map((user) => ({ ...user, ...own(user), theme: user.theme ?? own(user)?.theme })),
    ...users.reduce((others, { who }) => without(others, who), persons),
  ];
}
