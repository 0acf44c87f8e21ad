/*
 * Loads one payment and shows it with a title and, where possible, a button to cancel it. The
 * route's name gives the direction and its params give the entry; together they form the query,
 * whose answer feeds the header, the body and the footer. After a cancellation, the answer and the
 * entry in the statement's store are both patched, so that the page and the list agree without
 * another request.
 */
import type { ScreenProps } from '@/core/navigation';
import { changeAnswer, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { CancelButton } from '../../cancellation/CancelButton';
import { isHeld } from '../../cancellation/mayBeCancelled';
import { SCREEN_NAMES } from '../../shared/tables';
import { idOfEntry, PixStatementStore } from '../entries';
import type { DetailParams } from '../openDetail';
import { consultTransaction, type Transaction } from './consultTransaction';
import { DetailBody } from './DetailBody';
import { cashKindOf, dayOf, getHeaderTitle } from './detailView';

/**
 * Reading and patching the answer must use this same function with the same `wanted`.
 */
const findTransaction = ({ entry, direction }: { entry: DetailParams['transaction']; direction: 'receivement' | 'payment' }) =>
  consultTransaction(entry, direction);

/** The details of a sent or received payment. The route's name tells which. */
export default function PixTransactionDetails({ navigation, route: { name, params = {} } }: ScreenProps<DetailParams>) {
  // Any other route name counts as a sent payment.
  const direction = name === SCREEN_NAMES.PIX_TRANSACTION_RECEIVEMENT_DETAILS ? 'receivement' : 'payment';
  const entry = params.transaction;
  const wanted = { entry, direction } as const;
  const query = useAnswer(findTransaction, wanted);

  // Only the state changes in the details; amount, refunds and dispute stay as they were loaded.
  function showCancelled(transaction: Transaction, state: number) {
    const detail = { ...transaction.detail, codigoEstadoPagamento: state };
    changeAnswer(findTransaction, wanted, () => ({ ...transaction, detail }));
    const cancelled = { codigoEstadoPagamento: state, descricaoEstadoPagamento: 'Cancelado' };
    // The list also carries the state as text, so its description must change together with the
    // code.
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
    // No button for received payments, for those with cash, or once the payment is no longer held.
    if (direction !== 'payment' || cashKindOf(detail) || !isHeld(payment.state)) return undefined;
    return <CancelButton payment={payment} onCancelled={(next) => showCancelled(transaction, next)} />;
  }

  return (
    <ScreenContainer header={getHeaderTitle(direction, query.data?.detail)} footer={query.data && footerOf(query.data)}>
      <Loaded shape="amount" query={query}>
        {(transaction) => <DetailBody transaction={transaction} params={params} navigation={navigation} />}
      </Loaded>
    </ScreenContainer>
  );
}
