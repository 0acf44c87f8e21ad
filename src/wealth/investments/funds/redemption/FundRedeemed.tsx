import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { OrderResult } from '../OrderResult';
import { redemptionFlow } from './flow';

export default function FundRedeemed(props: FlowProps) {
  const { fund, request } = useFlow(redemptionFlow, props).draft;
  const title = fund.quantidadeDiaPrazoFinanceiroResgate > 0 ? 'Resgate solicitado' : 'Resgate feito';
  return <OrderResult navigation={props.navigation} title={title} fundName={fund.nomeReduzidoFundo} done={request} />;
}
