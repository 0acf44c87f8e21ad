/*
 * Shows the customer's balances with the actions that belong to them. `BalancesScreen` loads them
 * with `useBalances`, reports each new result to a caller that wants it, and passes the data down
 * to `Balances`, which decides on the parts to draw. Savings kept apart and the switches for the
 * home leave themselves out if they have nothing to list. The two entry lists stand outside
 * `Loaded`, so they don't depend on the balances.
 */
import { useEffect } from 'react';
import { inPilot } from '@/core/features';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { Switch } from '@/design-system/components/choice/Switch';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { addCustomShowOnHome, type BalanceItem, BalanceTypeConstants, type GroupedBalanceData } from '@/journeys/balances';
import { shownRules } from '@/journeys/balances/rules';
import { EntryList } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { BalanceSummaryCell } from './BalanceSummaryCell';
import { NoBalances } from './NoBalances';
import { investmentEntries, otherOptions } from './other-places';
import { PositiveBalanceOfferView } from './PositiveBalanceOfferView';
import { useBalances } from './useBalances';

/** Some callers keep a copy of the balance, and are informed about changes. */
type Props = ScreenProps<{ parentRef?: { updateBalance?(data: GroupedBalanceData): void } }>;

/** Lists all balances of the customer. */
export default function BalancesScreen({ navigation, route }: Props) {
  const balances = useBalances();
  const parentRef = route.params.parentRef;
  // Runs after drawing, and again if the data or the caller's object changes, so the caller's copy
  // follows a reload.
  useEffect(() => {
    // `parentRef` may come from a message, so it can be anything.
    if (balances.data && typeof parentRef?.updateBalance === 'function') parentRef.updateBalance(balances.data);
  }, [balances.data, parentRef]);

  return (
    <ScreenContainer header="Saldos">
      <Loaded shape="amount" query={balances}>
        {(data) => (data ? <Balances data={data} navigation={navigation} /> : <NoBalances refetch={balances.refetch} />)}
      </Loaded>
      <EntryList entries={investmentEntries} navigation={navigation} />
      <EntryList title="Outras opções" entries={otherOptions} navigation={navigation} />
    </ScreenContainer>
  );
}

/**
 * Drawn only once there is data, so it can read the groups without checks.
 */
function Balances({ data, navigation }: { data: GroupedBalanceData; navigation: Navigation }) {
  const { activeData, inactiveData } = data.editData;
  // One saved rule is enough. With an empty list, the pilot alone decides.
  const hasChosen = shownRules().list.length > 0;
  // Customers who have left the pilot can still undo their choices.
  const mayChoose = hasChosen || inPilot('NOVAS_OPCOES_SALDO_DISPONIVEL');
  // Inactive balances count too, so the way to the editor stays open if nothing is active.
  const hasEditableItens = activeData.length + inactiveData.length > 0;
  return (
    <>
      <BalanceSummaryCell data={data} />
      {hasEditableItens && (
        <Button label="Alterar a ordem" kind="secondary" onPress={() => navigation.navigate('RedemptionOrderEditor')} />
      )}
      <SavingsApart items={data.savingsApart} />
      {mayChoose && <ShownOnHome data={data} />}
      <PositiveBalanceOfferView data={data} />
    </>
  );
}

/**
 * These savings aren't in the lists that `BalanceSummaryCell` draws, so they get their own
 * section. One with the code 51 is labelled `Variação 51`, one without a code by its name.
 */
function SavingsApart({ items }: { items: BalanceItem[] }) {
  const reais = useReais();
  // Has to stay below the hook, because React needs the same hooks in each drawing, whether the
  // list is empty or not. The heading goes too.
  if (!items.length) return null;
  return (
    <>
      <SectionHeading>Poupança</SectionHeading>
      <Caption soft>Este dinheiro só sai da poupança quando você pede.</Caption>
      <CardRows>
        {items.map(({ codigoProduto, nomeItem, valor }) => (
          <SimpleLine
            key={codigoProduto ?? ''}
            label={codigoProduto ? `Variação ${codigoProduto}` : nomeItem}
            value={reais(ofAccount(valor))}
          />
        ))}
      </CardRows>
    </>
  );
}

/** Lets the customer choose which balances count on the home. */
function ShownOnHome({ data }: { data: GroupedBalanceData }) {
  // The `saldoCC` type gets no switch, as it is the base to which the others are added. The
  // switches keep no state here: they show `isShowOnHome` from the data, and a change goes to
  // `addCustomShowOnHome`.
  const others = data.autoWithdrawnData.filter(({ codigoTipo }) => codigoTipo !== BalanceTypeConstants.saldoCC.tipo);
  if (!others.length) return null;
  return (
    <>
      <SectionHeading>Saldo no início</SectionHeading>
      <Caption soft>Escolha o que somar ao saldo da conta.</Caption>
      <CardRows>
        {others.map(({ codigoTipo, codigoProduto, nomeItem, isShowOnHome }) => (
          <Switch
            key={`${codigoTipo} ${codigoProduto}`}
            label={nomeItem}
            value={isShowOnHome}
            onValueChange={(shown) => addCustomShowOnHome({ codigoTipo, codigoProduto, isShowOnHome: shown })}
          />
        ))}
      </CardRows>
    </>
  );
}
