/*
 * Shows who has paid one charge, page by page. The screen takes the charge number from the route
 * and hands it to the record definition, which sends it with the page number in each request. The
 * payments become rows with the payer's name, the time and the amount. Pressing a row passes the
 * payment's code on to the screen with its details.
 */
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { DATES } from '../../shared/tables';
import { type ChargePayment, getTransactionsRequestsPayments } from '../operations';

/** The payments of a charge, by its number. */
const chargePayments = defineRecords<ChargePayment, string | number, number>({
  idOf: ({ codigo }) => codigo,
  async loadPage(codigoIdentificadorSolicitacao, numeroPagamentoContinuidade = 0) {
    const query = { codigoIdentificadorSolicitacao, numeroPagamentoContinuidade, pj: KovUser.isPJ() };
    const { listaPagamento: records = [], numeroPagamentoContinuidade: next } = await getTransactionsRequestsPayments(query);
    // The service answers 0 after the last page, but 0 is also the number of the first page.
    // Turning it into undefined ends the list instead of starting it again.
    return { records, next: next || undefined };
  },
});

/** The payments of a charge. Each one leads to its details, where it can be refunded. */
export default function PixTransactionRequestPayments({ navigation, route }: ScreenProps<{ id: string | number }>) {
  const list = useRecords(chargePayments, route.params.id);
  // A payment without a payer's name still gets a label.
  const row = ({ codigo, nomePagador, valorPagamento, timestampPagamento }: ChargePayment) => (
    <NavigationLine
      label={capitalizeWithExceptions(nomePagador) || 'Pix recebido'}
      description={DateUtil.format(timestampPagamento, DATES.DATE_TIME)}
      value={{ data: inReais(valorPagamento), status: 'positive' }}
      onPress={() => navigation.navigate('PixTransactionReceivementDetails', { transaction: { codigo, natureza: 'C' } })}
    />
  );
  return (
    <ListScreen header="Pagamentos da cobrança">
      <RecordList list={list} renderRow={row} empty={{ iconName: 'banking-bill-paid-1', title: 'Sem pagamento' }} />
    </ListScreen>
  );
}
