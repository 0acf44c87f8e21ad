import { AccountManagerPersistenceAS as accounts, type LoginPF, type LoginPJ, modeOf } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovUser } from '@/core/user';

/** Call it when the customer has changed their name or picture. `info` has the format of a login's answer. */
export async function updateClientProfileInfo(info: LoginPF | LoginPJ): Promise<void> {
  const { account } = KovUser;
  if (account) Object.assign(account, { nickname: info.nomeCliente, image: info.imagemCliente });
  if (modeOf(account) === 'PJ') await accounts.insertOrUpdateClientPJ(info as LoginPJ, false);
  else await accounts.insertOrUpdateClient(info as LoginPF);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO);
}
