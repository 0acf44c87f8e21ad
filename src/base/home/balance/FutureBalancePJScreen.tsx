/*
 * Lists a company's scheduled entries by day, below the sums of credits, debits and both.
 * `futureEntries` loads and reshapes them, `useRecords` provides the list, and `RecordList` groups
 * it with `byDay`. The sign of an amount carries its direction: it decides which sums include the
 * entry and how its row looks.
 */
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useTokens } from '@/design-system/theme';
import { useAmountsShown, useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { findFutureEntries, readFutureEntry } from '@/journeys/balances';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { Details } from '@/journeys/pages/Details';

interface Scheduled {
  id: string;
  title: string;
  /** Undefined if the bank hasn't set a date yet. */
  day?: Date;
  /** In cents, negative for debits. */
  amount: Cents<string>;
}

const futureEntries = defineRecords<Scheduled>({
  idOf: ({ id }) => id,
  async loadPage() {
    // The position serves as the id, so two entries with the same title, day and amount stay
    // distinct. It holds only within one load, as another entry may be first next time.
    const records = (await findFutureEntries()).map((entry, index) => ({
      id: String(index),
      title: entry.descricao,
      ...readFutureEntry(entry),
    }));
    return { records };
  },
});

const byDay: Grouping<Scheduled> = {
  // Entries share a group only if their `day` is the same instant. Those without a day all get the
  // key 'undefined', and so form one group.
  keyOf: ({ day }) => String(day?.getTime()),
  titleOf: ({ day }) => (day ? DateUtil.format(day) : 'Sem data definida'),
};

/** The scheduled entries behind the total on a company's home. */
export default function FutureBalancePJScreen() {
  const list = useRecords(futureEntries);
  return (
    <ListScreen header="Lançamentos Futuros">
      <RecordList
        list={list}
        grouping={byDay}
        header={list.records?.length ? <Sums entries={list.records} /> : undefined}
        renderRow={(entry) => <Row {...entry} />}
        empty={{
          iconName: 'ui-calendar',
          title: 'Nada agendado por enquanto',
          text: 'Aqui aparece o que ainda vai entrar e sair da conta.',
        }}
      />
    </ListScreen>
  );
}

function Sums({ entries }: { entries: Scheduled[] }) {
  const { SizeSpaceRegular } = useTokens();
  const reais = useReais();
  // Signs are kept: 5000, -2000 and -1000 cents give 5000 to receive, -3000 to pay and 2000 in
  // total.
  const sum = (counts: (amount: Cents<string>) => boolean) =>
    reais(ofAccount(Money.sum(entries.map(({ amount }) => amount).filter(counts))));
  return (
    <View style={{ marginTop: SizeSpaceRegular }}>
      <Details
        details={[
          { label: 'A receber', value: sum((amount) => amount > 0) },
          { label: 'A pagar', value: sum((amount) => amount < 0) },
          { label: 'Total', value: sum(() => true) },
        ]}
      />
    </View>
  );
}

function Row({ title, amount }: Scheduled) {
  const reais = useReais();
  // The hook has to stand before `&&`. Behind `amount > 0` it would be skipped for debits, and
  // React needs it in each drawing.
  const isCredit = useAmountsShown() && amount > 0; // if amounts are hidden, the colour must not give away whether it is a credit
  return (
    <SimpleLine
      label={title}
      value={isCredit ? { data: `+ ${reais(ofAccount(amount))}`, status: 'positive' } : reais(ofAccount(amount))}
    />
  );
}
