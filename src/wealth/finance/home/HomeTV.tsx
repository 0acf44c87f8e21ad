/*
 * Builds the landing page of the finance manager. FinanceScreen passes a scope (banks and period)
 * to its render function, and the widgets get that scope plus the screen's own props, so they all
 * show the same banks and period. Below them comes a fixed list of links to further screens.
 */
import type { ScreenFor } from '@/core/navigation';
import { type Entry, EntryList } from '@/journeys/entries';
import { TabPage } from '@/journeys/pages/TabPage';
import { InvitationCard } from '../banks/InvitationCard';
import { FinanceScreen } from '../frame/FinanceScreen';
import { addEvent, banksView, financialDay } from '../frame/options';
import type { FinanceProps } from '../shared/leave';
import { ExpectedFootnote } from '../statement/BalancesCard';
import { useFirstVisit } from '../tutorial/useFirstVisit';
import { AgendaWidget } from './AgendaWidget';
import { placeEntry } from './WidgetFrame';
import { GoalsWidget, MultibankWidget, PlanningWidget, SpendingWidget } from './widgets';

/**
 * Adds a description and an icon to what placeEntry makes. The target is also the entry's id, so
 * two places for one screen would clash in the same list.
 */
const place = (
  target: ScreenFor<{ goBack: true }>,
  label: string,
  description: string,
  iconName: string,
  event: string,
): Entry => ({
  ...placeEntry(target, label, event),
  description,
  iconName,
});

/**
 * Built once when the module loads, since nothing here depends on the customer. The last entry,
 * for example, gets the id "IncomeTax" and reports VER_AJUDA_IRPF.
 */
const places = [
  place('FinancialStatement', 'Entradas e saídas', 'O resultado do seu mês', 'data-transfer', 'VER_ENTRADAS_SAIDAS'),
  place('BalancesCentral', 'Suas contas', 'Saldo e extrato de cada conta', 'bank', 'VER_SUAS_CONTAS'),
  place('IncomeTax', 'Ajuda com IRPF', 'Separe o que vai para a declaração', 'file-dollar', 'VER_AJUDA_IRPF'),
];

/** First screen of the finance manager. */
export default function HomeTV(screen: FinanceProps) {
  // Brings up the tutorial on a first visit. Skipping it leads back to this screen.
  useFirstVisit(screen.navigation);
  return (
    <FinanceScreen
      {...screen}
      title="Minhas finanças"
      view="HOME"
      options={[banksView('HOME||VER_ATUALIZACAO_BANCOS'), financialDay, addEvent('HOME||INSERIR_LANCAMENTO')]}
    >
      {(scope) => (
        <TabPage>
          <InvitationCard {...scope} navigation={screen.navigation} />
          <MultibankWidget {...scope} {...screen} />
          <AgendaWidget {...scope} {...screen} />
          <SpendingWidget {...scope} {...screen} />
          <PlanningWidget {...scope} {...screen} />
          <GoalsWidget {...scope} {...screen} />
          <EntryList entries={places} navigation={screen.navigation} />
          <ExpectedFootnote />
        </TabPage>
      )}
    </FinanceScreen>
  );
}
