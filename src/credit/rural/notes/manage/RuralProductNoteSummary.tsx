import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { DateUtilDotToBar } from '../../../shared/format';
import type { NoteAddress } from '../findNote';
import { NotePage } from '../NotePage';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';
import { NO_PAYMENTS, periodicityName } from './texts';
import { useNote } from './useNote';

/** A note that is repaid in full on its due date. */
export default function RuralProductNoteSummary({ navigation, route }: ScreenProps<NoteAddress>) {
  const query = useNote(route.params, 'VALIDATIONCPRCONSULT');
  return (
    <NotePage
      title={`Cédula ${route.params.codigoContratoOperacao}`}
      footer={query.data && <NoteAction note={query.data} sheet="VALIDATIONCPRCONSULT" navigation={navigation} />}
    >
      <Loaded query={query}>
        {(note) => (
          <>
            <Details details={noteFacts(note)} />
            <CardRows title="Pagamento" empty={NO_PAYMENTS}>
              {note.codigoPeriodicidadePagamento !== undefined && (
                <SimpleLine
                  testID="PeriodicidadeUnica"
                  label="Periodicidade"
                  value={periodicityName(note.codigoPeriodicidadePagamento)}
                />
              )}
              {note.dataVencimento && (
                <SimpleLine testID="VencimentoUnica" label="Vencimento" value={DateUtilDotToBar(note.dataVencimento)} />
              )}
            </CardRows>
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
