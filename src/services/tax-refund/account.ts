import type { PaymentForm, SchedulingData } from './operations';

type AccountKind = 'conta-corrente' | 'conta-poupanca' | 'outros-bancos' | 'pix';

export function refundAccountKind(refund: PaymentForm = {}): AccountKind {
  const { textoCodigoFormaPagamentoRestituicao: form, codigoTipoContaExterno: type } = refund;
  if (form === 'Crédito em Conta' && type === 1) return 'conta-corrente';
  if (form === 'Crédito em Poupança' && type === 2) return 'conta-poupanca';
  return form === 'Outros Bancos' ? 'outros-bancos' : 'pix';
}

const labels: Partial<Record<AccountKind, string>> = { 'conta-corrente': 'Conta corrente', 'conta-poupanca': 'Conta poupança' };
export const refundAccountLabel = (refund?: PaymentForm) => labels[refundAccountKind(refund)] ?? 'Conta';

/** Formats "123456" as "12345-6". */
export const formatAccountAndBranch = (digits: string) => `${digits.slice(0, -1)}-${digits.slice(-1)}`;

const leadingZeros = (value = '', width: number) => value.padStart(width, '0');

/** The number of a savings account can have up to 17 digits. That is too long for a JavaScript number, so it stays a text. */
export function withSavingsNumber(data: SchedulingData): SchedulingData {
  if (refundAccountKind(data) !== 'conta-poupanca') return data;
  const { numeroComplementoContaKovaraAgendamento: complement, numeroContaAgendamento: account } = data;
  const digits = leadingZeros(complement, 10) + leadingZeros(account, 7);
  return { ...data, numeroContaAgendamento: digits.replace(/^0+(?=\d)/, '') };
}

/** Whether a refund goes to the same account, or to the Pix key. */
export const isSamePlace = (one: SchedulingData, other: SchedulingData) =>
  refundAccountKind(one) === refundAccountKind(other) &&
  one.numeroAgenciaAgendamento === other.numeroAgenciaAgendamento &&
  one.numeroContaAgendamento === other.numeroContaAgendamento;
