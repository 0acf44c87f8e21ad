/*
 * Lists the slips in the customer's name that are already scheduled, each leading to its details.
 * It reuses the query for unpaid slips with another situation and a later end, and `findBills`
 * turns the bank's warnings into either an empty list or an error. The row for the account's
 * future entries only appears if the customer can open that screen.
 */
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { screenRecord } from '@/core/records';
import { inReais } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useCanOpen } from '@/journeys/entries/useCanOpen';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { inOnePage } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { SCHEDULED } from '../shared/constants';
import { DdaTexts, NO_BILLS, NOT_A_MEMBER } from '../shared/texts';
import { findBills } from './findBills';
import { billsToPay, keyOfBill } from './list';

/** Nothing can be scheduled more than a year ahead. */
function loadScheduled() {
  // The spread has to come first, because the two lines after it replace its situation and its
  // end. What remains is the start sixty days back, so slips that are past due but scheduled are
  // found too. On 15 May 2026 the range goes from 16 March 2026 to 15 May 2027.
  const query = {
    ...billsToPay('overdue'),
    situacaoObrigacoes: SCHEDULED.id,
    dataFim: DateUtil.format(DateUtil.add(today(), 1, 'y')),
  };
  // The second argument replaces the default of `findBills`, so `NO_BILLS` has to be repeated.
  // With `NOT_A_MEMBER` added, customers who haven't joined see an empty list; any other warning
  // is thrown and reaches the list as an error.
  return findBills(query, [NO_BILLS, NOT_A_MEMBER]);
}

/**
 * The same record is used to check the access and to open the screen, so the row can't be offered
 * for one view and lead to another.
 */
const future = screenRecord('AccountStatementEntry', { showsFuture: true });

/** The slips in the customer's name that will be paid, from whichever account. Everything else is only known to the account that pays. */
export default function ScheduledBills({ navigation }: ScreenProps) {
  const query = useAnswer(loadScheduled);
  // This only governs the row in the footer. The slips are listed even if the future entries can't
  // be opened.
  const canSeeFuture = useCanOpen(future);
  return (
    <ListScreen header="Boletos agendados">
      <RecordList
        list={inOnePage(query, query.data, keyOfBill)}
        empty={{
          iconName: 'calendar',
          title: 'Nenhum boleto em seu nome agendado',
          text: 'Os que chegam pelo DDA aparecem aqui depois que você agenda, com qualquer conta.',
        }}
        renderRow={(bill) => (
          <RecordRow
            title={bill.nomeCedente}
            amount={inReais(bill.valorDocumento)}
            hasArrow
            lines={[['Vencimento', bill.dataVencimento]]}
            onPress={() => navigation.navigate('DetailActionScreen', { bill, fromScreen: 'ScheduledBills' })}
          />
        )}
        footer={
          <View style={below}>
            {Boolean(query.data?.length) && <Note>{DdaTexts.FACE_VALUES}</Note>}
            <CardRows>
              {canSeeFuture && (
                <NavigationLine
                  label="Lançamentos futuros"
                  description="Tudo o que está agendado nesta conta"
                  prefixIconProps={{ name: 'calendar' }}
                  onPress={() => void open(future, navigation)}
                />
              )}
            </CardRows>
          </View>
        }
      />
    </ListScreen>
  );
}

const below = { gap: 12, marginTop: 12 };
