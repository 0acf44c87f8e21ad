import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useMonths } from '@/journeys/periods/useMonths';
import { CardExtract } from '../card-bills/CardExtract';
import { shareButton } from '../download/share';
import { AccountView } from './AccountView';
import type { BalanceType } from './filters';
import { chooseKind, offeredKinds, StatementType } from './kinds';

interface Props {
  navigation: Navigation;
  showsFuture?: boolean;
}

/** The newer version of the statement, with a search and filters. */
export function NewStatement({ navigation, showsFuture }: Props) {
  const [kind, setKind] = useState(() => offeredKinds()[0]);
  const months = useMonths();
  const [tab, setTab] = useState<BalanceType>(showsFuture ? 'Scheduled' : 'Defined');
  const header = (
    <NavbarHeader
      title="Extrato"
      rightIconButtons={shareButton(kind, months.period.mesAno, navigation)}
      rightLinkNavigationProps={{
        label: StatementType[kind],
        accessibilityContext: 'trocar de conta',
        size: 'small',
        iconName: 'ui-chevron-small-down',
        iconAlign: 'right',
        onPress: async () => setKind((await chooseKind()) ?? kind),
      }}
    />
  );
  return (
    <ListScreen header={header}>
      {kind === 'CreditCard' ? (
        <CardExtract navigation={navigation} isShown />
      ) : (
        <AccountView key={kind} kind={kind} months={months} navigation={navigation} tab={tab} onTab={setTab} />
      )}
    </ListScreen>
  );
}
