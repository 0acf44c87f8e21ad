import { writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import { stepIn } from '../stepOf';
import { confirmationOf, purposes, totalOf } from './draft';
import { fgtsFlow, steps } from './flow';
import { FgtsProposalNumberResult, requestProposal } from './operations';

/** Summary of the request, which the bank already has. Entering the password triggers the payment. */
export default function RequestConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(fgtsFlow, props);
  const { option, operationData } = draft;
  const { proposalNumber } = FgtsProposalNumberResult(draft.registered);
  const amount = writeMoney(totalOf(draft.accountList));
  const title = `Usar ${amount} do FGTS`;
  const request = confirmationOf(draft);

  async function confirm() {
    const done = await sign({
      title,
      id: () => `fgts ${proposalNumber}`,
      send: (password) => requestProposal(request, password),
    });
    if (!done) return;
    finish('FgtsUseResult');
  }

  return (
    <CreditPage
      heading="Usar FGTS"
      {...stepIn(steps, 'RequestConfirmation')}
      title="Confirme a operação"
      footer={<Button label={title} onPress={() => void confirm()} />}
    >
      <AmountHead
        amount={amount}
        text={option === purposes.SETTLE ? 'para quitar seu financiamento' : 'para diminuir as parcelas'}
      />
      <Details
        details={[
          { label: 'Financiamento', value: operationData.lineCreditText },
          { label: 'Contrato', value: convertNumberOperation(operationData.operationSystemNumber) },
          ...fact('Pedido', String(proposalNumber)),
        ]}
      />
    </CreditPage>
  );
}
