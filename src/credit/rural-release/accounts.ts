/*
 * Converts credited accounts between the bank's separate number and digit fields and the
 * hyphenated text people read and type. describeAccount goes one way and readAccount the other,
 * and a missing digit simply leaves out the hyphen.
 */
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
/**
 * Typed as number[] so that includes accepts whatever code the bank sends, not just these two.
 */
const checking: number[] = [MovementForm.CURRENT_ACCOUNT_CREDIT_KOV, MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION];

/** The type of account for each payment method. */
export const textoTipoConta = ({ codigoFormaMovimentacaoPermitido: code }: AllowedMovementForm) =>
  checking.includes(code) ? CHECKING_ACCOUNT_LABEL : DEFAULT_ACCOUNT_LABEL;

/** Reads account numbers as customers type them, such as "1234-5". The branch may lack its check digit. */
export function readAccount(bank: number, branch: string, account: string): CreditedAccount {
  // '1234-5' gives '1234' and '5', while '1234' leaves the branch digit undefined.
  const [codigoAgenciaCredito, digitoVerificadorAgenciaCredito] = branch.split('-');
  // A missing account digit becomes an empty string, which formatNumberWithDigit treats like no
  // digit at all.
  const [numeroContaCredito, digitoVerificadorContaCredito = ''] = account.split('-');
  return {
    codigoInstituicaoFinanceiraCredito: bank,
    codigoAgenciaCredito,
    digitoVerificadorAgenciaCredito,
    numeroContaCredito,
    digitoVerificadorContaCredito,
  };
}
