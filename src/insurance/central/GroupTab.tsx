/*
 * Shows one insurance group as a tab: its policies, an offer if there is one, ways to reach the
 * insurer and, if the sale screen can be opened, a button to buy. The policies and the offer are
 * separate queries, so a missing offer doesn't hold up the list. The screens for the sale and the
 * offer go through leadsSomewhere before a button or line for them appears.
 */
import { type Navigation, unchecked } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationTypes } from '@/core/records';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { canOpen } from '@/journeys/entries';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { TabPage } from '@/journeys/pages/TabPage';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { LinkLine } from '../kit/LinkLine';
import { callInsurer } from './callInsurer';
import { getClientOffers, type InsuranceGroup, listGroupedProposals } from './operations';
import { saleOf } from './products';

/**
 * As a type guard it also narrows the name, so navigate accepts it without a cast. An undefined
 * name counts as leading nowhere.
 */
const leadsSomewhere = <Name extends string>(screen?: Name): screen is Name =>
  screen !== undefined && canOpen({ type: NavigationTypes.SCREEN, target: screen });

/** The customer's insurance of one type, and options to buy more. */
export function GroupTab({ group, navigation }: { group: InsuranceGroup; navigation: Navigation }) {
  const { grupoId, aba, nomeProduto, textoPreco } = group;
  const query = useAnswer(listGroupedProposals, { grupoId });
  // If the offer can't be loaded, it is left out.
  const { data: offer } = useAnswer(getClientOffers, { key: KovUser.mci });
  // Undefined until the offer has loaded, and also if the offer names no screen; in both cases
  // “Para você” is left out.
  const offered = offer?.textoParametroOferta.tela;
  const sale = saleOf(aba);
  // This constant still narrows sale where it is tested, because sale is a const too. With let,
  // the narrowing would be lost inside onPress.
  const isSold = leadsSomewhere(sale);
  // Shown if there are no policies: the price text if the customer can buy here, otherwise advice
  // to talk to the insurer, as there is no button.
  const nothingYet = isSold ? textoPreco : 'Para contratar, fale com a seguradora.';
  return (
    <TabPage footer={isSold && <Button label="Simular e contratar" width="auto" onPress={() => navigation.navigate(sale)} />}>
      <WaitingNote about={aba} />
      <LoadedRows
        query={query}
        isPart
        empty={{ iconName: 'ui-fave', title: `Você ainda não tem ${nomeProduto.toLowerCase()}`, text: nothingYet }}
      >
        {({ proposalId, title, description }) => (
          <NavigationLine
            key={proposalId}
            chevron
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
