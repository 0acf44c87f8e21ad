/*
 * Shows the same two payment rows for a note that the caller has already loaded, so nothing is
 * requested here.
 */
import { withSlashes } from '@/core/date';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { RuralNote } from '../findNote';
import { NO_PAYMENTS, periodicityName } from './texts';

/** When a note without instalments is repaid. */
export function SinglePayment({ note: { codigoPeriodicidadePagamento, dataVencimento } }: { note: RuralNote }) {
  // A code without a name gives undefined, which drops the row instead of showing an empty value.
  const periodicity = periodicityName(codigoPeriodicidadePagamento);
  return (
    <CardRows title="Pagamento" empty={NO_PAYMENTS}>
      {periodicity && <SimpleLine testID="PeriodicidadeUnica" label="Periodicidade" value={periodicity} />}
      {dataVencimento && <SimpleLine testID="VencimentoUnica" label="Vencimento" value={withSlashes(dataVencimento)} />}
    </CardRows>
  );
}
