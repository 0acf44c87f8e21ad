import { Money } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { planTitle } from '@/journeys/source';
import { PAYMENT_TYPE } from '../../shared/codes';
import { cdcPaymentStart } from '../entry';
import { useCheckout } from '../useCheckout';
import { Confirmation } from './Confirmation';
import { type Ordering, useConfirmation } from './useConfirmation';
import { usePlans } from './usePlans';

const financed =
  (quantidadeParcelas: number): Ordering =>
  async (paying) => ({ send: (senhaConta) => cdcPaymentStart({ ...paying, quantidadeParcelas, senhaConta }) });

const percent = (rate: number) => `${Money.format(Money.cents(rate))}%`;

/** The charge is paid at once by a loan, whose instalments come from the account. */
export default function FinancedPaymentSummary(props: FlowProps) {
  const confirmation = useConfirmation(useCheckout(props), PAYMENT_TYPE.PARCELADO);
  const { plan, line, options, scrollRef } = usePlans(confirmation.values);
  const credit = confirmation.values?.credito;
  return (
    <Confirmation
      confirmation={confirmation}
      ordering={plan && credit && financed(plan.count)}
      action={plan && `Financiar em ${planTitle(plan)}`}
      scrollRef={scrollRef}
      more={options}
    >
      {plan && credit ? (
        <CardRows>
          {line}
          <SimpleLine label="Juros ao mês" value={percent(credit.percentualJuroMensal)} />
          <SimpleLine label="CET ao ano" value={percent(credit.percentualCustoEfetivoTotalAnual)} />
        </CardRows>
      ) : (
        <Note>Não há financiamento para esta cobrança. Volte e escolha outra forma de pagamento.</Note>
      )}
    </Confirmation>
  );
}
