import { withSlashes } from '@/core/date';
import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { inReais } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { trackingOf } from '../../shared/events';
import { generate, type LoanSlip } from '../operations';

export interface SlipParams {
  barCode: string;
  installmentValue: string;
  dueDate: string;
  numberInstallment?: string;
  /** What the payment will change. */
  details?: Detail[];
  note?: string;
}

export const slipParamsOf = (slip: LoanSlip, codeLine?: number, more?: Partial<SlipParams>) => ({
  barCode: slip.codigoLinhaBloqueto,
  installmentValue: inReais(slip.valorBloqueto),
  dueDate: withSlashes(slip.dataVencimentoBloqueto),
  ...trackingOf(codeLine),
  ...more,
});

/** Doesn't need the protection of an order: nothing is paid yet, and a second slip simply replaces the first one. */
export const issueSlip = (body: Parameters<typeof generate>[0]) =>
  run(() => generate(body), { title: 'Erro ao gerar boleto de pagamento' });

/** Removes the steps that led to the slip from the stack. */
export const endOnSlip = (params: SlipParams, navigation: Navigation) =>
  KovNavigation.reset(0, [routeTo('GeneratedSlip', params)], navigation);
