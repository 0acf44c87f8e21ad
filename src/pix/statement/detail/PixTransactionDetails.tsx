import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { CancelButton } from '../../cancellation/CancelButton';
import { mayBeCancelled } from '../../cancellation/mayBeCancelled';
import { SCREEN_NAMES } from '../../shared/tables';
import { idOfEntry, PixStatementStore } from '../entries';
import type { DetailParams } from '../openDetail';
import { consultTransaction, type Transaction } from './consultTransaction';
import { DetailBody } from './DetailBody';
import { cashKindOf, dayOf, getHeaderTitle } from './detailView';

/** The details of a sent or received payment. The route's name tells which. */
export default function PixTransactionDetails({ navigation, route: { name, params = {} } }: ScreenProps<DetailParams>) {
  const direction = name === SCREEN_NAMES.PIX_TRANSACTION_RECEIVEMENT_DETAILS ? 'receivement' : 'payment';
  const entry = params.transaction;
  const queryKey = ['pix detail', direction, entry && idOfEntry(entry)];
  // Not cached, because an old state would offer to cancel or refund something that isn't possible any more.
  const query = useQuery({ queryKey, queryFn: () => consultTransaction(entry, direction), gcTime: 0 }, queryClient);

  function showCancelled(transaction: Transaction, state: number) {
    queryClient.setQueryData(queryKey, { ...transaction, detail: { ...transaction.detail, codigoEstadoPagamento: state } });
    const cancelled = { codigoEstadoPagamento: state, descricaoEstadoPagamento: 'Cancelado' };
    if (entry) PixStatementStore.update(idOfEntry(entry), (listed) => ({ ...listed, ...cancelled }));
  }

  function footerOf(transaction: Transaction) {
    const { detail, id } = transaction;
    const payment = {
      state: detail.codigoEstadoPagamento,
      endToEndId: id,
      amount: Money.cents(detail.valorPagamento),
      date: dayOf(detail),
    };
    if (direction !== 'payment' || cashKindOf(detail) || !mayBeCancelled(payment)) return undefined;
    return <CancelButton payment={payment} onCancelled={(next) => showCancelled(transaction, next)} />;
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title={getHeaderTitle(direction, query.data?.detail)} />}
      footer={query.data && footerOf(query.data)}
    >
      <Loaded query={query} shapes={3}>
        {(transaction) => <DetailBody transaction={transaction} params={params} navigation={navigation} />}
      </Loaded>
    </ScreenContainer>
  );
}
