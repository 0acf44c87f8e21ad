import { AccountManagerPersistenceAS as accounts, KovAccountType } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { findAccountWithDigits } from '../core/account';
import { KovClientManager, type OpeningClient } from '../core/client';
import type { OpeningTask } from '../core/useTask';

/** Including their check digits, for example "1234-5". */
export interface OpenedAccount {
  agencia: string;
  conta: string;
}

export const useOpenedAccount = (task: OpeningTask) => useAskedOnce((): Promise<OpenedAccount> => findAccountWithDigits(task));

export const accountDetails = ({ agencia, conta }: OpenedAccount) => [
  { label: 'Agência', value: agencia },
  { label: 'Conta', value: conta },
];

/** Adds the account to this phone's login screen. The first login then loads the actual type of account. */
export async function addAccount({ mci = 0, name = '', cpf = '' }: OpeningClient, account: OpenedAccount): Promise<void> {
  await accounts.insertOrUpdateClient({
    mci,
    nomeCliente: name,
    imagemCliente: '',
    ...account,
    segmento: 'PESSOA_FISICA',
    titularidade: 1,
    statusAutorizacaoTransacoesFinanceiras: 'QUARENTENA',
    habilitadoParaAtendimentoRemoto: 'false',
    diaInicioMes: 1,
    newId: true,
    tipoConta: Number(KovAccountType.SIMPLARA),
    pilotAppsList: [],
  });
  // Whoever only had a card until now logged in with the CPF. From now on, the bank wants the account's numbers.
  const loginByCpf = accounts.getAccountByCpf(cpf);
  if (loginByCpf) await accounts._deleteAccount(loginByCpf);
  await accounts.loadClients();
}

export const openLogin = (navigation: Navigation, { agencia, conta }: OpenedAccount) =>
  navigation.navigate('LoginModal', {
    loginMode: 'loginWithAccountMode',
    branch: agencia,
    number: conta,
    holder: 1,
    showNavigationHeader: true,
    navigationHeaderTitle: 'Login',
    navigateToHome: true,
    shouldExecutePendingOperation: false,
    onLoginSuccess: KovClientManager.clear,
  });
