/*
 * Shows one payment batch: its total, description, state and debit date at the top, and its
 * payments below. The batch number from the route selects the data and is passed on, together with
 * the payment's number, when a row is opened. Header and list come from the same answer, so they
 * appear together.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { noPayments, payeeName, paymentId } from '../remittances/record/listing';
import { isReleased, modalityName } from '../remittances/record/rules';
import type { Batch } from '../remittances/record/types';
import { getBatchDetails } from './operations';
import { ReleaseItem } from './ReleaseItem';

/**
 * The constant key puts all payments into a single group with one title.
 */
const grouping = { keyOf: () => 'all', titleOf: () => 'Lançamentos' };

export default function BatchControlDetails({ navigation, route }: ScreenProps<{ numeroLote: number }>) {
  const { numeroLote } = route.params;
  const query = useAnswer(getBatchDetails, { numeroLote });
  const { data } = query;
  // The list stays undefined until the answer is there. After that, a missing `listaLancamentos`
  // counts as an empty list, so that loading and a batch without payments remain different cases.
  return (
    <ListScreen header={`Lote ${numeroLote}`}>
      <RecordList
        list={inOnePage(query, data && (data.listaLancamentos ?? []), paymentId)}
        grouping={grouping}
        header={data && <Head batch={data.lote} />}
        empty={noPayments}
        renderRow={(payment) => (
          <ReleaseItem
            title={payeeName(payment)}
            type={modalityName(payment.codigoModalidadeMovimento)}
            value={payment.valorLancamento}
            status={payment.situacao}
            onPress={() => navigation.navigate('BatchControlRelease', { numeroLote, numeroLancamento: payment.numeroLancamento })}
          />
        )}
      />
    </ListScreen>
  );
}

/**
 * The note about signing is shown for as long as `isReleased` is false for the batch. The total is
 * the batch's own `valorLancamentos` and isn't added up from the rows.
 */
const Head = ({ batch }: { batch: Batch }) => (
  <View style={{ gap: 12, marginTop: 16 }}>
    <Title size="display">{inReais(batch.valorLancamentos)}</Title>
    <Paragraph>{batch.descricaoLote}</Paragraph>
    <Details
      details={[
        { label: 'Situação', value: batch.situacao },
        { label: 'Data do débito', value: batch.dataDebito },
      ]}
    />
    {!isReleased(batch) && <Note>Este lote só é pago depois de assinado em “Liberar remessa”.</Note>}
  </View>
);
