/*
 * Builds the tap handler of a locked entry: the account type is fixed when the handler is created,
 * and the alert appears when it is called.
 */
import { KovAccountType } from '@/core/accounts';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

const { BROTAL, POUPANCA, SIMPLARA, CONTA_SALARIO } = KovAccountType;

const HOW = 'Para usá-lo, entre com sua conta corrente. Se não tiver uma, toque em “Abra sua conta”, em Serviços do Kovara.';

/**
 * Keyed by account type. A type without a row, or no type, gets the general sentence in the
 * function below.
 */
const reasons: Record<string, string> = {
  [BROTAL]: 'Este serviço ainda não faz parte da sua conta. Fale com quem é responsável por ela.',
  [POUPANCA]: `Este serviço não faz parte da poupança. ${HOW}`,
  [SIMPLARA]: `Este serviço não faz parte da conta Simplara. ${HOW}`,
  [CONTA_SALARIO]: `Este serviço não faz parte da conta-salário. ${HOW}`,
};

/** Shown if the customer's type of account doesn't include the entry. */
export const getLockedItemCallbackFromAccountType = (accountType?: string) => () =>
  KovAlert.description(reasons[accountType ?? ''] ?? 'Este serviço não está disponível para sua conta.', 'Ainda não disponível');
