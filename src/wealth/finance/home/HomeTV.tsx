import { NavigationTypes } from '@/core/navigation';
import { type Entry, EntryList } from '@/journeys/entries';
import { TabPage } from '@/journeys/pages/TabPage';
import { InvitationCard } from '../banks/InvitationCard';
import { FinanceScreen } from '../frame/FinanceScreen';
import type { ScreenProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { widgets } from './widgets';

const place = (target: string, label: string, description: string, iconName: string, event: string): Entry => ({
  id: target,
  label,
  description,
  iconName,
  target: { type: NavigationTypes.SCREEN, target, params: { goBack: true } },
  event: () => financeClick(event),
});

const places = [
  place('FinancialStatement', 'Entradas e saídas', 'O resultado do seu mês', 'data-transfer', 'VER_ENTRADAS_SAIDAS'),
  place('BalancesCentral', 'Suas contas', 'Saldo e extrato de cada conta', 'bank', 'VER_SUAS_CONTAS'),
  place('IncomeTax', 'Ajuda com IRPF', 'Separe o que vai para a declaração', 'file-dollar', 'VER_AJUDA_IRPF'),
];

/** The manager's home. */
export default function HomeTV(screen: ScreenProps) {
  return (
    <FinanceScreen
      {...screen}
      title="Minhas finanças"
      view="HOME"
      options={['BanksView', 'FinancialDay', 'AddEvent']}
      events={{ banksUpdate: 'HOME||VER_ATUALIZACAO_BANCOS', insert: 'HOME||INSERIR_LANCAMENTO' }}
    >
      {(scope) => (
        <TabPage>
          <InvitationCard {...scope} navigation={screen.navigation} />
          {widgets.map(({ id, View }) => (
            <View key={id} {...scope} {...screen} />
          ))}
          <EntryList entries={places} navigation={screen.navigation} />
        </TabPage>
      )}
    </FinanceScreen>
  );
}
