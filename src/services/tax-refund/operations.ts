import { gateway } from '@/core/request';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** In which way a refund is paid, in the words of the bank's servers. */
export interface PaymentForm {
  /** "Crédito em Conta", "Crédito em Poupança", "Outros Bancos" or "Pix". */
  textoCodigoFormaPagamentoRestituicao?: string;
  /** 1 is a current account, 2 a savings account. */
  codigoTipoContaExterno?: number;
}

export interface Refund extends PaymentForm {
  /** In reais. */
  valorRestituicao: number;
  anoExercicio: number;
  /** "DD/MM/YYYY" */
  dataPrevistaPagamento: string;
}

/** Where it goes. Numbers are digits, the last of them the check digit. */
export interface SchedulingData extends PaymentForm {
  codigoCliente?: string;
  codigoBancoAgendamento?: string;
  numeroAgenciaAgendamento?: string;
  numeroContaAgendamento?: string;
  /** Of a savings account at this bank. */
  numeroComplementoContaKovaraAgendamento?: string;
}

const refunds = gateway('irf');

/** Without a refund to be paid the answer names none. */
export const findRefund = refunds.get<void, { refund?: Refund }, { restituicao?: Refund }>('v1/restituicao', {
  read: ({ restituicao }) => ({ refund: restituicao }),
});
export const listAllowedBanks = refunds.get<void, OptionSection[], { bancos?: OptionSection[] }>('v1/restituicao/bancos', {
  read: ({ bancos = [] }) => bancos,
});
export const scheduleRefund = refunds.post<SchedulingData, { protocolo: string }>('v1/restituicao/agendamento', {
  changes: true,
});
