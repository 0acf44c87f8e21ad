import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { INVESTED } from '../../shared/queries';
import { OrderResult } from '../OrderResult';
import { confirmPaymentOpenBanking } from '../operations';

interface Props {
  navigation: Navigation;
  route: { params: { solicitationNumber: number | string } };
}

/** The checkout comes here once the other institution has paid. Whatever goes wrong now, nobody must pay again. */
export default function InvestOriginFeedBack({ navigation, route }: Props) {
  const body = { numeroSolicitacaoPagamento: Number(route.params.solicitationNumber) };
  const { data } = useQuery(
    { queryKey: [INVESTED, 'paid elsewhere', body], queryFn: () => confirmPaymentOpenBanking(body) },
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
    />
  );
}
