/*
 * Lists the company's payment batches for a debit period, with search, a filter by state and a way
 * to the service parameters. The period goes into the query, so another period asks for other
 * batches, while the state filter works on the batches already loaded. The filter's choices are
 * built from the loaded states plus the ones already chosen. Nothing is drawn until the tutorial
 * check gives its consent.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { DateField } from '@/design-system/components/calendar/DateField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Tag } from '@/design-system/components/tag/Tag';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { defineMark } from '@/journeys/task/mark';
import { useCompany } from '../remittances/record/company';
import { batchId, batchSearch, byDebitDay } from '../remittances/record/listing';
import { aroundToday, debitPeriod } from '../remittances/record/period';
import { batchType } from '../remittances/record/rules';
import type { Batch } from '../remittances/record/types';
import { useTutorialFirst } from '../remittances/tutorial/useTutorialFirst';
import { listBatches } from './operations';
import { ReleaseItem } from './ReleaseItem';
import { openStatusSheet } from './statusSheet';

/**
 * The mark goes to `useTutorialFirst`, which decides with it whether the list may be shown.
 */
const onboarding = defineMark('batch-control', 'onboarding', 'seen');
const empty = { iconName: 'files', title: 'Nenhum lote neste período', text: 'Escolha outro período para ver mais lotes.' };

/** The company's payment batches, newest first. */
export default function BatchControlHome({ navigation }: ScreenProps) {
  const [period, setPeriod] = useState(aroundToday);
  // An empty array means no filter, not that every batch is hidden.
  const [states, setStates] = useState<string[]>([]);
  // `reverse` changes an array in place, so it works on a copy and leaves the answer's own list
  // alone. The result is newest first only as long as the bank lists the oldest batch first. A
  // missing list becomes an empty one.
  const query = useAnswer(listBatches, debitPeriod(period), { select: ({ listaLotes = [] }) => [...listaLotes].reverse() });
  const company = useCompany();
  useScreenAhead('BatchControlOnboarding');
  const isClear = useTutorialFirst(onboarding, navigation, 'BatchControlOnboarding');
  // This return has to stay below all hooks, because React needs the same hooks in the same order
  // at every render.
  if (!isClear) return null;

  const clear = () => setStates([]);
  // Compares the whole text exactly. With several chosen states, a batch is kept if it has one of
  // them.
  const keeps = ({ situacao }: Batch) => states.includes(situacao);
  // The texts come from the bank. Chosen ones stay, even if no batch of another period has them.
  const knownStates = [...new Set([...states, ...(query.data ?? []).map(({ situacao }) => situacao)])].sort();
  // With 'A' and 'B' chosen, the label reads 'A, B'. Without a choice the filter is undefined,
  // which also leaves out the tag below. The tag's remove button and the filter share `clear`, so
  // both drop all chosen states at once.
  const filter = states.length > 0 ? { label: states.join(', '), keeps, clear } : undefined;
  const help = {
    iconProps: { name: 'ui-tips' },
    accessibilityLabel: 'Como funciona',
    // Opens the same tutorial on demand, whatever the mark says.
    onPress: () => navigation.navigate('BatchControlOnboarding'),
  };

  return (
    <ListScreen header={<NavbarHeader title="Controle de lotes" rightIconButtons={help} />}>
      <RecordList
        list={inOnePage(query, query.data, batchId)}
        grouping={byDebitDay}
        search={batchSearch}
        searchSuffix={
          knownStates.length > 0 && (
            <IconButton
              iconProps={{ name: 'ui-filter' }}
              accessibilityLabel="Filtrar"
              onPress={() => openStatusSheet(knownStates, states, setStates)}
              style={centred}
            />
          )
        }
        filter={filter}
        tools={filter && <Tag type="highlight" label={filter.label} onRemove={clear} />}
        header={
          <View style={column}>
            <CardRows>
              <NavigationLine
                label={company?.name ?? 'Sua empresa'}
                description={[company?.document, 'Ver parâmetros do serviço'].filter(Boolean).join('\n')}
                onPress={() => navigation.navigate('BatchControlParameters')}
              />
            </CardRows>
            <DateField label="Período do débito" kind="range" value={period} onChange={setPeriod} />
          </View>
        }
        empty={empty}
        renderRow={(batch) => (
          <ReleaseItem
            title={batch.descricaoLote}
            type={batchType(batch)}
            value={batch.valorLancamentos}
            status={batch.situacao}
            total={batch.quantidadeLancamentos}
            onPress={() => navigation.navigate('BatchControlDetails', { numeroLote: batch.numeroLote })}
          />
        )}
      />
    </ListScreen>
  );
}

/**
 * `as const` keeps 'center' a literal type, since a plain string wouldn't fit the style's type.
 */
const centred = { alignSelf: 'center' } as const;
const column = { gap: 12, marginTop: 8 };
