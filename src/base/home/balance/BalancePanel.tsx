/*
 * Draws the main balance and, if given, the overdraft in use and the total of the scheduled
 * entries. Each amount arrives as a query result, which `stateOf` reduces to a single state, and
 * `getBalanceDisplayValue` turns state and amount into text. The state of the main balance also
 * decides what surrounds it: a placeholder while loading, a link to retry after a failure, and the
 * overdraft bar only while the value is readable. The scheduled total goes through the same
 * states, but has no link to retry.
 */
import { View } from 'react-native';
import { renewAnswers } from '@/core/query';
import type { Cents } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { useAmountsShown } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { AmountShape, useWaitsForNew } from '@/journeys/balances';
import { retry } from '@/journeys/task/retry';
import { getBalanceDisplayValue, WBValueState } from './display';
import { OverdraftBar } from './OverdraftBar';
import type { OverdraftUse } from './overdraft';

/** An amount in cents as a query result. Null if the bank doesn't send one. */
interface Amount {
  /**
   * Undefined means that there is no answer yet, null that the answer has no amount. The first
   * shows as loading, the second as a failure.
   */
  data: Cents<string> | null | undefined;
  error?: Error | null;
  reloadError?: Error | null;
  isFetching?: boolean;
  /**
   * `stateOf` doesn't read this. It reaches `useWaitsForNew` with the rest of the balance.
   */
  isOutdated?: boolean;
}

interface Props {
  label?: string;
  balance: Amount;
  overdraft?: OverdraftUse;
  /** Leave it out if the balance can't be opened. */
  onPress?(): void;
  future?: Amount;
  futureLabel?: string;
  onPressFuture?(): void;
}

/**
 * The order of the checks matters: errors come before data, and missing data before hidden
 * amounts. 5000 cents with a `reloadError` give FailLoad, or Loading while a new request runs.
 * Without an error they give Value, or Masked if amounts are hidden. Zero is an ordinary amount,
 * as only undefined and null count as missing.
 */
function stateOf({ data, error, reloadError, isFetching }: Amount, shown: boolean): WBValueState {
  // After a failed request, an old amount may be wrong.
  if (error || reloadError) return isFetching ? WBValueState.Loading : WBValueState.FailLoad;
  if (data === undefined) return WBValueState.Loading;
  if (data === null) return WBValueState.FailLoad;
  return shown ? WBValueState.Value : WBValueState.Masked;
}

/** The balance as the largest element of the home, with the scheduled entries below. */
export function BalancePanel(props: Props) {
  const { balance, overdraft, onPress, future, futureLabel, onPressFuture } = props;
  // Only an undefined label takes the default, which names the overdraft if there is one.
  const { label = overdraft ? 'Usando o limite da conta' : 'Saldo disponível' } = props;
  const styles = useStyles(BalancePanelStyles);
  const shown = useAmountsShown();
  const waits = useWaitsForNew(balance);
  // Waiting for a new amount wins over the rest, so an old amount or error gives way to the
  // placeholder.
  const state = waits ? WBValueState.Loading : stateOf(balance, shown);
  // If amounts are hidden, the bar has to be hidden too.
  const inUse = state === WBValueState.Value ? overdraft : undefined;
  // The zero never shows as an amount: without data, `stateOf` gives Loading or FailLoad, not
  // Value.
  const write = (amount: Amount) => getBalanceDisplayValue(stateOf(amount, shown), ofAccount(amount.data ?? 0));
  return (
    <View style={styles.panel}>
      <PressArea onPress={onPress} accessible feedback="opacity" style={styles.balance}>
        <View style={styles.head}>
          <Caption color={styles.soft} style={styles.label}>
            {label}
          </Caption>
          {onPress && <Icon name="ui-chevron-small-right" color={styles.strong} />}
        </View>
        {state === WBValueState.Loading ? (
          <AmountShape onBrand />
        ) : (
          <Title size="display" color={styles.strong}>
            {write(balance)}
          </Title>
        )}
      </PressArea>
      {inUse?.limit !== undefined && <OverdraftBar {...inUse} limit={inUse.limit} />}
      {state === WBValueState.FailLoad && (
        <LinkNavigation light accessibilityContext={label} {...retry(balance.error ?? balance.reloadError, renewAnswers)} />
      )}
      {future && (
        <PressArea onPress={onPressFuture} accessible feedback="opacity" style={styles.future}>
          <Caption color={styles.soft} style={styles.label}>
            {futureLabel}
          </Caption>
          <Caption color={styles.strong} style={styles.futureAmount}>
            {write(future)}
          </Caption>
        </PressArea>
      )}
    </View>
  );
}

/**
 * `strong` and `soft` are colours rather than style objects, and go to the `color` of texts and
 * icons.
 */
const BalancePanelStyles = createStyles((tokens) => ({
  panel: { paddingHorizontal: 20, paddingTop: tokens.SizeSpaceSmall, paddingBottom: tokens.SizeSpaceLarge },
  balance: { borderRadius: 16 },
  // The arrow is next to the label, because on small phones the amount needs the full width.
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexShrink: 1 },
  future: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: tokens.SizeSpaceSmall,
    minHeight: 44,
    marginTop: tokens.SizeSpaceSemiregular,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSmall,
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  futureAmount: { fontWeight: '600' },
  strong: tokens.ColorTextOnHighlight,
  soft: 'rgba(255, 255, 255, 0.8)',
}));
