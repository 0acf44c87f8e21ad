import type { Navigation } from '@/core/navigation';
import { leaveOpening } from './leave';

const NO_ACCOUNT = {
  value: 'nc',
  title: 'Não correntista',
  description: 'Para você que aproveita os produtos e serviços mesmo sem conta corrente.',
  formHeader: 'Qual seu CPF e senha?',
};

/** For customers who have a card but no account. Without `ending`, the login leads to the home screen. */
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

/** For applicants who already have an account and should log in instead. */
export function loginScreen(navigation: Navigation, kind: 'pf' | 'aai' = 'pf'): void {
  leaveOpening(navigation);
  navigation.navigate('NewAccount', { tipoPessoaSelectedOption: kind });
}
