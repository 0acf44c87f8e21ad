/*
 * Lists the batches of a debit period in tabs and lets the customer select some for release. The
 * period drives the query, the tab picks from its answer without a new request, and the selection
 * is worked out anew from what is then visible. The chosen batch numbers go to the release
 * summary, while a tap on a row opens just that batch.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { Navigation, ScreenFor } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { countOf, writeMoney } from '@/core/text';
import { DateField } from '@/design-system/components/calendar/DateField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { batchId, batchSearch, byDebitDay } from '../record/listing';
import { listBatches } from '../record/operations';
import { aroundToday, debitPeriod } from '../record/period';
import { awaitsMySignature, totalOf } from '../record/rules';
import type { Batch } from '../record/types';
import { BatchRow } from './BatchRow';
import { TABS } from './tabs';

/** Customers come back to this tab after a release, which opens the list anew. */
const openTab = scopedStore('session', () => 0);

export function BatchesToRelease({ navigation, header }: { navigation: Navigation; header: ReactNode }) {
  // The function itself is passed, so React calls it only for the first render.
  const [period, setPeriod] = useState(aroundToday);
  const tab = openTab();
  // Holds batch numbers as they were ticked, including ones that are no longer visible. Use chosen
  // for anything that counts or releases.
  const [marked, setMarked] = useState<number[]>([]);
  const query = useAnswer(listBatches, debitPeriod(period));
  // Stays undefined until there is an answer, which differs from an empty tab. An answer without a
  // list counts as empty.
  const batches = useMemo(() => query.data && TABS[tab].pick(query.data.listaLotes ?? []), [query.data, tab]);

  // Batches that are no longer in the period or have been signed can't stay selected.
  const chosen = (batches ?? []).filter((batch) => awaitsMySignature(batch) && marked.includes(batch.numeroLote));
  // Footer, total and checkboxes all come from chosen, so they agree. If 12 and 15 are marked but
  // the tab shows only 15, the button counts one batch and passes on only 15. Since 12 is still
  // marked, it is selected again once it is back in view and still awaits the signature.
  const numerosLote = chosen.map(({ numeroLote }) => numeroLote);
  const total = writeMoney(totalOf(chosen));
  // Works on the latest state rather than on the rendered one, so that quick taps in a row don't
  // undo each other.
  const toggle = ({ numeroLote }: Batch) =>
    setMarked((all) => (all.includes(numeroLote) ? all.filter((other) => other !== numeroLote) : [...all, numeroLote]));

  const tabs = TABS.map(({ label, accessibilityLabel }, place) => ({
    label,
    accessibilityLabel,
    // The store keeps the position in TABS, so the order of that table and the initial 0 belong
    // together.
    onPress: () => openTab.setState(place, true),
  }));
  const link = (name: string, label: string, screen: ScreenFor) => (
    <NavigationLine prefixIconProps={{ name }} label={label} onPress={() => navigation.navigate(screen)} />
  );
  return (
    <ListScreen
      header={header}
      footer={
        chosen.length > 0 && (
          <Button
            label={`Revisar ${countOf(chosen.length, 'lote')}: ${total}`}
            onPress={() => navigation.navigate('RemittanceReleaseSummary', { numerosLote })}
          />
        )
      }
    >
      <TabRow tabs={tabs} chosen={tab} />
      <RecordList
        list={inOnePage(query, batches, batchId)}
        grouping={byDebitDay}
        search={batchSearch}
        header={
          <View style={belowSearch}>
            <DateField label="Período do débito" kind="range" value={period} onChange={setPeriod} />
          </View>
        }
        footer={
          <View style={column}>
            <CardRows title="Saiba mais">
              {link('business-graph-bar', 'Painel de pagamentos', 'RemittanceDashboard')}
              {link('ui-tips', 'Como funciona', 'RemittanceTutorial')}
            </CardRows>
          </View>
        }
        empty={{
          iconName: 'files',
          title: TABS[tab].empty,
          text: 'Os lotes das remessas com débito neste período aparecem aqui.',
        }}
        renderRow={(batch) => (
          <BatchRow
            batch={batch}
            isChosen={numerosLote.includes(batch.numeroLote)}
            onToggle={() => toggle(batch)}
            onOpen={() => navigation.navigate('RemittanceBatchDetail', { numeroLote: batch.numeroLote })}
          />
        )}
      />
    </ListScreen>
  );
}

const belowSearch = { marginTop: 8 };
const column = { gap: 12, marginTop: 12 };
