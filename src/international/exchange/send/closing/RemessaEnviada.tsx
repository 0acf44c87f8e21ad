import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { inCurrency } from '../../conversion';
import { isUnsigned } from '../../remittances/states';
import { toRemittances } from '../../remittances/toRemittances';
import type { SaleTerms } from '../operations';

export default function RemessaEnviada({ navigation, route }: ScreenProps<{ terms: SaleTerms; state?: string }>) {
  const { terms, state } = route.params;
  const waits = isUnsigned(state);
  return (
    <ResultScreen
      navigation={navigation}
      kind={waits ? 'waiting' : undefined}
      title={waits ? 'Falta uma assinatura' : 'Remessa a caminho'}
      amount={inCurrency(terms.valorOperacaoMoedaEstrangeira, terms.siglaMoeda)}
      text={
        waits
          ? 'Outra pessoa da empresa precisa assinar em “Pendências”. Nada foi debitado até agora.'
          : `Para ${terms.nomeBeneficiario}, até ${terms.dataPrevistaCredito.replaceAll('.', '/')}`
      }
      details={[
        ...(waits ? [{ label: 'Para', value: terms.nomeBeneficiario }] : []),
        { label: waits ? 'Vai sair da sua conta' : 'Saiu da sua conta', value: inReais(terms.valorTotalDebito) },
      ]}
      next={{
        label: 'Acompanhar remessa',
        onPress: () => toRemittances(navigation),
      }}
      onClose={() => navigation.popToTop()}
    />
  );
}
