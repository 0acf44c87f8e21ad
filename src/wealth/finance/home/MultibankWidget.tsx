/*
 * Shows the balances of the banks in scope, with shortcuts for linking a bank, bringing money in
 * and opening the agenda. Presses on the balances card are reported first and then lead to a
 * detail screen.
 */
import type { Given, ScreenName } from '@/core/navigation';
import { type Entry, EntryTiles } from '@/journeys/entries';
import { bringMoney, linkBank } from '../banks/ways';
import { financeClick } from '../shared/tracking';
import { BalancesCard } from '../statement/BalancesCard';
import { placeEntry, WidgetFrame, type WidgetProps } from './WidgetFrame';

/**
 * Account and card share the target linkBank, so only their ids tell them apart.
 */
const shortcuts: Entry[] = [
  { id: 'account', label: 'Adicionar conta', iconName: 'bank', target: linkBank },
  { id: 'card', label: 'Adicionar cartão', iconName: 'credit-card', target: linkBank },
  { id: 'money', label: 'Trazer\ndinheiro', iconName: 'banking-money-receive', target: bringMoney },
  { ...placeEntry('Agenda', 'Agenda financeira', 'VER_AGENDA_FINANCEIRA_QA'), iconName: 'ui-calendar' },
];

export function MultibankWidget({ banks, period, navigation }: WidgetProps) {
  // The outer call runs while rendering and fixes event and screen; the function it returns runs
  // on the press. Name ties the parameters to the screen, so a wrong set for FutureEvents doesn't
  // compile.
  const opener =
    <Name extends ScreenName>(event: string, screen: Name, ...params: Given<Name>) =>
    () => {
      financeClick(event);
      navigation.navigate(screen, ...params);
    };
  return (
    <WidgetFrame title="Extrato multibanco" more={['EventsStatement', 'VER_EXTRATO_MULTIBANCO']} navigation={navigation} isBare>
      <BalancesCard
        banks={banks}
        period={period}
        onPressBalance={opener('ABRIU_SALDO_DAS_CONTAS', 'BalancesDetails')}
        onPressExpected={opener('ABRIU_AGENDAMENTOS', 'FutureEvents', { comeFromHome: true })}
      />
      <EntryTiles entries={shortcuts} navigation={navigation} />
    </WidgetFrame>
  );
}
