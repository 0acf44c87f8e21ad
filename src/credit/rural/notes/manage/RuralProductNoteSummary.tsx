import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { DateUtilDotToBar } from '../../../shared/format';
import { NotePage } from '../NotePage';
import type { NoteKey } from '../operations';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';
import { periodicityName } from './texts';
import { useNote } from './useNote';

interface Props {
  navigation: Navigation;
  route: { params: NoteKey };
}

/** A note that is paid once, at its maturity. */
export default function RuralProductNoteSummary({ navigation, route }: Props) {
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
            <CardRows title="Pagamento">
              <KovSimpleItem
                testID="PeriodicidadeUnica"
                title="Periodicidade"
                titleLineConfig={{ rightValue: periodicityName(note.codigoPeriodicidadePagamento) }}
              />
              <KovSimpleItem
                testID="VencimentoUnica"
                subtitle="Vencimento"
                subtitleLineConfig={{ rightValue: DateUtilDotToBar(note.dataVencimento) }}
              />
            </CardRows>
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
