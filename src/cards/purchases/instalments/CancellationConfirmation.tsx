/*
 * Prepares the cancellation of an instalment plan and leaves the confirmation, the password and
 * the result to `PlanChange`. The route brings the purchase with its cash price and the parameters
 * that `InstalmentPlan` chose.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import type { ShownPurchase } from '../receipt';
import { type CancellationParameters, requestInstalmentCancellation } from './operations';
import { PlanChange } from './PlanChange';

type Props = ScreenProps<{ transaction: ShownPurchase & { valorCompra: number | string }; parameters: CancellationParameters }>;

/** Turns a purchase in instalments into one that is paid in full. */
export default function CancellationConfirmation({ navigation, route: { params } }: Props) {
  const { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao, ...shown } = params.transaction;
  // These three fields identify the purchase both in the cancellation and when `PlanChange` looks
  // up the instalments.
  const purchase = { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao };
  // The change counts as made when one instalment is left and, as `PlanChange` also checks,
  // nothing remains to be paid early. The date's dots become slashes for display.
  return (
    <PlanChange
      navigation={navigation}
      purchase={purchase}
      purchaseTitle={shown.textoHistoricoTransacao}
      title="Cancelar parcelamento"
      amount={inReais(shown.valorCompra)}
      details={fact('Lançamento', dataMovimentoContaCartao.replaceAll('.', '/'))}
      note="A compra continua valendo. Ela passa a ser cobrada de uma só vez, na fatura aberta."
      action="Cobrar de uma só vez"
      done="Parcelamento cancelado"
      send={(entradaValidacaoSenha6) =>
        requestInstalmentCancellation({ ...params.parameters, ...purchase, entradaValidacaoSenha6 })
      }
      isMade={({ length }) => length === 1}
    />
  );
}
