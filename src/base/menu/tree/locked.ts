import { KovAccountType } from '@/core/accounts';
import { kit } from '@/core/ports';

const { BROTAL, POUPANCA, SIMPLARA, CONTA_SALARIO } = KovAccountType;

const reasons: Record<string, string> = {
  [BROTAL]: 'Este serviço ainda não faz parte da sua conta. Fale com quem é responsável por ela.',
  [POUPANCA]: 'Este serviço precisa de uma conta corrente. Para abrir a sua, fale com a sua agência.',
  [SIMPLARA]:
    'Este serviço não faz parte da conta Simplara. Para usá-lo, abra uma conta corrente em Serviços do Kovara, “Abra sua conta”.',
  [CONTA_SALARIO]: 'Este serviço não faz parte da conta-salário. Para usá-lo, abra uma conta corrente.',
};

/** Shown if the customer's type of account doesn't include the entry. */
export const getLockedItemCallbackFromAccountType = (accountType?: string) => () =>
  kit().KovAlert.description(
    reasons[accountType ?? ''] ?? 'Este serviço não está disponível para sua conta.',
    'Ainda não disponível',
  );
