/*
 * Builds the destination part of a refund order and turns it back into rows to read. ownAccount,
 * elsewhere and BY_PIX each yield SchedulingData in the server's format. describeDestination later
 * takes the data kept in a RefundDraft and chooses the rows by the kind that refundAccountKind
 * reads from it.
 */
import { KovUser } from '@/core/user';
import type { AccountValues } from '@/journeys/bank-account';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source';
import { formatAccountAndBranch, refundAccountKind, refundAccountLabel } from './account';
import type { RefundDraft } from './flow';
import type { SchedulingData } from './operations';

/**
 * Keeps the letter X in either case along with the digits, so "1234-x" becomes "1234x". Null and
 * undefined give an empty string.
 */
const digits = (text: unknown) => String(text ?? '').replace(/[^\dX]/gi, '');

export function ownAccount({ kind, variation }: PaymentSource): SchedulingData {
  const { branch, branch_digit, number, number_digit } = KovUser.account?.accountPF ?? {};
  // The check digit is appended without a separator: number 45678 with digit 9 is sent as
  // "456789".
  const numbers = { numeroAgenciaAgendamento: `${branch}${branch_digit}`, numeroContaAgendamento: `${number}${number_digit}` };
  if (kind !== BALANCE_TYPES.POUPANCA) {
    return { textoCodigoFormaPagamentoRestituicao: 'Crédito em Conta', codigoTipoContaExterno: 1, ...numbers };
  }
  // The variation travels in its own field here and isn't put in front of the account number.
  return {
    textoCodigoFormaPagamentoRestituicao: 'Crédito em Poupança',
    codigoTipoContaExterno: 2,
    numeroComplementoContaKovaraAgendamento: variation ?? '0',
    ...numbers,
  };
}

export const elsewhere = ({ banco, tipoConta, agencia, conta }: AccountValues): SchedulingData => ({
  textoCodigoFormaPagamentoRestituicao: 'Outros Bancos',
  codigoTipoContaExterno: Number(tipoConta),
  codigoBancoAgendamento: banco.valor,
  numeroAgenciaAgendamento: digits(agencia),
  numeroContaAgendamento: digits(conta),
});

/** Pays the refund by Pix, with the customer's CPF as key. */
export const BY_PIX: SchedulingData = { textoCodigoFormaPagamentoRestituicao: 'Pix' };

/** The destination as rows for the confirmation: its type and the account details. */
export function describeDestination({ data = {}, bankName }: RefundDraft): { label: string; value: string }[] {
  const kind = refundAccountKind(data);
  // A Pix destination has no account numbers, so it must return before the rows that need them.
  if (kind === 'pix') return [{ label: 'Destino', value: 'Pix, com seu CPF' }];
  const { numeroAgenciaAgendamento: branch = '', numeroContaAgendamento: account = '' } = data;
  const complement = data.numeroComplementoContaKovaraAgendamento;
  // The account always gets a hyphen before its last character, the branch only at this bank. The
  // complement is text, so "0" still counts as present and gets its row.
  return [
    { label: 'Banco', value: kind === 'outros-bancos' ? (bankName ?? '') : 'Kovara S.A.' },
    { label: 'Agência', value: kind === 'outros-bancos' ? branch : formatAccountAndBranch(branch) },
    { label: refundAccountLabel(data), value: formatAccountAndBranch(account) },
    ...(complement ? [{ label: 'Variação', value: complement }] : []),
  ];
}
