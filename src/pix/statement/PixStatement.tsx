/*
 * Joins the store of Pix entries to a searchable list grouped by month. The hook's result goes to
 * the list whole, so the only state kept here is the chosen filter. The options sheet sets it, and
 * a removable tag shows it while it applies.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Tag } from '@/design-system/components/tag/Tag';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import { KovOptionsModal } from '@/ui-kit/overlays/KovOptionsModal';
import { pixProfile } from '../shared/profile';
import { DATES } from '../shared/tables';
import { PixStatementStore } from './entries';
import { type StatementFilter, statementFilters, statementSearch } from './filters';
import type { PixStatementEntry } from './operations';
import { PixStatementRow } from './PixStatementRow';

const grouping = byMonth(({ timestamp }: PixStatementEntry) => timestamp);
/**
 * A month such as "2024-05" becomes "2024-05-01", a full date that can be formatted, and the hint
 * is then just the month's name.
 */
const more = { label: 'Buscar mais lançamentos', hintOf: (month: string) => DateUtil.format(`${month}-01`, DATES.MONTH_TEXT) };
const empty = {
  iconName: 'fin-pix',
  title: 'Nenhum Pix nos últimos meses',
  text: 'O que você enviar ou receber aparece aqui.',
  action: { label: 'Fazer um Pix', opens: 'PixReceiverIdentification' },
} as const;

/** All sent and received payments, by month. */
export default function PixStatement({ navigation, route }: ScreenProps<{ firstDateToSearch?: string }>) {
  const list = useRecords(PixStatementStore, { firstDateToSearch: route.params.firstDateToSearch });
  const [chosen, choose] = useState<StatementFilter>();
  const clear = () => choose(undefined);
  // An option without `keeps` leaves this undefined, just as no choice does, so the list is
  // unfiltered and no tag appears.
  const filter = chosen?.keeps && { label: chosen.title, keeps: chosen.keeps, clear };

  function offerFilters() {
    // The profile is read at each press, because it depends on the bundle in front. With `med` set
    // to 'none' the argument is false; 'older' and 'by pilot' both give true.
    const filters = statementFilters(pixProfile().statement.med !== 'none');
    new KovOptionsModal().showOptionsTitle(
      filters.map((each) => ({ title: each.title, icon: each.icon, onPress: () => choose(each) })),
      'Filtrar o extrato',
    );
  }

  return (
    <ListScreen header="Extrato Pix">
      <RecordList
        list={list}
        grouping={grouping}
        search={statementSearch}
        searchSuffix={
          <IconButton iconProps={{ name: 'ui-filter' }} accessibilityLabel="Filtrar" onPress={offerFilters} style={centred} />
        }
        filter={filter}
        tools={filter && <Tag type="highlight" label={filter.label} onRemove={clear} />}
        more={more}
        empty={empty}
        renderRow={(entry) => <PixStatementRow transaction={entry} navigation={navigation} />}
      />
    </ListScreen>
  );
}

/**
 * Can stand below the component, since it is only read on rendering, after the module has loaded.
 */
const centred = { alignSelf: 'center' } as const;
