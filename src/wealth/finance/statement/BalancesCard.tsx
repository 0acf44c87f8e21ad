import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { getFormatedBalanceDate } from '../accounts/texts';
import type { Bank } from '../banks/institutions';
import { withSign } from '../entries/texts';
import { type Period, today } from '../period/period';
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
  const until = `Agendado até ${DateUtil.format(period.lastDay, 'DD/MM')}`;
  return (
    <Card contentStyle={styles.pair}>
      <Balance
        lead="Saldo das contas"
        hasFailed={balances.error !== null}
        reais={balances.data && (balances.data.valorSaldoTotalOpenbanking ?? 0)}
        description={getFormatedBalanceDate(balances.data?.timestampAtualizacaoSaldoOpenbanking)}
        onPress={onPressBalance}
      />
      <Balance
        lead="Saldo previsto*"
        hasFailed={expected.error !== null}
        reais={expected.data && (expected.data.valorSaldoPrevisto ?? 0)}
        description={expected.data && period.lastDay >= today() ? `${until}: ${withSign(expectedTotal(expected.data))}` : '-'}
        onPress={onPressExpected}
      />
    </Card>
  );
}

/** Must be at the end of every screen with this card. */
export const ExpectedFootnote = () => (
  <Caption size="small" color={useStyles(BalancesCardStyles).soft}>
    *O saldo previsto soma ao saldo das contas o que está agendado até o fim do período.
  </Caption>
);

interface BalanceProps {
  lead: string;
  hasFailed: boolean;
  /** Undefined while it is loading. */
  reais?: number;
  description: string;
  onPress(): void;
}

function Balance({ lead, hasFailed, reais, description, onPress }: BalanceProps) {
  const styles = useStyles(BalancesCardStyles);
  const isShown = !hasFailed && reais !== undefined;
  return (
    <PressArea accessible feedback="opacity" onPress={isShown ? onPress : undefined} style={styles.half}>
      <Caption color={styles.soft}>{lead}</Caption>
      {isShown ? (
        <>
          <Title size="small" color={reais < 0 ? styles.critical : styles.link}>
            {inReais(reais)}
          </Title>
          <Caption size="small" color={styles.soft}>
            {description}
          </Caption>
        </>
      ) : hasFailed ? (
        <Caption>{UNAVAILABLE}</Caption>
      ) : (
        <View role="progressbar" accessibilityLabel="Carregando" style={styles.shape} />
      )}
    </PressArea>
  );
}

const BalancesCardStyles = createStyles((tokens) => ({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceRegular },
  half: { flexGrow: 1, flexBasis: 140, minHeight: 64, gap: 2 },
  shape: { width: 120, height: 24, marginTop: 4, borderRadius: 8, backgroundColor: tokens.ColorBackgroundPressed },
  soft: tokens.ColorTextSoft,
  link: tokens.ColorTextSelected,
  critical: tokens.ColorTextCritical,
}));
