/*
 * Shows the slips of one month as a grouped, searchable list. A single filter object drives the
 * screen: the carousel and the tabs replace it, and `useAnswer` gets it as the argument for
 * `loadObligations`. The rows that come back carry their group, which supplies the heading and the
 * texts for the search. Pressing a row opens `BankSlipData` with both the slip and the current
 * filter, so that screen can query the same month again.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeFirst } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { mountPeriodLabel } from '@/journeys/periods/periods';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { Recognition, TypePerson } from '../shared/constants';
import { countSlips, limitText } from '../shared/words';
import { loadObligations, MONTHS_BACK, monthFilter, monthsAround, type Row, textsIn } from './list';
import type { Obligation, ObligationFilter } from './operations';

/**
 * The option with the empty indicator has to stay first: the screen takes index 0 to mean that no
 * recognition filter is set.
 */
const options = [
  { label: 'Todos', acceptedIndicator: '' },
  { label: 'A reconhecer', acceptedIndicator: Recognition.UNANSWERED },
  { label: 'Reconhecidos', acceptedIndicator: Recognition.ACCEPTED },
  { label: 'Recusados', acceptedIndicator: Recognition.REFUSED },
];

const idOf = ({ obligation }: Row) => String(obligation.id);
/**
 * The group's name serves as key and as heading, so two groups with the same name share one key.
 */
const grouping = { keyOf: ({ group }: Row) => group.nameGroup, titleOf: ({ group }: Row) => group.nameGroup };
// The search matches whole groups.
const search = { placeholder: 'Buscar por nome, valor ou dia', textsOf: ({ group }: Row) => textsIn(group) };
const empty = {
  iconName: 'file-dollar',
  title: 'Nenhum boleto neste mês',
  text: 'Os boletos emitidos em seu nome aparecem aqui.',
};

/** All slips in the customer's name by month, whatever their state. */
export default function ObligationListScreen({ navigation, route }: ScreenProps<{ filterParams?: Partial<ObligationFilter> }>) {
  const [months] = useState(monthsAround);
  // `MONTHS_BACK` is also the index of the current month in `months`, so the screen starts there.
  // The route's values are spread last and override those defaults, for instance to open on
  // another month or tab.
  const [filter, setFilter] = useState({ ...monthFilter(months[MONTHS_BACK].month), ...route.params.filterParams });
  const query = useAnswer(loadObligations, filter);

  const option = options.findIndex(({ acceptedIndicator }) => acceptedIndicator === filter.acceptedIndicator);
  const chooseOption = (acceptedIndicator: string) => setFilter({ ...filter, acceptedIndicator });
  // Undefined without an answer and 0 for an empty month; the caption is left out in both cases.
  // It is also hidden during a search, because the number covers the whole answer and not just the
  // matches.
  const count = query.data?.count;

  return (
    <ListScreen header="Boletos por mês">
      <PeriodCarousel
        items={months.map((each) => ({ label: mountPeriodLabel(each), accessibilityLabel: each.monthComplete }))}
        selectedItemIndex={months.findIndex(({ month }) => month === filter.yearHeader)}
        onSelect={(place) => setFilter(monthFilter(months[place].month))}
      />
      <RecordList
        list={inOnePage(query, query.data?.rows, idOf)}
        grouping={grouping}
        search={search}
        tools={
          <TabRow
            look="pills"
            chosen={option}
            tabs={options.map(({ label, acceptedIndicator }) => ({ label, onPress: () => chooseOption(acceptedIndicator) }))}
          />
        }
        filter={option > 0 ? { label: options[option].label, clear: () => chooseOption('') } : undefined}
        header={(term) => (
          <>
            <WaitingNote />
            {count && !term ? <Caption style={{ marginTop: 8 }}>{countSlips(count)}</Caption> : null}
          </>
        )}
        empty={empty}
        renderRow={({ obligation }) => (
          <ObligationRow obligation={obligation} onPress={() => navigation.navigate('BankSlipData', { obligation, filter })} />
        )}
      />
    </ListScreen>
  );
}

function ObligationRow({ obligation, onPress }: { obligation: Obligation; onPress(): void }) {
  const { typePerson, beneficiaryName, nameState, documentValue, linhaDigitavel } = obligation;
  // `useWaiting` is a hook that returns a lookup function, so it is called on each render and its
  // result is then asked about this slip's typed line. If something is found, its text replaces
  // the bank's state in the subtitle.
  const waiting = useWaiting()(linhaDigitavel);
  return (
    <KovSimpleItem
      icon={typePerson === TypePerson.PF ? 'user' : 'building-1'}
      title={limitText(beneficiaryName, 19)}
      subtitle={waiting ? waitingText(waiting) : capitalizeFirst(nameState)}
      value={documentValue}
      enabledChevron
      verticalLine
      onPress={onPress}
    />
  );
}
