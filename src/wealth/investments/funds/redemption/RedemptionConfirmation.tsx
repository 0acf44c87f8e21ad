import { withSlashes } from '@/core/date';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { formatCurrencyBRL } from '../../shared/format';
import { writeSettlement } from '../../shared/products';
import { signRequest } from '../signRequest';
import { redemptionFlow } from './flow';

export default function RedemptionConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(redemptionFlow, props);
  const { fund, request } = draft;
  const amount = formatCurrencyBRL(request?.valor);

  async function redeem() {
    const done = request && (await signRequest(`Resgatar ${amount}`, request));
    if (done) finish('FundRedeemed', { request: done });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Confirmar resgate" />}
      footer={<Button label={`Resgatar ${amount}`} width="auto" onPress={redeem} />}
    >
      <AmountHead amount={amount} text={fund.nomeReduzidoFundo} />
      <Details
        details={[
          { label: 'Destino', value: 'Minha conta' },
          { label: 'Prazo de resgate', value: writeSettlement(fund.quantidadeDiaPrazoFinanceiroResgate) },
          ...fact('Na conta em', withSlashes(request?.dataCredito)),
        ]}
      />
    </ScreenContainer>
  );
}
