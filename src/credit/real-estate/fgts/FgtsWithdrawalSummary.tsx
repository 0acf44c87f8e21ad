import { writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { stepIn } from '../stepOf';
import { amortizationOf, totalOf } from './draft';
import { fgtsFlow, steps } from './flow';
import { includeNewAmortizationFGTS } from './operations';

export default function FgtsWithdrawalSummary(props: FlowProps) {
  const { draft, next } = useFlow(fgtsFlow, props);

  async function send() {
    const registered = await run(() => includeNewAmortizationFGTS(amortizationOf(draft)));
    if (registered) await next({ registered });
  }

  return (
    <CreditPage
      heading="Usar FGTS"
      {...stepIn(steps, 'FgtsWithdrawalSummary')}
      title="Confira o que sai de cada conta"
      footer={<Button label="Continuar" onPress={() => void send()} />}
    >
      <AmountHead amount={writeMoney(totalOf(draft.accountList))} />
      {draft.accountList.map((account) => (
        <Details
          key={account.fgtsAccountCode}
          title={account.employer}
          details={[
            { label: 'Número da conta', value: account.fgtsAccountCode },
            { label: 'Valor total do saque', value: account.financeValue },
          ]}
        />
      ))}
    </CreditPage>
  );
}
