import {
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  type CompanyAccount,
  identityOf,
  modeOf,
  touch,
} from '@/core/accounts';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import type { LoginExtras } from '../operations';
import { checkVersionedServices } from './server-checks';

/** The customer and account of a successful login. */
export interface LoggedIn {
  client: ClientRecord;
  account: AccountRecord;
}

/** Makes this the current customer of the application. */
export async function enter({ client, account }: LoggedIn, login: LoginExtras & { newId?: unknown; contas?: CompanyAccount[] }) {
  await touch(identityOf(account), login.newId, login.contas);
  // The same customer may have been logged in with another account, and nothing of that login may stay. It also clears what is set below.
  KovUser.clear();
  KovUser.update(client, account);
  KovUser.serverDate = login.dataHoraServidor ?? null;
  KovUser.statusAuthorizationFinancialTransactions = login.statusAutorizacaoTransacoesFinanceiras ?? 'SEM_CONSULTA';
  KovUser.exibeAvisoVersaoApp = isYes(login.exibeAvisoVersaoApp);
  KovUser.accountListPJ = login.contas ?? [];
  void accounts.deleteAccountMenuItens(account);
  void checkVersionedServices(modeOf(account));
}
