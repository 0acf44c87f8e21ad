import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { inCurrency } from '../../conversion';
import { toRemittances } from '../../remittances/toRemittances';
import type { SaleTerms } from '../operations';

export default function RemessaEnviada({ navigation, route }: ScreenProps<{ terms: SaleTerms }>) {
  const { terms } = route.params;
  return (
    <ResultScreen
      navigation={navigation}
      title="Remessa a caminho"
      amount={inCurrency(terms.valorOperacaoMoedaEstrangeira, terms.siglaMoeda)}
      text={`Para ${terms.nomeBeneficiario}, até ${terms.dataPrevistaCredito.replaceAll('.', '/')}`}
      details={[{ label: 'Saiu da sua conta', value: inReais(terms.valorTotalDebito) }]}
      next={{
        label: 'Acompanhar remessa',
        onPress: () => toRemittances(navigation),
      }}
      onClose={() => navigation.popToTop()}
    />
  );
}
