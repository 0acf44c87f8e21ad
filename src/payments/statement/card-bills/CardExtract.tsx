/*
 * Shows the card invoices inside the statement, grouped by period, with an offer below.
 * `CardExtract` mounts `Bills` when the tab is first selected, and only then are the invoices
 * requested. `cardBills` flattens the periods of the answer into one list, and `byPeriod` puts the
 * headings back in. A row leads to the details of its invoice if the customer may open that
 * screen.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  type Bill,
  type BillPeriod,
  centsOf,
  getBillIconColor,
  getStringBillSituation,
  requestCardsBills,
  situationOf,
  sortedModality,
  useEndings,
} from '@/cards';
import { DateUtil } from '@/core/date';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useOffer } from '@/core/publisher';
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { createStyles, useStyles } from '@/design-system/theme';
import { useCanOpen } from '@/journeys/entries';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { KovContextOfferAction } from '@/ui-kit/small/KovContextOfferAction';
import { usePalette } from '@/ui-kit/theme/usePalette';

/**
 * An invoice with what the list needs to know about its period, since the bill is taken out of the
 * period that contained it.
 */
interface ListedBill {
  id: string;
  /** Position and name of the invoice's period. */
  place: number;
  month: string;
  bill: Bill;
}

/**
 * The period has no day, so the first is added: "202403" is read as "20240301".
 */
const monthName = ({ anoMes }: BillPeriod) => DateUtil.getMonthWithYear(DateUtil.newDate(`${anoMes}01`, 'YYYYMMDD'));

const cardBills = defineRecords<ListedBill>({
  idOf: ({ id }) => id,
  // One request brings all periods, so there is a single page. An answer without periods gives an
  // empty list, not an error.
  async loadPage() {
    const periods = (await requestCardsBills()).centralCartoes.periodosFatura ?? [];
    // The id consists of both positions: the third invoice of the second period gets "1 2". It is
    // unique within one answer, but belongs to a position and not to a certain invoice. The index
    // is counted after `sortedModality` has ordered the invoices.
    const records = periods.flatMap((period, place) =>
      sortedModality(period).faturas.map((bill, index) => ({
        id: `${place} ${index}`,
        place,
        month: monthName(period),
        bill,
      })),
    );
    return { records };
  },
});

/**
 * Groups by position, because two periods with the same month name would otherwise run together.
 */
const byPeriod: Grouping<ListedBill> = { keyOf: ({ place }) => String(place), titleOf: ({ month }) => month };

interface Props {
  navigation: Navigation;
  /** Whether this tab is selected. */
  isShown: boolean;
}

/** Invoices of the customer's cards. They are loaded when the tab is first selected. */
export function CardExtract(props: Props) {
  const styles = useStyles(CardExtractStyles);
  const [billDataRequested, setRequested] = useState(false);
  // Setting state during rendering makes React render again at once. The second condition prevents
  // an endless loop. The flag is never reset, so `Bills` stays mounted and keeps its list when the
  // customer changes tabs.
  if (props.isShown && !billDataRequested) setRequested(true);
  const offer = useOffer('EXTRATO_CARTAO');
  return (
    <View style={styles.fill}>
      {billDataRequested && <Bills {...props} />}
      <KovContextOfferAction primary contextOffer={offer} style={styles.offer} />
    </View>
  );
}

/**
 * The details are found by card account and due date, not by the list's own id.
 */
const detailOf = ({ numeroContaCartao: cardAccountNumber, dataVencimentoFatura }: Bill) =>
  screenRecord('BillsDetail', { cardAccountNumber, dataVencimentoFatura });

function Bills({ navigation, isShown }: Props) {
  const list = useRecords(cardBills);
  // Without access to the details, the rows get no `onPress` and can't be pressed.
  const hasDetails = useCanOpen('BillsDetail');
  const endingOf = useEndings();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the tab is one more try, a failure itself is none
  useEffect(() => {
    // Only a change of `isShown` leads here, so an error that occurs while the tab is open isn't
    // retried in a loop. A list that loaded without error isn't requested again.
    if (isShown && list.error) void list.reload();
  }, [isShown]);
  return (
    <RecordList
      list={list}
      grouping={byPeriod}
      renderRow={({ bill }) => (
        <BillRow
          bill={bill}
          ending={endingOf(bill.numeroContaCartao)}
          onPress={hasDetails ? () => void open(detailOf(bill), navigation) : undefined}
        />
      )}
      empty={{ iconName: 'credit-card-close', title: 'Não há Faturas para serem exibidas.' }}
    />
  );
}

/**
 * The situation of the bill decides the colour of the icon. If the card's ending isn't known, the
 * description consists of the situation alone, without a separator.
 */
function BillRow({ bill, ending, onPress }: { bill: Bill; ending?: string; onPress?(): void }) {
  const color = usePalette()[getBillIconColor(situationOf(bill))];
  // A missing balance leaves the value out, whereas a balance of zero is written as an amount.
  // Testing for truth instead of `undefined` would hide the zero.
  const amount = bill.valorSaldoFaturaContaCartao;
  return (
    <NavigationLine
      prefixIconProps={{ name: 'credit-card', color }}
      label={bill.nomeModalidade}
      description={[ending, getStringBillSituation(bill).trim()].filter(Boolean).join(' · ')}
      value={amount === undefined ? undefined : writeMoney(centsOf(amount))}
      onPress={onPress}
    />
  );
}

const CardExtractStyles = createStyles((tokens) => ({
  fill: { flex: 1 },
  offer: { marginHorizontal: tokens.SizeSpaceRegular, marginVertical: tokens.SizeSpaceSemiregular },
}));
