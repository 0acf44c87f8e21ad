import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { retry } from '@/journeys/task/retry';
import { run } from '@/journeys/task/run';
import { OrderResult } from '../OrderResult';
import { confirmPaymentOpenBanking } from '../operations';
import { applicationOf } from './flow';

const CONFIRMING = 'Estamos confirmando sua aplicação. Ela vai aparecer em Meus fundos, e você não precisa pagar de novo.';

/** Shown after the customer has paid from another institution. Whatever goes wrong here, they mustn't be asked to pay again. */
export default function InvestOriginFeedBack({ navigation, route }: ScreenProps<{ solicitationNumber: number | string }>) {
  const numeroSolicitacaoPagamento = Number(route.params.solicitationNumber);
  // The money reaches the fund only after this confirmation, so it's sent without asking the customer again.
  const { data, error: failure, refetch } = useAskedOnce(async () => confirmPaymentOpenBanking({ numeroSolicitacaoPagamento }));
  if (data) {
    const amount = Money.cents(data.valor);
    const movement = amount && applicationOf({ fund: data, amount });
    return <OrderResult navigation={navigation} title="Investimento feito" movement={movement} done={data} />;
  }
  return (
    <OrderResult
      navigation={navigation}
      kind="waiting"
      title="Pagamento recebido"
      text={isRefusedQuestion(failure) ? customerText(failure) : CONFIRMING}
    >
      {failure && <Button {...retry(failure, () => run(refetch), 'Consultar de novo')} kind="secondary" />}
    </OrderResult>
  );
}
