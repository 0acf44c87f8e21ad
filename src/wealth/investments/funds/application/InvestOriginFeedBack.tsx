import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { refreshInvestments } from '../../shared/queries';
import { OrderResult } from '../OrderResult';
import { confirmPaymentOpenBanking } from '../operations';

/** The money reaches the fund only after this confirmation, so the balances are reloaded afterwards. */
async function confirm(numeroSolicitacaoPagamento: number) {
  const done = await confirmPaymentOpenBanking({ numeroSolicitacaoPagamento });
  refreshInvestments();
  return done;
}

/** Shown after the customer has paid from another institution. Whatever goes wrong here, they mustn't be asked to pay again. */
export default function InvestOriginFeedBack({ navigation, route }: ScreenProps<{ solicitationNumber: number | string }>) {
  const number = Number(route.params.solicitationNumber);
  const { data, errorUpdateCount, refetch } = useQuery(
    { queryKey: ['paid elsewhere', number], queryFn: () => confirm(number), staleTime: Infinity },
    queryClient,
  );
  if (data)
    return <OrderResult navigation={navigation} title="Investimento feito" fundName={data.nomeReduzidoFundo} done={data} />;
  return (
    <OrderResult
      navigation={navigation}
      kind="waiting"
      title="Pagamento recebido"
      text="Estamos confirmando sua aplicação. Ela vai aparecer em Meus fundos, e você não precisa pagar de novo."
    >
      {errorUpdateCount > 0 && <Button label="Consultar de novo" kind="secondary" width="auto" onPress={() => run(refetch)} />}
    </OrderResult>
  );
}
