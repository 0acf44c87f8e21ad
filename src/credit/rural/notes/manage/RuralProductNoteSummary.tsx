/*
 * Shows how often and when a note with a single repayment is paid. `KnownNote` gets the route's
 * parameters and hands the note to the function inside it, which picks the rows.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { NoteAddress } from '../findNote';
import { KnownNote } from './KnownNote';
import { NO_PAYMENTS, periodicityName } from './texts';

/** A note that is repaid in full on its due date. */
export default function RuralProductNoteSummary(props: ScreenProps<NoteAddress>) {
  return (
    <KnownNote {...props}>
      {({ codigoPeriodicidadePagamento, dataVencimento }) => {
        // Undefined for a missing or unknown code. That row is then left out, just as the due
        // date's is, and `NO_PAYMENTS` is there for a card without rows.
        const periodicity = periodicityName(codigoPeriodicidadePagamento);
        return (
          <CardRows title="Pagamento" empty={NO_PAYMENTS}>
            {periodicity && <SimpleLine testID="PeriodicidadeUnica" label="Periodicidade" value={periodicity} />}
            {dataVencimento && <SimpleLine testID="VencimentoUnica" label="Vencimento" value={withSlashes(dataVencimento)} />}
          </CardRows>
        );
      }}
    </KnownNote>
  );
}
