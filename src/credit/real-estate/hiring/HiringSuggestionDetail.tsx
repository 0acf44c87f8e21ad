import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { type HiringData, hireSelectedSujestion } from '../simulation/operations';

export default function HiringSuggestionDetail({ navigation, route }: ScreenProps<{ hiringData?: HiringData }>) {
  const { hiringData } = route.params;

  async function selectConfirmAction(chosen: HiringData) {
    const simulation = chosen.simulationNumber || (await run(() => hireSelectedSujestion(chosen)))?.numeroSimulacao;
    if (simulation) navigation.push('HiringHome', { simulation: String(simulation) });
  }
  return (
    <CreditPage
      heading="Financiar imóvel"
      footer={hiringData && <Button label="Avançar" onPress={() => void selectConfirmAction(hiringData)} />}
    >
      {hiringData && (
        <>
          <AmountHead amount={hiringData.financValue} text="Valor solicitado" />
          <Details
            title="Resumo"
            details={[
              ...fact('Prazo', `${hiringData.numberInstallments} meses`),
              ...fact('Primeira parcela', hiringData.firstParcel),
              ...fact('Custo efetivo total', hiringData.cet),
              ...fact('Taxa de juros', hiringData.interestRateValue),
            ]}
          />
          <CardRows>
            <NavigationLine label="Mais detalhes" onPress={() => navigation.push('CETHiring', { cetData: hiringData })} />
          </CardRows>
        </>
      )}
    </CreditPage>
  );
}
