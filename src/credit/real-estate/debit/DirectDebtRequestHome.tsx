import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { FinancingChoice } from '../financings/FinancingChoice';
import { directDebitFlow, newRequest, progressAt } from './flow';

export default function DirectDebtRequestHome(props: FlowProps) {
  const { next } = useFlow(directDebitFlow, props, newRequest);
  return (
    <FinancingChoice
      heading="Débito em conta"
      progress={progressAt('DirectDebtRequestHome')}
      title="Como você quer pagar suas parcelas?"
      text="Escolha o financiamento. Por débito em conta, cada parcela é paga no vencimento sem você fazer nada."
      onChoose={(operation) => void next({ operation })}
    />
  );
}
