/*
 * Decides which management options a quota offers and what each one does. The options are fixed
 * objects, and `managementOptions` picks and orders them by the quota's state; the quota itself
 * reaches an option only through `run`.
 */
import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { getCreditLetter } from '../operations';
import type { Quota } from '../records';
import { keyOf } from './quota';
import { openFor } from './states';

export const ConsortiumQuotaLabels = {
  LIST_TITLE_QUOTA_MANAGEMENT: 'Gerenciar cota',
  LABEL_NEW_QUOTA: 'Contratar nova cota',
  LABEL_REACTIVATE_QUOTA: 'Reativar cota',
  LABEL_PRINT_CREDIT_LETTER: 'Imprimir carta de crédito',
  LABEL_ADVANCE_OR_SETTLE_PAYMENT: 'Antecipar ou quitar parcelas',
  LABEL_CHANGE_DEBIT_ACCOUNT: 'Trocar conta de débito',
} as const;

interface QuotaOption {
  icon: string;
  /**
   * Also the React key and test id of the line on the quota page, so it must be unique within one
   * list.
   */
  label: string;
  run(context: { quota: Quota; navigation: Navigation }): unknown;
}

const newQuota: QuotaOption = {
  icon: 'add-2',
  label: ConsortiumQuotaLabels.LABEL_NEW_QUOTA,
  run: ({ navigation }) => navigation.navigate('Segments'),
};
const reactivate: QuotaOption = {
  icon: 'synchronize-lock',
  label: ConsortiumQuotaLabels.LABEL_REACTIVATE_QUOTA,
  run: openFor('ReactivateQuota'),
};
const printLetter: QuotaOption = {
  icon: 'ic-print-solid',
  label: ConsortiumQuotaLabels.LABEL_PRINT_CREDIT_LETTER,
  // The letter is fetched inside the function handed to `showDocument`, so building the list of
  // options makes no request.
  run: ({ quota, navigation }) =>
    showDocument(() => getCreditLetter(keyOf(quota)), { fileName: 'Carta de crédito.pdf' }, navigation),
};
const payAhead: QuotaOption = {
  icon: 'Money-penny',
  label: ConsortiumQuotaLabels.LABEL_ADVANCE_OR_SETTLE_PAYMENT,
  run: openFor('AdvanceOrSettlePayment'),
};
const changeAccount: QuotaOption = {
  icon: 'dollar-circle-2',
  label: ConsortiumQuotaLabels.LABEL_CHANGE_DEBIT_ACCOUNT,
  run: openFor('ChangeDebitAccount'),
};

/**
 * The first match wins. A suspended quota gets only reactivation and a new quota, even with 0
 * instalments left; one that is neither suspended nor closed but has 0 left loses the two options
 * that concern future instalments.
 */
export function managementOptions({ codigoEstadoCota, quantidadeParcelaRestante }: Quota): QuotaOption[] {
  if (codigoEstadoCota === 'SUSPENSA') return [reactivate, newQuota];
  if (codigoEstadoCota === 'ENCERRADA') return [newQuota];
  if (quantidadeParcelaRestante === 0) return [printLetter, newQuota];
  return [payAhead, printLetter, newQuota, changeAccount];
}
