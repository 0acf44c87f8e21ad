import type { Navigation } from '@/core/navigation';
import { leaveOpening } from './leave';

const NO_ACCOUNT = {
  value: 'nc',
  title: 'Não correntista',
  description: 'Para você que aproveita os produtos e serviços mesmo sem conta corrente.',
  formHeader: 'Qual seu CPF e senha?',
};

/** For who holds a card and no account. Without an `ending` the login leads home. */
export const goToLoginCpf = (
  navigation: Navigation,
  cpf?: string,
  ending?: { navigateToHome: false; onLoginSuccess(home: object): void },
) =>
  navigation.navigate('NewAccount', {
    tipoPessoaSelectedOption: 'nc',
    accountType: NO_ACCOUNT,
    formParameters: { cpf },
    ...ending,
  });

/** For who has an account already, and so no need of this journey. */
export function loginScreen(navigation: Navigation): void {
  leaveOpening(navigation);
  navigation.navigate('NewAccount', { tipoPessoaSelectedOption: 'pf' });
}
