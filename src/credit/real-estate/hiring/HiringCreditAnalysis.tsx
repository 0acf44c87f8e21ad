import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import type { Wish } from '../simulation/wish';
import { EditValues } from './EditValues';
import { FinancingSummary } from './FinancingSummary';
import { getSimulationValues, type SimulationValues } from './operations';

/** Summary of the figures before the credit analysis. The customer can change them once here. */
export default function HiringCreditAnalysis({
  navigation,
  route,
}: ScreenProps<{ simulation?: string; proposalNumber?: string }>) {
  const { simulation, proposalNumber = '' } = route.params;
  const [details, setDetails] = useState<Pick<SimulationValues, 'valorSolicitado' | 'valorImovel' | 'prazo'> | null>(null);
  const [isEditing, setEditing] = useState(false);
  const key = { numeroSimulacao: simulation || '0', numeroProposta: proposalNumber };
  const query = useAnswer(getSimulationValues, { ...key, ...details });
  const values = query.data;

  /** If the bank refuses the new figures, the customer can correct them, and the summary keeps the old ones. */
  async function recalculate({ propertyValue, financedValue, months }: Wish) {
    const changed = { valorImovel: writeMoney(propertyValue), valorSolicitado: writeMoney(financedValue), prazo: months };
    if (!(await run(() => fetchAnswer(getSimulationValues, { ...key, ...changed })))) return;
    setDetails(changed);
    setEditing(false);
  }

  if (isEditing && values)
    return (
      <EditValues
        initial={{
          propertyValue: Money.cents(values.valorImovel),
          financedValue: Money.cents(values.valorSolicitado),
          months: values.prazo,
        }}
        onBack={() => setEditing(false)}
        onDone={(wish) => void recalculate(wish)}
      />
    );

  const confirm = ({ valorSolicitado, valorImovel, prazo }: SimulationValues) =>
    navigation.replace('CreditDataDetails', {
      confirmData: {
        simulation: simulation ?? '',
        proposalNumber,
        hiredValue: valorSolicitado,
        propertyValue: valorImovel,
        term: prazo,
      },
    });
  return (
    <CreditPage
      heading="Análise de crédito"
      footer={
        values && (
          <>
            <Button label={details ? 'Confirmar' : 'Avançar'} onPress={() => confirm(values)} />
            {!details && <Button label="Editar dados" kind="transparent" onPress={() => setEditing(true)} />}
          </>
        )
      }
    >
      <Loaded shape="amount" query={query}>
        {(loaded) => <FinancingSummary values={loaded} note="A primeira parcela já inclui os seguros." navigation={navigation} />}
      </Loaded>
    </CreditPage>
  );
}
