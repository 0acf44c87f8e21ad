/*
 * Shows the customer's insurance groups as tabs and decides which one opens first. findStart picks
 * the tab, askAhead uses the same choice to load that tab's list early, and the screen waits for
 * both the choice and the groups before it draws the tabs. Bonds get their own content; the other
 * groups go to GroupTab, which lists policies and offers renewal, purchase and contact. A tab is
 * known by its aba, and its position is worked out when drawing.
 */
import { useState } from 'react';
import { type Navigation, type ScreenProps, unchecked } from '@/core/navigation';
import { fetchAnswer, prefetchAnswer, useAnswer, useAskedOnce } from '@/core/query';
import { NavigationTypes } from '@/core/records';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { canOpen } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { BONDS_TAB } from '../bonds/records';
import { Titles } from '../bonds/titles/Titles';
import { LinkLine } from '../kit/LinkLine';
import { talkToInsurer } from '../kit/talkToInsurer';
import { callInsurer } from './callInsurer';
import {
  getClientOffers,
  getPolicyDetail,
  type InsuranceGroup,
  listContractedCoverages,
  listGroupedProposals,
  listGroups,
} from './operations';
import { saleOf } from './products';

type Props = ScreenProps<{ activeTab?: string }>;

/** The tab to begin with. If none was asked for, that is the first one on which the customer has something. */
async function findStart({ params }: Props['route']): Promise<string> {
  // Taken as it is, without asking for anything. If no group has this name, the screen falls back
  // to the first tab.
  if (params?.activeTab) return params.activeTab;
  const { grupos = [] } = await fetchAnswer(listGroups);
  // Bonds don't count here, so a customer who has nothing else still begins on an insurance tab if
  // there is one.
  const insured = grupos.filter(({ aba }) => aba !== BONDS_TAB);
  // A list that can't be loaded says so on its own tab.
  const lists = insured.map(({ grupoId }) => fetchAnswer(listGroupedProposals, { grupoId }).catch(() => []));
  // The lists were requested at once but are read in the groups' order, so the first group with a
  // policy wins, not the fastest answer. For lists of 0, 2 and 1 policies, the second group is
  // chosen. A failed list counts as empty.
  for (const [place, { aba }] of insured.entries()) if ((await lists[place]).length > 0) return aba;
  // Nothing was found, so the first group other than bonds is taken.
  return insured[0]?.aba ?? '';
}

export async function askAhead({ route }: Props) {
  const start = await findStart(route);
  const { grupos = [] } = await fetchAnswer(listGroups);
  const first = grupos.find(({ aba }) => aba === start);
  // Asks with the same grupoId as the query in GroupTab. A start that matches no group loads
  // nothing ahead.
  if (first) await prefetchAnswer(listGroupedProposals, { grupoId: first.grupoId });
}

export default function InsuranceCentral({ navigation, route }: Props) {
  const start = useAskedOnce(() => findStart(route));
  const query = useAnswer(listGroups);
  // Stays undefined until the customer changes tabs, and the start tab applies until then. Storing
  // aba rather than a position keeps the selection right if the groups come back in another order.
  const [chosen, setChosen] = useState<string>();
  // Bonds are stored in separate systems.
  const contentOf = (group: InsuranceGroup) =>
    group.aba === BONDS_TAB ? (
      <TabPage>
        <Titles navigation={navigation} />
      </TabPage>
    ) : (
      <GroupTab group={group} navigation={navigation} />
    );
  return (
    <ListScreen header="Meus seguros">
      <Loaded query={start}>
        {(first) => (
          <Loaded
            query={query}
            listIn={({ grupos }) => grupos}
            empty={{ iconName: 'ui-fave', title: 'Nenhum seguro para mostrar agora', action: talkToInsurer }}
          >
            {(_, grupos) => (
              <Tabs
                tabs={grupos.map((group) => ({ title: group.titulo, content: contentOf(group) }))}
                index={Math.max(
                  0,
                  grupos.findIndex(({ aba }) => aba === (chosen ?? first)),
                )}
                onChange={(index) => setChosen(grupos[index].aba)}
              />
            )}
          </Loaded>
        )}
      </Loaded>
    </ListScreen>
  );
}

