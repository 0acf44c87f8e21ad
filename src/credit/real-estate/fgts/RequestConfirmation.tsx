import { Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import { stepIn } from '../stepOf';
import { confirmationOf, purposes, totalOf } from './draft';
import { fgtsFlow, steps } from './flow';
import { FgtsProposalNumberResult, getListOfAccounts, requestProposal } from './operations';

/** Summary of the request, which the bank already has. Entering the password triggers the payment. */
export default function RequestConfirmation(props: FlowProps) {
  const { draft, finish, goTo } = useFlow(fgtsFlow, props);
  const { option, operationData } = draft;
  const { proposalNumber } = FgtsProposalNumberResult(draft.registered);
  const amount = writeMoney(totalOf(draft.accountList));
  const title = `Usar ${amount} do FGTS`;
  const request = confirmationOf(draft);
  const contract = convertNumberOperation(operationData.operationSystemNumber);

  async function confirm() {
    const done = await sign({
      title: `${title} (contrato ${contract})`,
      // A settled loan has no more instalments. Otherwise, the balances of the fund's accounts show what was taken from them.
      leave: () => (option === purposes.SETTLE ? finish('FinancingBills') : goTo('FgtsAccountValues')),
      send: (password) => requestProposal(request, password),
      // The fund has paid if an account has got a new balance, which lacks what was to be taken from it.
      ...newIn(
        () => getListOfAccounts({ numeroOperacao: operationData.operationSystemNumber, codigoFinalidade: purposes.AMORTIZE }),
        ({ fgtsAccountCode, balance }) => `${fgtsAccountCode} ${balance}`,
        (now) =>
          draft.accountList.some(
            ({ fgtsAccountCode, balance, financeValue }) =>
              fgtsAccountCode === now.fgtsAccountCode &&
              Money.minus(Money.cents(balance), Money.cents(financeValue)) === Money.cents(now.balance),
          ),
      ),
    });
    if (done) finish('FgtsUseResult');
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
          { label: 'Contrato', value: contract },
          ...fact('Pedido', String(proposalNumber)),
        ]}
      />
    </CreditPage>
  );
}
