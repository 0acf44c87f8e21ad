import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { type HiringData, hireSelectedSujestion } from '../simulation/operations';
import { FinancingSummary } from './FinancingSummary';

export default function HiringSuggestionDetail({ navigation, route }: ScreenProps<{ hiringData?: HiringData }>) {
  const { hiringData } = route.params;

  async function selectConfirmAction(chosen: HiringData) {
    const simulation = chosen.simulationNumber || (await run(() => simulate(chosen)));
    if (simulation) navigation.push('HiringHome', { simulation: String(simulation) });
  }
  return (
    <CreditPage
      heading="Financiar imóvel"
      footer={hiringData && <Button label="Avançar" onPress={() => void selectConfirmAction(hiringData)} />}
    >
      {hiringData && (
        <FinancingSummary
          amount={hiringData.financValue}
          details={[
            ...fact('Prazo', `${hiringData.numberInstallments} meses`),
            ...fact('Primeira parcela', hiringData.firstParcel),
            ...fact('Custo efetivo total', hiringData.cet),
            ...fact('Taxa de juros', hiringData.interestRateValue),
          ]}
          cost={{ label: 'Mais detalhes', onPress: () => navigation.push('CETHiring', { cetData: hiringData }) }}
        />
      )}
    </CreditPage>
  );
}

async function simulate(chosen: HiringData): Promise<number> {
  const { numeroSimulacao } = await hireSelectedSujestion(chosen);
  return numeroSimulacao;
}
