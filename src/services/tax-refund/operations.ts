import { gateway, listIn, recordIn, withKinds } from '@/core/request';
import { readBanks } from '@/journeys/bank-account/operations';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** How a refund is paid, in the server's format. */
export interface PaymentForm {
  /** "Crédito em Conta", "Crédito em Poupança", "Outros Bancos" or "Pix". */
  textoCodigoFormaPagamentoRestituicao?: string;
  /** 1 for a current account, 2 for a savings account. */
  codigoTipoContaExterno?: number;
}

/** The bank may know no more about it than how it will be paid. */
export interface Refund extends SchedulingData {
  /** In reais. */
  valorRestituicao?: number;
  anoExercicio?: number;
  /** "DD/MM/YYYY" */
  dataPrevistaPagamento?: string;
}

/** The destination. Account numbers contain only digits, and the last one is the check digit. */
export interface SchedulingData extends PaymentForm {
  codigoCliente?: string;
  codigoBancoAgendamento?: string;
  numeroAgenciaAgendamento?: string;
  numeroContaAgendamento?: string;
  /** Only for savings accounts at this bank. */
  numeroComplementoContaKovaraAgendamento?: string;
}

const refunds = gateway('irf');

const withCode = withKinds<Refund>({ codigoTipoContaExterno: Number });
/** `refund` is missing if there is none. The bank may put its data into a record of any name, or send them directly. */
export const findRefund = refunds.get<void, { refund?: Refund }, { restituicao?: Refund }>('v1/restituicao', {
  read(answer) {
    const refund = answer.restituicao ?? recordIn<Refund>(answer, (record) => record.textoCodigoFormaPagamentoRestituicao);
    return { refund: refund && withCode(refund) };
  },
});
export const listAllowedBanks = refunds.get<void, OptionSection[], Record<string, Partial<OptionSection>[]>>(
  'v1/restituicao/bancos',
  { read: (answer) => readBanks(listIn(answer)) },
);
export const scheduleRefund = refunds.post<SchedulingData>('v1/restituicao/agendamento', { mayBeEmpty: true });
