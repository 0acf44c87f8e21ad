/*
 * Turns one Planning into a caption with the remaining or exceeded amount, a progress bar, and a
 * line with the used and planned amounts.
 */
import { View } from 'react-native';
import { Money } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { KovProgressBar } from '@/ui-kit/chart/KovProgressBar';
import type { Planning } from './operations';

/** How much of the month's plan is left. */
export function PlanningView({ data: { valorPrevisto = 0, valorUtilizado = 0 } }: { data: Planning }) {
  const { ColorTextSoft } = useTokens();
  const reais = useReais();
  // The sign only selects the caption, and the amount is shown without it. With 500 planned and
  // 620 used, 120 appears as overspent. Exactly 0 still counts as within the plan, as does a plan
  // with both values missing.
  const left = Money.cents(valorPrevisto) - Money.cents(valorUtilizado);
  return (
    <View style={{ gap: 8, marginTop: 16 }}>
      <Caption color={ColorTextSoft}>{left < 0 ? 'Você passou do planejado em' : 'Ainda pode gastar'}</Caption>
      <Title size="large">{reais(Math.abs(left))}</Title>
      <KovProgressBar value={valorUtilizado} maxValue={valorPrevisto} accessibilityLabel="Quanto do planejado já foi gasto" />
      <Caption color={ColorTextSoft}>{`${reais(Money.cents(valorUtilizado))} de ${reais(Money.cents(valorPrevisto))}`}</Caption>
    </View>
  );
}
