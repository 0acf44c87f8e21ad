import { themeOf } from '@/base/shared/theme';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { json, persisted } from '@/core/storage';
import { credentialsOf } from '../flow/credentials';
import type { PersonalAccount, SafeModeUser } from '../operations';
import { typeOf } from '../screen/account-types';

/** A customer whom the safe mode offers for login. The balance is never stored. */
export type KnownUser = Omit<SafeModeUser, 'saldoDisponivel'> & { who: PersonalAccount };

/** Most recent first. Logins in safe mode contain too little data for the normal accounts store. */
const remembered = persisted('@SAFE_MODE_USERS', json<KnownUser[]>([]), 'device');

export const idOf = ({ agencia, conta, titularidade }: PersonalAccount) =>
  [agencia, conta, titularidade].map((number) => String(number).replace(/^0+/, '')).join('/');

const without = (users: KnownUser[], who: PersonalAccount) => users.filter((user) => idOf(user.who) !== idOf(who));

export async function rememberSafeModeUser(who: PersonalAccount, user: SafeModeUser): Promise<void> {
  const { nickname, accountDescription, accountAccessibilityLabel, image, theme, imagemFundo } = user;
  const known = { who, nickname, accountDescription, accountAccessibilityLabel, image, theme, imagemFundo };
  await remembered.set([known, ...without(await remembered.get(), who)]);
}

/** Called when an account is removed from the phone. */
export async function forgetSafeModeUser(account: AccountRecord): Promise<void> {
  const who = credentialsOf(account);
  if (who.mode !== 'PF') return;
  const known = await remembered.get();
  const others = without(known, who);
  // Otherwise, an account could never be removed from a full phone.
  if (others.length < known.length) await remembered.store(others);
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

/** The customers who can log in: first those who have used the safe mode before, then all other persons on this phone. */
export async function findSafeModeUsers(): Promise<KnownUser[]> {
  const users = await remembered.get();
  const persons = accounts
    .getAllAccounts()
    .filter((account) => modeOf(account) === 'PF')
    .map(fromStore);
  // Prefer the customer's own settings on this phone, such as the picture.
  const own = (user: KnownUser) => persons.find(({ who }) => idOf(who) === idOf(user.who));
  return [
    ...users.map((user) => ({ ...user, ...own(user), theme: user.theme ?? own(user)?.theme })),
    ...users.reduce((others, { who }) => without(others, who), persons),
  ];
}
