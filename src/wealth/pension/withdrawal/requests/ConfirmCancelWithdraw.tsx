import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { placeOrder } from '../../../investments/order/placeOrder';
import { formatCurrencyBRL } from '../../../investments/shared/format';
import { PensionPage } from '../../shared/PensionPage';
import { type Cancellation, saveCancelRequisition, type WithdrawalRequest } from '../operations';
import { cancellationReceipt, factsOf } from './request';

export default function ConfirmCancelWithdraw({
  navigation,
  route,
}: ScreenProps<{ data: { responseDetailEnrollment: WithdrawalRequest } }>) {
  const request = route.params.data.responseDetailEnrollment;
  const [cancellation, setCancellation] = useState<Cancellation>();
  const amount = formatCurrencyBRL(request.valorBruto);
  const goListPlans = () => navigation.navigate('ListPlans');

  async function confirmRequest() {
    const body = {
      numeroIdentificadorSolicitacao: request.numeroIdentificadorSolicitacao,
      numeroMatricula: request.textoMatricula,
    };
    const ending = await placeOrder(
      sign({ title: 'Cancelar o resgate', send: (password) => saveCancelRequisition(body, password) }),
    );
    if (ending.kind === 'done') setCancellation(ending.answer);
  }

  if (cancellation) {
    return (
      <ResultScreen
        navigation={navigation}
        title="Resgate cancelado"
        amount={amount}
        text={`O valor continua investido no ${request.textoNomePlano}.`}
        next={{ label: 'Voltar aos planos', onPress: goListPlans }}
        other={{
          label: 'Ver comprovante',
          onPress: () => void openReceipt(cancellationReceipt(request, cancellation), navigation),
        }}
        onClose={goListPlans}
      />
    );
  }
  return (
    <PensionPage title="Cancelar resgate" next={{ label: 'Confirmar cancelamento', onPress: () => void confirmRequest() }}>
      <AmountHead amount={amount} text={request.textoNomePlano} />
      <Details details={factsOf(request)} />
      <Note>Ao cancelar, o valor volta para os fundos do plano, sem imposto.</Note>
    </PensionPage>
  );
}
