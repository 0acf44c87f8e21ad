/*
 * Describes an account by the first identification that its record holds: a key, a CPF, or else
 * branch and account number with their digits read out separately.
 */
import type { AccountRecord } from '@/core/accounts';

/** Describes a stored account for screen readers. */
export function getAccountAccessibilityText({ nickname, accountAAI, accountPJ, accountNC, accountPF }: AccountRecord): string {
  if (accountAAI?.chaveCliente) return `${nickname} - Chave: ${accountAAI.chaveCliente}`;
  if (accountPJ.enterpriseKey) return `${nickname} - Chave: ${accountPJ.enterpriseKey}`;
  if (accountNC.idAccountNC) return `${accountNC.nickname} - CPF: ${accountNC.cpf}`;
  const { branch, branch_digit, number, number_digit } = accountPF;
  // Without a branch there is no number to read out, so the nickname stands alone.
  if (!branch) return nickname ?? '';
  return `${nickname} - Agência: ${branch}. Dígito ${branch_digit}. Conta-corrente: ${number}. Dígito ${number_digit}`;
}
