/*
 * Puts two amounts side by side in one card, each drawn by `Balance` from a query of its own.
 * `BalancesCard` picks the amount and the description out of each answer, and `Balance` decides
 * whether to show them, an error text or a loading shape. The footnote is separate because the
 * asterisk in the second heading refers to the end of the screen, not of the card.
 */
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import type { Answered } from '@/core/query';
import { inReais } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { getFormatedBalanceDate } from '../accounts/texts';
import type { Bank } from '../banks/institutions';
import { withSign } from '../entries/texts';
import type { Period } from '../period/period';
import { expectedTotal } from './operations';
import { UNAVAILABLE, useBalances, useExpectedBalances } from './useBalances';

interface Props {
  banks: Bank[];
  /** The whole period, even if the list of entries ends today. */
  period: Period;
  onPressBalance(): void;
  onPressExpected(): void;
}

/** The current balance, and the expected one at the end of the period. They load separately, and may fail separately. */
export function BalancesCard({ banks, period, onPressBalance, onPressExpected }: Props) {
  const styles = useStyles(BalancesCardStyles);
  const balances = useBalances(banks);
  const expected = useExpectedBalances(banks, period);
  // This text is used only when the answer is there and the period ends today or later; otherwise
  // the description is "-". Scheduled debits of 300 at this bank and credits of 100 at others
  // appear here as a single total of -200.
  const until = `Agendado até ${DateUtil.format(period.lastDay, 'DD/MM')}`;
  return (
    <Card contentStyle={styles.pair}>
      <Balance
        lead="Saldo das contas"
        query={balances}
        reais={balances.data?.valorSaldoTotalOpenbanking}
        description={getFormatedBalanceDate(balances.data?.timestampAtualizacaoSaldoOpenbanking)}
        onPress={onPressBalance}
      />
      <Balance
        lead="SALDO PREVISTO*"
        query={expected}
        reais={expected.data?.valorSaldoPrevisto}
        description={expected.data && period.lastDay >= today() ? `${until}: ${withSign(expectedTotal(expected.data))}` : '-'}
        onPress={onPressExpected}
      />
    </Card>
  );
}

/** Must be at the end of every screen with this card. */
export const ExpectedFootnote = () => (
  <Caption size="small" soft>
    *O saldo previsto soma ao saldo das contas o que está agendado até o fim do período.
  </Caption>
);

/**
 * `query` decides which state is shown, while `reais` carries the amount separately, because the
 * two answers keep it in different fields. Both fields are optional, so the amount can be missing
 * even when the answer has arrived.
 */
interface BalanceProps {
  lead: string;
  query: Pick<Answered<unknown>, 'data' | 'error'>;
  reais?: number;
  description: string;
  onPress(): void;
}

function Balance({ lead, query: { data, error }, reais, description, onPress }: BalanceProps) {
  const styles = useStyles(BalancesCardStyles);
  // An error wins over data, so an amount left from an earlier load is hidden when a later one
  // fails. With neither data nor an error, the answer is still loading.
  const isShown = !error && data !== undefined;
  // Pressing does nothing until the amount is shown, as `onPress` is undefined before that. Only
  // an amount below zero gets the critical colour; zero and a missing amount get the same colour
  // as a positive one.
  return (
    <PressArea accessible feedback="opacity" onPress={isShown ? onPress : undefined} style={styles.half}>
      <Caption soft>{sentenceCase(lead)}</Caption>
      {isShown ? (
        <>
          <Title size="small" color={reais !== undefined && reais < 0 ? styles.critical : styles.link}>
            {inReais(reais)}
          </Title>
          <Caption size="small" soft>
            {description}
          </Caption>
        </>
      ) : error ? (
        <Caption>{UNAVAILABLE}</Caption>
      ) : (
        <View role="progressbar" accessibilityLabel="Carregando" style={styles.shape} />
      )}
    </PressArea>
  );
}

/**
 * Each half starts at a width of 140 and grows. If two halves and the gap don't fit in a row, the
 * second wraps and fills the next one. The minimum height keeps the card from jumping much when
 * the short loading shape gives way to text. `link` and `critical` are plain colours for `Title`,
 * not styles.
 */
const BalancesCardStyles = createStyles((tokens) => ({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceRegular },
  half: { flexGrow: 1, flexBasis: 140, minHeight: 64, gap: 2 },
  shape: { width: 120, height: 24, marginTop: 4, borderRadius: 8, backgroundColor: tokens.ColorBackgroundLoading },
  link: tokens.ColorTextSelected,
  critical: tokens.ColorTextCritical,
}));
