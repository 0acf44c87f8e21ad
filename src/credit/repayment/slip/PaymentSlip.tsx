/*
 * Offers a contract's next open instalment for payment by slip. The route params start a repayment
 * draft, whose key is used both to load the open instalments and to issue the slip. From here the
 * customer either gets a slip for the next instalment at once or goes on to choose several within
 * the same flow.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { CreditPage } from '../../shared/CreditPage';
import { keyOf, newRepayment } from '../draft';
import { repaymentFlow } from '../flow';
import { loadListNC } from '../operations';
import { issueSlip, slipParamsOf } from './slip';

interface Params {
  numberOperation: string;
  codeLine?: number;
  /** The line's code. */
  creditLine: number;
  parcelasPagaveis?: number;
}

/**
 * With creditLine 7 and no codeLine, the draft gets codeLine 7; a codeLine that is passed wins.
 * creditLine must come first in the pattern for the default to read it.
 */
const draftOf = ({ numberOperation, creditLine, codeLine = creditLine, parcelasPagaveis }: Params) =>
  newRepayment({ numberOperation, codeLine, parcelasPagaveis });

/** For customers who pay by slip. They can pay the next instalment or several early. */
export default function PaymentSlip(props: FlowProps<Params>) {
  const { draft, goTo } = useFlow(repaymentFlow, props, draftOf);
  const query = useAnswer(loadListNC, keyOf(draft));
  // Undefined whenever there is no list or an empty one. The footer tells the cases apart: an
  // error keeps the first button, while loading or an empty list shows none.
  const [next] = query.data?.listaParcela ?? [];

  async function generateBill() {
    // Without a slip there is no navigation, so the customer stays here and can try again.
    const slip = await issueSlip(keyOf(draft));
    // navigate keeps this page in the stack, so going back returns to it. No details are passed,
    // so the next page shows the count '1'.
    if (slip) props.navigation.navigate('GeneratedBill', slipParamsOf(slip, draft.codeLine, { numberInstallment: '1' }));
  }

  // The bank knows what to pay next, even if it can't list it.
  const footer = (next || query.error) && (
    <>
      <Button label="Gerar boleto da parcela" onPress={() => void generateBill()} />
      {next && <Button label="Escolher parcelas" kind="secondary" onPress={() => goTo('ListBillToPay')} />}
    </>
  );
  // With an original value of 100 and an updated one of 104, the head shows 104 and there is no
  // early price. With 96 instead, the head shows 100 and the early price is 96. A missing original
  // counts as 0, so the updated value is shown alone.
  return (
    <CreditPage heading="Pagar com boleto" footer={footer}>
      <Loaded shape="amount" query={query} isPart>
        {({ quantidadePlacaContrato }) =>
          next ? (
            <>
              <AmountHead
                // Overdue instalments cost more. For others, the full amount is shown, without the discount for paying early.
                amount={inReais(Math.max(next.valorParcelaOriginal ?? 0, next.valorParcelaAtualizado))}
                text={`Parcela ${next.numeroParcela} de ${quantidadePlacaContrato}`}
              />
              <Details
                details={[
                  ...fact('Vencimento', withSlashes(next.dataVencimentoParcela)),
                  ...fact(
                    'Se antecipar hoje',
                    next.valorParcelaAtualizado < (next.valorParcelaOriginal ?? 0) && inReais(next.valorParcelaAtualizado),
                  ),
                ]}
              />
            </>
          ) : (
            <Message iconName="check-circle" title="Não há parcelas em aberto" />
          )
        }
      </Loaded>
    </CreditPage>
  );
}
