/*
 * Decides whether an account suits a navigation, and picks out the data that the login form needs.
 * A target with a recognisable kind takes precedence over the requested audiences. Both sides of a
 * comparison are brought to one spelling first, so that case, punctuation or a missing dash
 * doesn't turn a customer away. Nothing is kept between calls, and data that can't be judged leads
 * to an error instead of a "no".
 */
import { type AccountRecord, modeOf } from '@/core/accounts';
import type { NavigationRecord, TargetAccount } from '@/core/navigation';
import { formatTargetAccount } from '@/core/navigation/pendingOperation';
import { onlyDigits, withCheckDigit } from '@/core/text';

// Who a navigation is meant for: some kinds of customers, or one particular account.

type Target = NavigationRecord['targetAccount'];
type Kind = NonNullable<NavigationRecord['audiences']>[number];

export const ErrorMessages = {
  CANCELED: 'CANCELED',
  PENDING_NAVIGATION_REPLACED: 'PENDING_NAVIGATION_REPLACED',
  USER_LOGGED_INCOMPATIBLE_AUDIENCE: 'USER_LOGGED_INCOMPATIBLE_AUDIENCE',
  USER_LOGGED_INCOMPATIBLE_ACCOUNT: 'USER_LOGGED_INCOMPATIBLE_ACCOUNT',
  EXISTING_USER_NOT_FOUND: 'EXISTING_USER_NOT_FOUND',
  UNKNOWN_AUDIENCE: 'UNKNOWN_AUDIENCE',
  UNKNOWN_TARGET_ACCOUNT: 'UNKNOWN_TARGET_ACCOUNT',
};

export function isTargetAudience(kinds: string[] = ['pf'], account: AccountRecord): boolean {
  const mode = modeOf(account);
  // This comes before the comparison, so a PF record without an id throws even if 'pf' isn't among
  // the kinds.
  if (mode === 'PF' && !account.accountPF?.idAccountPF) throw new Error(ErrorMessages.UNKNOWN_AUDIENCE);
  return kinds.includes(mode.toLowerCase());
}

/** Without entries, any account will do. */
export const hasEntries = (target: Target): target is TargetAccount => Object.keys(target || {}).length > 0;

/**
 * The order decides when several members are present: a target with enterpriseKey, branch and
 * number is 'pj'. A lone holder gives undefined.
 */
function kindOf({ enterpriseKey, cpf, chaveCliente, branch, number }: TargetAccount): Kind | undefined {
  if (enterpriseKey) return 'pj';
  if (cpf) return 'nc';
  if (chaveCliente) return 'aai';
  return branch && number ? 'pf' : undefined;
}

/** The kinds of customers who may log in for this navigation. */
export function getAudiences({ targetAccount, audiences = ['pf'] }: NavigationRecord): Kind[] {
  // A target with entries but no recognisable kind falls back to the audiences here, while
  // isTargetAccount throws for it.
  const kind = hasEntries(targetAccount) && kindOf(targetAccount);
  return kind ? [kind] : audiences;
}

/**
 * As text, holder 1 equals '1', and with check digits the branch '012345' equals '1234-5'.
 */
const writeAccount = ({ branch, number, holder }: TargetAccount) =>
  `${withCheckDigit(branch)} ${withCheckDigit(number)} ${holder}`;
const writeKey = (key?: string) => key?.trim().toUpperCase();

export function isTargetAccount(target: Target, { accountPF, accountPJ, accountNC, accountAAI }: AccountRecord): boolean {
  if (!hasEntries(target)) return true;
  switch (kindOf(target)) {
    case 'pj':
      return Boolean(accountPJ?.idAccountPJ) && writeKey(accountPJ.enterpriseKey) === writeKey(target.enterpriseKey);
    case 'nc':
      return Boolean(accountNC?.idAccountNC) && onlyDigits(accountNC.cpf) === onlyDigits(target.cpf);
    case 'aai':
      // No id is needed here: kindOf has made sure that the target has a key, so an account
      // without one gives undefined and doesn't match.
      return writeKey(accountAAI?.chaveCliente) === writeKey(target.chaveCliente);
    case 'pf':
      return Boolean(accountPF?.idAccountPF) && writeAccount(formatTargetAccount(accountPF)) === writeAccount(target);
    default:
      throw new Error(ErrorMessages.UNKNOWN_TARGET_ACCOUNT);
  }
}

/** The stored account's data, to fill in the login form. */
export function formOf({ accountPF, accountPJ, accountNC, accountAAI }: AccountRecord): TargetAccount {
  if (accountAAI?.chaveCliente) return { chaveCliente: accountAAI.chaveCliente };
  if (accountPJ?.idAccountPJ) return { enterpriseKey: accountPJ.enterpriseKey };
  if (accountNC?.idAccountNC) return { cpf: accountNC.cpf };
  return formatTargetAccount(accountPF);
}

/**
 * Members that a target lacks are left out rather than passed on as undefined: branch, holder and
 * loginMode become just branch and holder.
 */
const identity = ['branch', 'number', 'holder', 'enterpriseKey', 'cpf', 'chaveCliente'] as const;

/** Targets also come from outside, so only the members that identify an account are passed to the login screen. */
export const identifying = (target: Target): TargetAccount =>
  hasEntries(target) ? Object.fromEntries(identity.filter((name) => name in target).map((name) => [name, target[name]])) : {};
