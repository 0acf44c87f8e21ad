/*
 * Cancels a withdrawal request after the customer has confirmed and signed. The request comes
 * complete through the route, so nothing is loaded before the page appears. Signing sends the
 * cancellation or finds out that it has already happened, and either result fills the cancelled
 * state. That state switches the page to the result, whose receipt is written from the request and
 * the moment of cancelling.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { PensionPage } from '../../shared/PensionPage';
import { detailRequestedRedemptionRequest, saveCancelRequisition, type WithdrawalRequest } from '../operations';
import { type Cancelled, cancellationReceipt, factsOf } from './request';

export default function ConfirmCancelWithdraw({
  navigation,
  route,
}: ScreenProps<{ data: { responseDetailEnrollment: WithdrawalRequest } }>) {
  const request = route.params.data.responseDetailEnrollment;
  const [cancelled, setCancelled] = useState<Cancelled>();
  // The gross amount, because no tax is taken from money that stays in the plan.
  const amount = inReais(request.valorBruto);

  async function confirmRequest() {
    const body = {
      numeroIdentificadorSolicitacao: request.numeroIdentificadorSolicitacao,
      numeroMatricula: request.textoMatricula,
    };
    const done = await sign({
      title: 'Cancelar o resgate',
      repeatable: true,
      send: (password) => saveCancelRequisition(body, password),
      // Reads the request again to tell whether the cancellation took effect. CANCELADO gives an
      // answer without an authentication number, because the detail doesn't carry one. Any other
      // situation gives undefined, so it doesn't pass for a success.
      async lookUp() {
        const detail = await detailRequestedRedemptionRequest({ numero: request.numeroIdentificadorSolicitacao });
        return detail.textoSituacao === 'CANCELADO' ? { ...detail, numeroAutenticacao: undefined } : undefined;
      },
    });
    // Without a result the page stays as it is, and the customer can confirm again. The time comes
    // from the server's clock, as it's printed on the receipt.
    if (done) setCancelled({ at: KovUser.serverNow(), authenticationNumber: done.answer.numeroAutenticacao });
  }

  if (cancelled) {
    return (
      <ResultScreen
        title="Resgate cancelado"
        amount={amount}
        text={`O valor continua investido no ${request.textoNomePlano}.`}
        receipt={receiptForResult(() => cancellationReceipt(request, cancelled), navigation)}
        next={{ label: 'Voltar aos planos' }}
        onClose={() => navigation.navigate('ListPlans')}
      />
    );
  }
  return (
    <PensionPage title="Cancelar resgate" next={{ label: 'Confirmar cancelamento', onPress: () => void confirmRequest() }}>
      <AmountHead amount={amount} text={request.textoNomePlano} />
      <Details details={factsOf(request)} />
      <Note>Ao cancelar, o valor continua investido no plano.</Note>
    </PensionPage>
  );
}
