import { type AccountRecord, type ClientRecord, type CompanyAccount, identityOf, modeOf, touch } from '@/core/accounts';
import { KovUser } from '@/core/user';
import type { LoginExtras } from '../operations';
import { checkVersionedServices } from './server-checks';

/** Who has logged in. */
export interface Entry {
  client: ClientRecord;
  account: AccountRecord;
}

/** From here on the application belongs to this customer. */
export async function enter({ client, account }: Entry, login: LoginExtras & { newId?: unknown; contas?: CompanyAccount[] }) {
  await touch(identityOf(account), login.newId, login.contas);
  // The change of customer empties what is known of the former one, so the rest comes after it.
  KovUser.update(client, account);
  KovUser.serverDate = login.dataHoraServidor ?? null;
  KovUser.statusAuthorizationFinancialTransactions = login.statusAutorizacaoTransacoesFinanceiras ?? 'SEM_CONSULTA';
  KovUser.exibeAvisoVersaoApp = login.exibeAvisoVersaoApp === 'S';
  KovUser.accountListPJ = login.contas ?? [];
  void checkVersionedServices(modeOf(account));
}
