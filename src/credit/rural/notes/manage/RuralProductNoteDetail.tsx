import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import type { NoteAddress } from '../findNote';
import { KnownNote } from './KnownNote';
import { colourOf, NO_PAYMENTS } from './texts';

/** A note that is repaid in instalments. */
export default function RuralProductNoteDetail(props: ScreenProps<NoteAddress>) {
  return (
    <KnownNote {...props}>
      {({ listaParcela }) => (
        <CardRows title="Parcelas" empty={NO_PAYMENTS}>
          {(listaParcela ?? []).map((instalment) => (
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
      )}
    </KnownNote>
  );
}
