import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais, StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { DATES } from '../../shared/tables';
import { type ChargePayment, getTransactionsRequestsPayments } from '../operations';

const chargePayments = defineRecords<ChargePayment, string | number, number>({
  idOf: ({ codigo }) => codigo,
  async loadPage(codigoIdentificadorSolicitacao, numeroPagamentoContinuidade = 0) {
    const page = await getTransactionsRequestsPayments({
      codigoIdentificadorSolicitacao,
      numeroPagamentoContinuidade,
      pj: KovUser.isPJ(),
    });
    return { records: page.listaPagamento, next: page.numeroPagamentoContinuidade || undefined };
  },
});

/** The payments of a charge. Each one leads to its details, where it can be refunded. */
export default function PixTransactionRequestPayments({ navigation, route }: ScreenProps<{ id: string | number }>) {
  const list = useRecords(chargePayments, route.params.id);
  const row = ({ codigo, nomePagador = '', valorPagamento, timestampPagamento }: ChargePayment) => (
    <NavigationLine
      chevron
      label={StringUtil.captilizeWithExceptions(nomePagador) || 'Pix recebido'}
      description={DateUtil.format(timestampPagamento, DATES.DATE_TIME)}
      value={{ data: inReais(valorPagamento), status: 'positive' }}
      onPress={() => navigation.navigate('PixTransactionReceivementDetails', { transaction: { codigo, natureza: 'C' } })}
    />
  );
  return (
    <ListScreen header={<NavbarHeader title="Pagamentos da cobrança" />}>
      <RecordList list={list} renderRow={row} empty={{ iconName: 'banking-bill-paid-1', title: 'Sem pagamento' }} />
    </ListScreen>
  );
}
