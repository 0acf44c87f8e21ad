/*
 * Shows one note with its facts, its payments and the action its state permits. The route
 * parameters identify the note, and findNote combines its list entry with its full data.
 * Instalment notes get a row per instalment, and other types get a card with periodicity and due
 * date. The action button appears in the footer once the note has loaded.
 */
import { DateUtil, withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { NoteType } from '../codes';
import { wordsOf } from '../failures';
import { findNote, type NoteAddress, type RuralNote } from '../findNote';
import { NotePage } from '../NotePage';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';
import { colourOf, NO_PAYMENTS, periodicityName } from './texts';

/** A note with its payments, and what the customer can do with it. */
export default function RuralProductNoteDetail({ navigation, route: { params } }: ScreenProps<NoteAddress>) {
  // Params must hold both the contract number and the limit's number: the first selects the note,
  // the second the list in which it is looked up. If the list doesn't contain the note, findNote
  // throws and the alert below reports it.
  const query = useAnswer(findNote, params);
  useErrorAlert(query.error, wordsOf(query.error));
  return (
    <NotePage
      title={`Cédula ${params.codigoContratoOperacao}`}
      footer={query.data && <NoteAction note={query.data} navigation={navigation} />}
    >
      <Loaded query={query}>
        {(note) => (
          <>
            <Details details={noteFacts(note)} />
            {note.codigoTipoCedula === NoteType.INSTALMENTS ? <Instalments {...note} /> : <SinglePayment {...note} />}
          </>
        )}
      </Loaded>
    </NotePage>
  );
}

/**
 * A note without listaParcela is treated as having no instalments, which leaves the card with its
 * NO_PAYMENTS text. The colour is chosen from the bank's original state text, and sentenceCase is
 * applied only to what is displayed. numeroParcela is the row's key, so it has to be unique within
 * a note.
 */
const Instalments = ({ listaParcela = [] }: RuralNote) => (
  <CardRows title="Parcelas" empty={NO_PAYMENTS}>
    {listaParcela.map((instalment) => (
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
);

/**
 * Each row is left out if its value is missing. If both are, the card has no rows and falls back
 * to NO_PAYMENTS.
 */
function SinglePayment({ codigoPeriodicidadePagamento, dataVencimento }: RuralNote) {
  const periodicity = periodicityName(codigoPeriodicidadePagamento);
  return (
    <CardRows title="Pagamento" empty={NO_PAYMENTS}>
      {periodicity && <SimpleLine testID="PeriodicidadeUnica" label="Periodicidade" value={periodicity} />}
      {dataVencimento && <SimpleLine testID="VencimentoUnica" label="Vencimento" value={withSlashes(dataVencimento)} />}
    </CardRows>
  );
}
