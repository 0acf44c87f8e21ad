import { MovementForm } from './codes';
import type { AllowedMovementForm, CreditedAccount } from './records';

/** "1234-5" */
export const formatNumberWithDigit = (number: string, digit?: string) => (digit ? `${number}-${digit}` : number);

export const formatBranchAccountDisplay = (branch: string, account: string) => `Agência ${branch}, conta ${account}`;

export const describeAccount = (account: CreditedAccount) =>
  formatBranchAccountDisplay(
    formatNumberWithDigit(account.codigoAgenciaCredito, account.digitoVerificadorAgenciaCredito),
    formatNumberWithDigit(account.numeroContaCredito, account.digitoVerificadorContaCredito),
  );

const CHECKING_ACCOUNT_LABEL = 'Conta corrente';
const DEFAULT_ACCOUNT_LABEL = 'Conta';
const checking: number[] = [MovementForm.CURRENT_ACCOUNT_CREDIT_KOV, MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION];

/** What kind of account a form of payment leads to. */
export const textoTipoConta = ({ codigoFormaMovimentacaoPermitido: code }: AllowedMovementForm) =>
  checking.includes(code) ? CHECKING_ACCOUNT_LABEL : DEFAULT_ACCOUNT_LABEL;

/** Reads numbers as customers type them: "1234-5". A branch may come without its digit. */
export function readAccount(bank: number, branch: string, account: string): CreditedAccount {
  const [codigoAgenciaCredito, digitoVerificadorAgenciaCredito] = branch.split('-');
  const [numeroContaCredito, digitoVerificadorContaCredito = ''] = account.split('-');
  return {
    codigoInstituicaoFinanceiraCredito: bank,
    codigoAgenciaCredito,
    digitoVerificadorAgenciaCredito,
    numeroContaCredito,
    digitoVerificadorContaCredito,
  };
}
