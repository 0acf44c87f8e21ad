/*
 * Lists the slips that the customer can still pay, in one of two periods, and collects marked ones
 * for a joint payment. The route's `tipo` chooses the first period and perhaps a filter; after
 * that, the tabs replace both. The period goes to `useBillsToPay`, whose checked answer feeds the
 * list, the marks and the texts for an empty list. The warning in that answer also decides whether
 * the customer is treated as somebody who hasn't joined, which hides the tabs and the footer and
 * offers joining instead. Marks from both periods are paid together once `mayPay` agrees.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { Icon } from '@/design-system/components/icon/Icon';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Tag } from '@/design-system/components/tag/Tag';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { retry } from '@/journeys/task/retry';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { mayPay } from '../shared/mayPay';
import { DdaTexts, NO_BILLS, NOT_A_MEMBER } from '../shared/texts';
import { countSlips } from '../shared/words';
import { BillToPayRow } from './BillToPayRow';
import { homeRows, isPastDue, type PeriodChoice } from './list';
import { askForBills, joining, useBillsToPay } from './useBillsToPay';
import { useMarks } from './useMarks';

type Props = ScreenProps<{ tipo?: string }>;

interface Place {
  screen: ScreenFor;
  label: string;
  description?: string;
  icon: string;
}

/**
 * The screen name is also the React key of its row, and `joining` may be put before these rows, so
 * a screen may appear here only once and `AccessionScreen` not at all.
 */
const places: Place[] = [
  { screen: 'ObligationListScreen', label: 'Boletos por mês', description: 'Reconheça ou recuse cada um', icon: 'calendar' },
  { screen: 'SchedulingList', label: 'Agendamento automático', icon: 'calendar-sync' },
  { screen: 'CancellationScreen', label: 'Sair do DDA', icon: 'logout' },
];

/**
 * A `tipo` that `homeRows` doesn't know, or none, gives the coming slips without a filter. With
 * "semana" the period is still the whole of the coming one, and the filter then keeps what is due
 * by today plus 7 days.
 */
const firstView = ({ params }: Props['route']) => homeRows.get(params?.tipo) ?? { choice: 'coming' as PeriodChoice };

/**
 * It has to derive the period exactly as the screen does. If the two differed, the answer fetched
 * ahead would be for another period than the one the screen asks for first.
 */
export const askAhead = ({ route }: Props) => askForBills(firstView(route).choice);

/** Slips that can be selected and paid together. */
export default function InitialScreen({ navigation, route }: Props) {
  // The route only counts for the first render. Later, `show` replaces the whole object, so
  // choosing a tab also drops the filter unless it's passed again.
  const [{ choice, filter }, show] = useState(firstView(route));
  const { checked, list } = useBillsToPay(choice, navigation);
  // While nothing has been loaded the second argument is undefined, which `useMarks` takes as "not
  // known yet" and keeps all marks. An empty array would instead remove the marks of this period.
  const { marked, isMarked, onSelectBill } = useMarks(choice, checked?.bills);
  const { warning = '', message } = checked ?? {};
  // Only the known warning counts here. Other reasons that may also mean a missing membership are
  // left to `mayBeOutside`, which adds the row for joining but keeps the tabs.
  const isOutside = warning === NOT_A_MEMBER;
  // There may be no list for any reason, also because the customer hasn't joined.
  const mayBeOutside = Boolean(warning || message) && !DdaTexts.BILL_SERVICE_WARNING_LIST.has(warning);
  // Keeps the period and leaves out the filter. The slips are already loaded for the whole period,
  // so the others can reappear without another request.
  const clear = () => show({ choice });

  // The marks may include slips of the other tab, or slips that the filter hides, and all of them
  // are handed over. Nothing happens here if `mayPay` resolves to false.
  async function pay() {
    if (await mayPay(navigation)) navigation.navigate('PayBillsScreen', { bills: marked });
  }

  function withoutBills() {
    const iconName = 'file-dollar';
    // No slips is a normal result in two cases: the bank says so with its warning, or it sends
    // neither slips nor a warning. This has to come before the failures below, because `NO_BILLS`
    // may also come with a message.
    if (warning === NO_BILLS || !(message || warning)) {
      const title = message ?? 'Nenhum boleto a pagar';
      return { iconName, title, text: 'Os boletos emitidos em seu nome aparecem aqui.' };
    }
    const title = message ?? DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE;
    // Any other failure offers a retry. Those who haven't joined don't get one, since the same
    // question would bring the same warning; they get the way to join instead.
    if (!isOutside) return { iconName: 'ui-warning', title, action: retry(list.error, list.reload) };
    const action = { label: joining.label, onPress: () => navigation.navigate(joining.screen) };
    return { iconName, title, text: 'Com ele os boletos em seu nome chegam aqui, sem papel e sem digitar códigos.', action };
  }

  // The note on printed values needs at least one slip. The last one also needs a coming slip
  // whose date has passed: on Monday, 18 May 2026, the coming period starts on Saturday the 16th,
  // so a slip of that Saturday is listed although it's past due.
  const notes = [
    DdaTexts.BUSCA_ATE_SESSENTA_DIAS,
    ...(checked?.bills.length
      ? [DdaTexts.FACE_VALUES, ...(choice === 'coming' && checked.bills.some(isPastDue) ? [DdaTexts.DUE_WITHOUT_BANKS] : [])]
      : []),
  ];
  return (
    <ListScreen
      header="Agenda de boletos"
      footer={marked.length > 0 && <Button label={`Pagar ${countSlips(marked.length)}`} onPress={() => void pay()} />}
    >
      {!isOutside && (
        <TabRow
          chosen={choice === 'coming' ? 0 : 1}
          tabs={[
            { label: 'A vencer', onPress: () => show({ choice: 'coming' }) },
            { label: 'Vencidos', onPress: () => show({ choice: 'overdue' }) },
            {
              label: <Icon name="ui-calendar" />,
              accessibilityLabel: 'Buscar em outro período',
              onPress: () => navigation.navigate('BillSearchScreen'),
            },
          ]}
        />
      )}
      <RecordList
        list={list}
        filter={filter && checked?.bills.length ? { ...filter, clear } : undefined}
        tools={filter && !isOutside && <Tag type="highlight" label={filter.label} onRemove={clear} />}
        empty={withoutBills()}
        header={<WaitingNote />}
        renderRow={(bill) => (
          <BillToPayRow
            bill={bill}
            isMarked={isMarked(bill)}
            onMark={() => onSelectBill(bill)}
            onOpen={() => navigation.navigate('DetailActionScreen', { bill, fromScreen: 'InitialScreen' })}
          />
        )}
        footer={
          !isOutside && (
            <View style={below}>
              <Note>{`${DdaTexts.ATENCAO}\n${notes.join(' ')}`}</Note>
              <CardRows>
                {[...(mayBeOutside ? [joining] : []), ...places].map(({ screen, icon, ...texts }) => (
                  <NavigationLine
                    key={screen}
                    {...texts}
                    prefixIconProps={{ name: icon }}
                    onPress={() => navigation.navigate(screen)}
                  />
                ))}
              </CardRows>
            </View>
          )
        }
      />
    </ListScreen>
  );
}

const below = { gap: 12, marginTop: 12 };
