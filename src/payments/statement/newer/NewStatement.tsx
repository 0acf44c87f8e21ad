/*
 * Shows the statement for one kind of account at a time, and lets the customer switch the kind
 * from the header. The kind, the months and the tab are held here and passed down, so the months
 * and the tab survive a switch although `AccountView` is mounted anew by its key. Credit cards get
 * a view of their own that uses neither.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { choose } from '@/journeys/asking/choose';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useMonths } from '@/journeys/periods/useMonths';
import { CardExtract } from '../card-bills/CardExtract';
import { shareButton } from '../download/share';
import { AccountView } from './AccountView';
import type { BalanceType } from './filters';

/**
 * The order of the keys matters: it is the order of the options, and the first offered key is the
 * initial kind. That is `Checking`, or `Saving` if `Checking` is filtered out.
 */
const StatementType = {
  Checking: 'Conta corrente',
  Saving: 'Poupança',
  CreditCard: 'Cartão de crédito',
  Salary: 'Conta salário',
};
type StatementKind = keyof typeof StatementType;

/** Customers who have logged in with a savings account have no current account here. The first kind is shown initially. */
const offeredKinds = () =>
  (Object.keys(StatementType) as StatementKind[]).filter((kind) => kind !== 'Checking' || !KovUser.isContaPoupanca());

const chooseKind = () =>
  choose({ title: 'Ver o extrato de', options: offeredKinds().map((value) => ({ value, label: StatementType[value] })) });

interface Props {
  navigation: Navigation;
  showsFuture?: boolean;
}

/** The newer version of the statement, with a search and filters. */
export function NewStatement({ navigation, showsFuture }: Props) {
  const [kind, setKind] = useState(() => offeredKinds()[0]);
  const months = useMonths();
  // `showsFuture` only decides the first tab. A later change of the prop has no effect.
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
        // If the choice ends without a value, the present kind is set again and nothing changes.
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
