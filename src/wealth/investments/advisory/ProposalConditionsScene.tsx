/*
 * Shows the terms of a suggested portfolio: what goes into each product and, for customers whom it
 * doesn't suit, a second tab about their investor profile. Everything comes from the route's
 * parameters, which hold the suitability result next to the simulation, so this screen loads
 * nothing itself.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Details } from '@/journeys/pages/Details';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { NotFramed } from '../order/NotFramed';
import type { Framing } from '../order/suitability';
import type { Simulation } from '../plan/simulation';

export default function ProposalConditionsScene({ route }: ScreenProps<Partial<Framing> & { simulation: Simulation }>) {
  // If the suitability result is missing, the customer counts as not framed, so the notice is
  // shown rather than left out. What remains of the parameters goes to `NotFramed`.
  const { simulation, framedClient = false, ...notice } = route.params;
  const conditions = (
    <TabPage>
      <Paragraph>
        {`Esta proposta foi montada para o perfil ${simulation.profile.textoDescricaoPerfil}. O valor sai da sua conta de uma só vez, e a carteira fica em Meus objetivos, onde você pode investir mais ou resgatar.`}
      </Paragraph>
      <Details
        title="Aplicações"
        details={simulation.plan.listaNivel.map((level) => ({
          label: level.nomeAtivoFinanceiro,
          value: inReais(level.valorSugestaoAplicacaoAtivo),
        }))}
      />
      <Paragraph>Cada produto tem seu prazo de resgate. A rentabilidade passada não garante a futura.</Paragraph>
    </TabPage>
  );
  const profile = (
    <TabPage>
      <NotFramed {...notice} />
    </TabPage>
  );
  // The order matters: for framed customers only the first tab is kept, which has to be the one
  // with the conditions.
  const tabs = [
    { title: 'Condições da proposta', content: conditions },
    { title: 'Perfil do investidor', content: profile },
  ];
  return (
    <ListScreen header="Proposta">
      <Tabs tabs={framedClient ? tabs.slice(0, 1) : tabs} />
    </ListScreen>
  );
}
