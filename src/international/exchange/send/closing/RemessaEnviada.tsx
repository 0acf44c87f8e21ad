/*
 * Shows the outcome of a signed transfer from the route parameters alone. Everything depends on
 * whether the order still awaits a signature: if so, title and text come from that state and there
 * is no receipt, otherwise the transfer is shown as on its way, with a receipt.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { inCurrency } from '../../conversion';
import { AWAITS_SIGNATURE, viewOfState } from '../../remittances/states';
import { toRemittances } from '../../remittances/toRemittances';
import type { SaleTerms } from '../operations';
import { writeReceipt } from './terms';

type Props = ScreenProps<{ terms: SaleTerms; numero: number; state?: string }>;

export default function RemessaEnviada({ navigation, route }: Props) {
  const { terms, numero, state } = route.params;
  // Any other state, or none at all, gives undefined, and each `waiting` test below then picks the
  // wording for a transfer on its way. While waiting, the state's text can take the place of the
  // payee line, so the payee is listed among the details.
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
      receipt={waiting ? undefined : receiptForResult(writeReceipt(terms, numero), navigation)}
      next={{
        label: 'Acompanhar remessa',
        onPress: () => toRemittances(navigation),
      }}
      onClose={() => navigation.popToTop()}
    />
  );
}