const leadsSomewhere = <Name extends string>(screen?: Name): screen is Name =>
  screen !== undefined && canOpen({ type: NavigationTypes.SCREEN, target: screen });

/** The first policy of a group that can be renewed now. */
async function findRenewable(group: { grupoId: number }): Promise<number | undefined> {
  // Policies are checked one after another, and the search stops at the first that fits, which
  // spares the requests for the rest. If a request fails, the search ends with that error.
  for (const { proposalId: id } of await fetchAnswer(listGroupedProposals, group)) {
    // Covers are asked for by the policy's number, not the proposal's, so the detail has to come
    // first.
    const { apoliceId } = await fetchAnswer(getPolicyDetail, { id });
    const { indicadorEncerrado, servicosIndisponiveis = [] } = await fetchAnswer(listContractedCoverages, { id: apoliceId });
    // A policy that has ended or lists “RENOVACAO” as unavailable is passed over, and the next one
    // is tried. The proposal's number is returned, as that is what the renewal screen takes.
    if (!indicadorEncerrado && !servicosIndisponiveis.includes('RENOVACAO')) return id;
  }
}

/** The customer's insurance of one type, and options to buy more. */
function GroupTab({ group, navigation }: { group: InsuranceGroup; navigation: Navigation }) {
  const { grupoId, aba, nomeProduto, textoPreco } = group;
  const query = useAnswer(listGroupedProposals, { grupoId });
  // If the offer can't be loaded, it is left out.
  const { data: offer } = useAnswer(getClientOffers, { key: KovUser.mci });
  const offered = offer?.textoParametroOferta.tela;
  const sale = saleOf(aba);
  const isSold = leadsSomewhere(sale);
  // Renewal is looked into for home insurance alone, and only if its screen can be opened. For
  // other groups the search isn't enabled, as it costs two requests for each policy it checks.
  const mayRenew = aba === 'residencial' && leadsSomewhere('HomeInsuranceRenewal');
  // While this is undefined there is no “Renovar”, and the purchase button is the primary one.
  // Once a policy is found, “Renovar” comes above it and the purchase button turns transparent.
  const renewable = useAnswer(findRenewable, { grupoId }, { enabled: mayRenew }).data;
  const nothingYet = isSold ? textoPreco : 'Para contratar, fale com a seguradora.';
  return (
    <TabPage
      footer={
        (renewable || isSold) && (
          <>
            {renewable ? (
              <Button label="Renovar" onPress={() => navigation.navigate('HomeInsuranceRenewal', { proposalId: renewable })} />
            ) : null}
            {/* “Simular e contratar” stays at the bottom, with or without “Renovar”. */}
            {isSold && (
              <Button
                label="Simular e contratar"
                kind={renewable ? 'transparent' : 'primary'}
                onPress={() => navigation.navigate(sale)}
              />
            )}
          </>
        )
      }
    >
      <WaitingNote about={aba} />
      <LoadedRows
        query={query}
        isPart
        empty={{ iconName: 'ui-fave', title: `Você ainda não tem ${nomeProduto.toLowerCase()}`, text: nothingYet }}
      >
        {({ proposalId, title, description }) => (
          <NavigationLine
            key={proposalId}
            label={title}
            description={description}
            onPress={() => navigation.navigate('InsurancePolicyScreen', { proposalId, product: aba })}
          />
        )}
      </LoadedRows>
      {offer && leadsSomewhere(offered) && (
        <CardRows title="Para você">
          <LinkLine
            icon="ui-fave"
            label={offer.textoOferta.titulo}
            description={offer.textoOferta.descricao}
            onPress={() => unchecked(navigation).navigate(offered, { isOffered: true })}
          />
        </CardRows>
      )}
      <CardRows title="Fale com a seguradora">
        <LinkLine icon="ui-phone" label="Ligar agora" onPress={() => callInsurer()} />
        <LinkLine icon="ui-calendar" label="Agendar uma ligação" onPress={() => navigation.navigate('CallScheduleListScreen')} />
      </CardRows>
    </TabPage>
  );
}
