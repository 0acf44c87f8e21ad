import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { StringUtil } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { isYes } from '../../codes';
import type { ShownPurchase } from '../receipt';
import { type Quotas, quotaGetRequest } from './operations';
import { type AnticipationParams, cashPriceOf, isParcelAlreadyPaid, type LinkedPurchase } from './parcels';

export interface PlanParams {
  dataVencimentoFatura?: string;
  cardModality?: string;
  compraAVistaOriginalVinculada?: LinkedPurchase;
}

interface Props {
  purchase: ShownPurchase;
  params: PlanParams;
  navigation: Navigation;
}

/** The progress of a purchase in instalments, and the two ways to pay it off early. */
export function InstalmentPlan({ purchase, params, navigation }: Props) {
  const { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao } = purchase;
  const asked = { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao };
  const query = useAnswer(quotaGetRequest, asked);

  const anticipate = ({ dataVencimentoFatura = params.dataVencimentoFatura }: Quotas) =>
    navigation.navigate('ParcelAnticipation', {
      transaction: { ...asked, textoMovimentoContaCartao: purchase.textoHistoricoTransacao },
      cardAccountNumber: numeroContaCartao,
      billDueDate: dataVencimentoFatura,
      cardModalityName: params.cardModality,
    } satisfies AnticipationParams);

  const startInstalmentCancellation = ({ parametrosCancelamento: parameters = {} }: Quotas) =>
    navigation.navigate('TransactionInstallmentCancellationConfirmation', {
      transaction: { ...purchase, valorCompra: cashPriceOf(purchase, params.compraAVistaOriginalVinculada) },
      parameters,
    });

  return (
    <Loaded query={query} isPart>
      {({ parcelas = [], ...quotas }) => (
        <CardRows title="Parcelamento">
          {parcelas.length > 0 && (
            <SimpleLine
              label={`${parcelas.length}x de ${StringUtil.formatMoneyInReal(parcelas[parcelas.length - 1].valor)}`}
              value={`${parcelas.filter(({ situacao }) => isParcelAlreadyPaid(situacao)).length} de ${parcelas.length} pagas`}
            />
          )}
          {isYes(quotas.indicadorAntecipacao) && (
            <NavigationLine
              chevron
              prefixIconProps={{ name: 'calendar-dollar' }}
              label="Antecipar parcelas"
              onPress={() => anticipate(quotas)}
            />
          )}
          {isYes(quotas.indicadorCancelamento) && (
            <NavigationLine
              chevron
              prefixIconProps={{ name: 'undo' }}
              label="Cancelar parcelamento"
              onPress={() => startInstalmentCancellation(quotas)}
            />
          )}
        </CardRows>
      )}
    </Loaded>
  );
}
