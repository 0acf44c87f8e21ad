import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import type { NoteAddress } from '../findNote';
import { NotePage } from '../NotePage';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';
import { colourOf, NO_PAYMENTS } from './texts';
import { useNote } from './useNote';

/** A note that is repaid in instalments. */
export default function RuralProductNoteDetail({ navigation, route }: ScreenProps<NoteAddress>) {
  const query = useNote(route.params);
  return (
    <NotePage
      title={`Cédula ${route.params.codigoContratoOperacao}`}
      footer={query.data && <NoteAction note={query.data} navigation={navigation} />}
    >
      <Loaded query={query}>
        {(note) => (
          <>
            <Details details={noteFacts(note)} />
            <CardRows title="Parcelas" empty={NO_PAYMENTS}>
              {(note.listaParcela ?? []).map((instalment) => (
                <KovSimpleItem
                  key={instalment.numeroParcela}
                  title={String(instalment.numeroParcela)}
                  titleLineConfig={{ rightValue: inReais(instalment.valorParcelaSubcontrato) }}
                  subtitle={DateUtil.format(instalment.dataVencimentoParcelaSubcontrato)}
                  subtitleLineConfig={{
                    rightValue: sentenceCase(instalment.textoEstadoParcela),
                    rightColor: colourOf(instalment.textoEstadoParcela),
                  }}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
