/*
 * Closes the receiving of a payment from abroad with a receipt, built only from the route's
 * parameters. The terms and the order come complete, so amount, sender and foreign value can be
 * shown even with an empty summary. Date and contract number have no other source than the
 * summary.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { inCurrency } from '../conversion';
import { toRemittances } from '../remittances/toRemittances';
import type { PaymentOrder, PurchaseTerms, Summary } from './operations';

type Props = ScreenProps<{ resumoScreenData: Partial<Summary>; terms: PurchaseTerms; ordem: PaymentOrder }>;

/** The money is in the account. The exchange system's summary may be missing. */
export default function ResumoScreenCompraConfirmacao({ navigation, route }: Props) {
  const { resumoScreenData, terms, ordem } = route.params;
  // The default applies only when the summary has no valorCreditado. Then the credit from the
  // terms that were read before the confirmation is shown.
  const { valorCreditado = terms.valorTotalCredito, dataOperacao, numeroContrato } = resumoScreenData;
  return (
    <ResultScreen
      title="Dinheiro na conta"
      amount={inReais(valorCreditado)}
      text={`De ${ordem.nomeRemetente}`}
      details={[
        { label: 'Valor enviado', value: inCurrency(ordem.valorOrdemPagamento, ordem.siglaMoeda) },
        ...fact('Data', dataOperacao?.replaceAll('.', '/')),
        ...fact('Contrato de câmbio', numeroContrato ? String(numeroContrato) : ''),
      ]}
      next={{
        label: 'Ver minhas remessas',
        onPress: () => toRemittances(navigation),
      }}
      onClose={() => navigation.popToTop()}
    />
  );
}
