/*
 * Lists the employee's requests and starts the flow for a new one. Impediments and requests are
 * loaded separately and each has its own `Loaded`, so one can fail while the other is still shown.
 * The button waits for the impediments and stays disabled if there is at least one. Pressing it
 * begins the flow with a fresh draft, while pressing a request hands the whole item to the details
 * screen.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { assistanceFlow, newDraft } from './flow';
import { kindOf } from './kinds';
import type { RequestItem } from './operations';
import { loadImpedimentList, useRequests } from './queries';
import { RequestState, stateView } from './states';

/** The employee's requests for advances, and a button for a new one. */
export default function Home({ navigation }: ScreenProps) {
  // If these fail to load and there is no data, `Boolean(undefined)` is false and the button can
  // be pressed. An empty list has length 0 and has the same effect.
  const impediments = useAnswer(loadImpedimentList);
  const requests = useRequests();

  return (
    <ScreenContainer
      header="Assistência"
      footer={
        <Button
          label="Pedir adiantamento"
          // If the bank can't say whether there are any, it decides about the request itself.
          disabled={impediments.isLoading || Boolean(impediments.data?.length)}
          onPress={() => assistanceFlow.begin(newDraft(), navigation)}
        />
      }
    >
      <Introduction />
      <Loaded query={impediments} isPart>
        {(found) => (
          <CardRows>
            {found.map(({ codigo, mensagem }) => (
              <SimpleLine key={`${codigo} ${mensagem}`} label={mensagem} prefixIconProps={{ name: 'ui-information' }} />
            ))}
          </CardRows>
        )}
      </Loaded>
      <Loaded query={requests}>
        {(all) => <Requests requests={all} onOpen={(request) => navigation.navigate('Details', { request })} />}
      </Loaded>
    </ScreenContainer>
  );
}

function Introduction() {
  const { ColorIconHighlight } = useTokens();
  return (
    <>
      <Icon name="banking-spendings" size="display" color={ColorIconHighlight} />
      <Title>Assistência financeira</Title>
      <Paragraph soft>
        Adiantamento de valores exclusivos para aquisição de bens e serviços específicos utilizados por funcionários, aposentados,
        seus dependentes e pensionistas.
      </Paragraph>
    </>
  );
}

/** Two tabs: all requests, and those currently being paid back. */
function Requests({ requests, onOpen }: { requests: RequestItem[]; onOpen(request: RequestItem): void }) {
  // The number is the tab's place in the list of labels below, so 0 is "SOLICITADOS" and 1 is "EM
  // ANDAMENTO". Changing the order of the labels means changing the comparison with 1 as well.
  const [chosen, setChosen] = useState(0);
  // This also shortens the rows. With all requests a row reads like "R$ 1.200,00 · 20/05/2026". On
  // the other tab the date becomes `false`, `filter(Boolean)` drops it, and only the amount is
  // left, without a separator.
  const showsPaying = chosen === 1;
  // Filters the full list on each render, so a request that has been paid off leaves the second
  // tab as soon as the new list arrives, and stays on the first.
  const shown = showsPaying ? requests.filter(({ state }) => state === RequestState.BeingPaid) : requests;
  return (
    <>
      <TabRow
        chosen={chosen}
        tabs={['SOLICITADOS', 'EM ANDAMENTO'].map((label, place) => ({ label, onPress: () => setChosen(place) }))}
      />
      <CardRows empty={{ iconName: 'banking-spendings', title: 'Nenhum adiantamento em andamento.' }}>
        {shown.map((request) => (
          <ProposalRow
            key={request.id}
            title={kindOf(request.typePAS).name}
            description={[inReais(request.requestValue), !showsPaying && request.requestDate].filter(Boolean).join(' · ')}
            state={stateView(request.state)}
            onPress={() => onOpen(request)}
          />
        ))}
      </CardRows>
    </>
  );
}
