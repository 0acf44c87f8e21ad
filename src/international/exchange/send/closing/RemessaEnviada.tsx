import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { inCurrency } from '../../conversion';
import { AWAITS_SIGNATURE, viewOfState } from '../../remittances/states';
import { toRemittances } from '../../remittances/toRemittances';
import type { SaleTerms } from '../operations';

export default function RemessaEnviada({ navigation, route }: ScreenProps<{ terms: SaleTerms; state?: string }>) {
  const { terms, state } = route.params;
  const waiting = state === AWAITS_SIGNATURE ? viewOfState(state) : undefined;
  return (
    <ResultScreen
      kind={waiting && 'waiting'}
      title={waiting?.label ?? 'Remessa a caminho'}
      amount={inCurrency(terms.valorOperacaoMoedaEstrangeira, terms.siglaMoeda)}
      text={
        waiting?.text ??
        [`Para ${terms.nomeBeneficiario}`, terms.dataPrevistaCredito && `até ${terms.dataPrevistaCredito.replaceAll('.', '/')}`]
          .filter(Boolean)
          .join(', ')
      }
      details={[
        ...(waiting ? [{ label: 'Para', value: terms.nomeBeneficiario }] : []),
        { label: waiting ? 'Vai sair da sua conta' : 'Saiu da sua conta', value: inReais(terms.valorTotalDebito) },
      ]}
      next={{
        label: 'Acompanhar remessa',
        onPress: () => toRemittances(navigation),
      }}
      onClose={() => navigation.popToTop()}
    />
  );
}
