import { View } from 'react-native';
import { Money } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { Progress } from '../breakdown/Progress';
import type { Totals } from './operations';

/** How much of the month's plan is left, for the application's home and the manager's. */
export function PlanningView({ data: { valorTotalOrcamento = 0, valorTotalTransacao = 0 } }: { data: Totals }) {
  const { ColorTextSoft } = useTokens();
  const reais = useReais();
  const [planned, spent] = [Money.cents(valorTotalOrcamento), Money.cents(valorTotalTransacao)];
  return (
    <View style={{ gap: 8, marginTop: 16 }}>
      <Caption color={ColorTextSoft}>{spent > planned ? 'Você passou do planejado em' : 'Ainda pode gastar'}</Caption>
      <Title size="large">{reais(Math.abs(planned - spent))}</Title>
      <Progress reached={['Já utilizei', spent]} goal={['Planejei gastar', planned]} />
    </View>
  );
}
