// Texts for batches and payments in lists, used for the release and the overview.
import { writeDecimal } from '@/core/text';
import type { Batch, BatchPayment } from './types';

export const batchId = ({ numeroLote }: Batch) => String(numeroLote);

/**
 * Serves as both key and title of a group, so batches without a date share one group of their own.
 */
export const debitOf = ({ dataDebito }: Batch) => (dataDebito ? `Débito em ${dataDebito}` : 'Sem data de débito');

export const byDebitDay = {
  keyOf: debitOf,
  titleOf: debitOf,
};

export const batchSearch = {
  placeholder: 'Buscar lote',
  textsOf: (batch: Batch) => [batch.descricaoLote, batch.numeroLote],
  // The amount as written text, to be found the way people type it.
  figuresOf: (batch: Batch) => [writeDecimal(batch.valorLancamentos)],
};

export const paymentId = ({ numeroLancamento }: BatchPayment) => String(numeroLancamento);

/**
 * An empty name gets the substitute too, not only a missing one.
 */
export const payeeName = ({ nomeBeneficiario }: BatchPayment) => nomeBeneficiario || 'Favorecido não informado';

export const noPayments = { iconName: 'files', title: 'Este lote não tem pagamentos' };
