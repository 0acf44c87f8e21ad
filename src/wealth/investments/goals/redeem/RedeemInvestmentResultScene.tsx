import { withSlashes } from '@/core/date';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { goBackOrHome } from '../../plan/exits';
import { formatCurrencyBRL } from '../../shared/format';
import { movementOf, redemptionFlow } from './flow';

export default function RedeemInvestmentResultScene(props: FlowProps) {
  const { draft } = useFlow(redemptionFlow, props);
  const close = () => goBackOrHome(props.navigation);
  return (
    <ResultScreen
      navigation={props.navigation}
      title="Resgate solicitado"
      {...headOf(movementOf(draft))}
      next={{ label: 'Voltar ao objetivo', onPress: close }}
      onClose={close}
    >
      <CardRows>
        {draft.redeemed?.map((each) => (
          <SimpleLine
            key={each.codigoAtivoFinanceiro}
            label={each.nomeAtivoFinanceiro}
            description={`Cai em ${withSlashes(each.dataCredito)}`}
            value={formatCurrencyBRL(each.valorResgate)}
          />
        ))}
      </CardRows>
    </ResultScreen>
  );
}
