/*
 * Loads the tracking of one operation and shows it in two tabs, its present situation and its
 * history. Both tabs read the same query, so they agree and load together. The state code decides
 * most of what is shown: stateView turns it into a label, a main action and the material for the
 * other ways on.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { iconOf, ProposalStateCard } from '@/journeys/tracker/Tracker';
import { requestTracking } from '../operations';
import type { Tracking } from '../records';
import { stateView, waysBesides } from './states';

/** A proposal that the bank is processing. */
export default function TrackingTabBar({ navigation, route }: ScreenProps<{ numeroUnicoOperacao: number }>) {
  const { numeroUnicoOperacao } = route.params;
  const query = useAnswer(requestTracking, { numeroUnicoOperacao });
  // Undefined until the tracking has loaded, and for states without an action. The footer then has
  // no button.
  const action = query.data && stateView(query.data.codigoEstadoProposta).action;

  // The main action is in the footer, outside Loaded, so its handler checks the data again. The
  // other ways are rows inside Loaded and can rely on it. Both kinds get the whole tracking
  // together with the navigation.
  const situation = (
    <TabPage
      footer={
        action && <Button label={action.label} onPress={() => void (query.data && action.run({ ...query.data, navigation }))} />
      }
    >
      <Loaded query={query}>
        {(tracking) => (
          <>
            <ProposalStateCard state={stateView(tracking.codigoEstadoProposta)} reason={tracking.textoMotivo} />
            <Details
              details={[
                ...fact('Financiamento', tracking.textoDescricaoItem),
                ...fact('Valor', inReais(tracking.valorProposta)),
                ...fact('Proposta', String(tracking.numeroProposta)),
              ]}
            />
            <CardRows>
              {waysBesides(stateView(tracking.codigoEstadoProposta)).map(({ label, text, icon, run }) => (
                <NavigationLine
                  key={label}
                  prefixIconProps={{ name: icon }}
                  label={label}
                  description={text}
                  onPress={() => run({ ...tracking, navigation })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </TabPage>
  );
  // The history may be missing from the answer. Loaded picks it out with listIn and shows the
  // empty text if there is nothing to list, so History gets a list that exists.
  const history = (
    <TabPage>
      <Loaded
        query={query}
        listIn={({ listaHistorico }) => listaHistorico}
        empty={{ iconName: 'clock-later', title: 'Esta proposta ainda não tem histórico' }}
      >
        {(_, entries) => <History entries={entries} />}
      </Loaded>
    </TabPage>
  );
  return (
    <ListScreen header="Acompanhar proposta">
      <Tabs
        tabs={[
          { title: 'Situação', content: situation },
          { title: 'Histórico', content: history },
        ]}
      />
    </ListScreen>
  );
}

/**
 * Ids count down to 1 at the last entry: three entries get "3", "2" and "1". If a fourth is put in
 * front, it becomes "4" and the others keep their ids.
 */
const History = ({ entries }: { entries: NonNullable<Tracking['listaHistorico']> }) => (
  <Card>
    <Timeline
      timelineItems={entries.map(({ codigoEstadoProposta, data }, place) => ({
        id: String(entries.length - place),
        label: stateView(codigoEstadoProposta).label,
        iconName: iconOf(stateView(codigoEstadoProposta)),
        info: withSlashes(data),
      }))}
    />
  </Card>
);
