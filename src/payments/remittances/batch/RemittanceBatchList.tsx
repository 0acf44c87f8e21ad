/*
 * Lists the payments of one batch and narrows them on the device with the filters kept in
 * chosenFilters. The filter screen writes that store, this screen subscribes to it, and
 * batchFilters turns the entry into a test and a label. A filter change therefore needs no new
 * request, and tapping a row opens that payment.
 */
import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { Tag } from '@/design-system/components/tag/Tag';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { inOnePage } from '@/journeys/lists/records';
import { closeButton, settingsButton } from '../header-buttons';
import { noPayments, payeeName, paymentId } from '../record/listing';
import { listPayments } from '../record/operations';
import { modalityName } from '../record/rules';
import { batchFilters, chosenFilters } from './filters';

/** The payments of a batch, with filters. */
export default function RemittanceBatchList({ navigation, route }: ScreenProps<{ numeroLote: number }>) {
  const { numeroLote } = route.params;
  // The answer may come without a list. It then counts as an empty one, so that noPayments can be
  // shown.
  const query = useAnswer(listPayments, { numeroLote }, { select: ({ listaLancamentos = [] }) => listaLancamentos });
  // Picks the entry of this batch alone, so that filters of other batches have no effect here.
  const state = chosenFilters((all) => all[numeroLote]);
  // Recomputed only when the entry changes, which keeps the same keeps function between other
  // renders.
  const { keeps, label } = useMemo(() => batchFilters(state ?? {}), [state]);
  const clear = () => chosenFilters.setState({ [numeroLote]: undefined });
  const openFilters = () => navigation.navigate('RemittanceBatchFilters', { numeroLote });

  // The label doubles as the switch. With Boletos and Pix ticked it is “Boletos, Pix”, and a
  // removable tag replaces the filter button. When it is empty, no filter is passed at all.
  return (
    <ListScreen
      header={
        <NavbarHeader
          title="Pagamentos"
          backLabel="Voltar para a página anterior"
          rightIconButtons={[settingsButton(openFilters), closeButton]}
        />
      }
    >
      <RecordList
        list={inOnePage(query, query.data, paymentId)}
        filter={label ? { label, keeps, clear } : undefined}
        tools={
          label ? (
            <Tag type="highlight" label={label} onRemove={clear} />
          ) : (
            <Button label="Filtrar pagamentos" kind="secondary" size="small" onPress={openFilters} />
          )
        }
        empty={noPayments}
        renderRow={(payment) => (
          <RecordRow
            hasArrow
            title={payeeName(payment)}
            amount={inReais(payment.valorLancamento)}
            lines={[[payment.textoDescricaoLancamento, modalityName(payment.codigoModalidadeMovimento)]]}
            onPress={() => navigation.navigate('RemittancePayment', { numeroLote, numeroLancamento: payment.numeroLancamento })}
          />
        )}
      />
    </ListScreen>
  );
}
