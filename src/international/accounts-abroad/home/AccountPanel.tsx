/*
 * Shows the selected account's flag, its balance and, if the customer has several accounts, a link
 * to switch between them. The account and the labels come from the shared store, while the list of
 * accounts to choose from comes from the customer's record. Pressing the balance leaves the next
 * step to the caller through onPress, but switching is handled here, from the question to
 * selectConta.
 */
import { View } from 'react-native';
import { useAnswer } from '@/core/query';
import { Icon } from '@/design-system/components/icon/Icon';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { choose } from '@/journeys/asking/choose';
import { Flag } from '../account/Flag';
import type { ContaKey } from '../account/operations';
import { Saldo } from '../account/Saldo';
import { runAbroad } from '../frame/failures';
import { selectConta } from '../frame/start';
import { useConta, useRotulos } from '../frame/store';
import { getCliente } from '../terms/operations';

/** The selected account, with its balance in large letters. */
export function AccountPanel({ onPress }: { onPress(): void }) {
  const styles = useStyles(AccountPanelStyles);
  const { balance, trocarConta, escolhaConta, fechar } = useRotulos();
  const { siglaPais, nomeAgencia, numeroConta, moeda } = useConta();
  // Empty while the customer's record is loading or if it can't be loaded. The link for switching
  // needs at least two accounts, so it stays hidden then.
  const accounts = useAnswer(getCliente).data?.contas ?? [];

  async function change() {
    // Each option carries the whole account as its value, so the choice goes to selectConta
    // without another lookup.
    const chosen = await choose<ContaKey>({
      title: escolhaConta,
      closeLabel: fechar,
      options: accounts.map((account) => ({ label: account.nomeAgencia, description: account.numeroConta, value: account })),
    });
    // Closing the list without a choice runs nothing, so the current account stays selected.
    if (chosen) await runAbroad(() => selectConta(chosen));
  }

  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Flag light flagSize={32} countryCode={siglaPais} branchName={nomeAgencia} branchNumber={numeroConta} currency={moeda} />
        {accounts.length > 1 && <LinkNavigation light size="small" label={trocarConta} onPress={() => void change()} />}
      </View>
      <PressArea accessible feedback="opacity" onPress={onPress} style={styles.balance}>
        <View style={styles.head}>
          <Caption color={styles.soft}>{balance}</Caption>
          <Icon name="ui-chevron-small-right" color={styles.strong} />
        </View>
        <Saldo light color={styles.strong} />
      </PressArea>
    </View>
  );
}

/**
 * The last two values are plain colours, not style objects. They go to color props, never to
 * style.
 */
const AccountPanelStyles = createStyles((tokens) => ({
  panel: { paddingHorizontal: 20, paddingTop: tokens.SizeSpaceSmall, paddingBottom: tokens.SizeSpaceLarge, gap: 16 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  balance: { borderRadius: 16 },
  strong: tokens.ColorTextOnHighlight,
  soft: 'rgba(255, 255, 255, 0.8)',
}));
