/*
 * Lists the slips of a contract in order of their due dates, grouped by month and searchable by
 * payer. An optional type selects one state and also supplies the title and the text for an empty
 * list. Without it, slips of different states can appear together, so each row names its state.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { inOnePage } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { BILL_TYPES, type BillType, byDueDate, dueOf, STATE_NAMES } from './bills';
import { type CovenantData, type ListedBill, listBills } from './operations';

const idOf = ({ numeroBoleto }: ListedBill) => numeroBoleto;
/**
 * Created once, outside the component, so the list gets the same object on each render.
 */
const grouping = byMonth(dueOf);
const search: Search<ListedBill> = { placeholder: 'Busque pelo pagador', textsOf: ({ nomePagador }) => [nomePagador] };

/** A contract's slips grouped by month, optionally only those with a certain state. */
export default function BillList({ navigation, route }: ScreenProps<{ covenantData: CovenantData; billType?: BillType }>) {
  const { covenantData, billType } = route.params;
  // Undefined without a type, and everything that depends on it then has a general fallback.
  const kind = billType && BILL_TYPES[billType];
  // For 'paid' this asks for the paid state; without a type the state is undefined.
  const wanted = { ...covenantData, codigoEstadoTituloCobranca: kind?.state };
  const query = useAnswer(listBills, wanted, { select: byDueDate });
  // The whole answer is treated as a single page. Rows show the paid amount if there is one,
  // otherwise the original.
  return (
    <ListScreen header={kind?.title ?? 'Boletos'}>
      <RecordList
        list={inOnePage(query, query.data, idOf)}
        grouping={grouping}
        search={search}
        empty={{
          iconName: 'file-dollar',
          title: 'Nenhum boleto aqui',
          text: kind?.empty ?? 'Os boletos que você emitir aparecem aqui.',
        }}
        renderRow={(bill) => (
          <RecordRow
            title={capitalizeWithExceptions(bill.nomePagador)}
            amount={inReais(bill.valorPago || bill.valorOriginal)}
            lines={[
              [`Vencimento ${withSlashes(bill.dataVencimento)}`, kind ? undefined : STATE_NAMES[bill.codigoEstadoTituloCobranca]],
            ]}
            onPress={() => navigation.navigate('BillDetail', { covenantData, billNumber: bill.numeroBoleto })}
          />
        )}
      />
    </ListScreen>
  );
}
