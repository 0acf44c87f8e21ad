import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { routeTo } from '@/core/navigation';
import { Money } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { tellFailure } from '../../shared/failure';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { postDevolutionConfirmation, postReceiveInfo } from './operations';
import { type DevolutionSummaryParams, payerFacts, payerOf } from './received';

export default function DevolutionSummary({ navigation, route: { params } }: ScreenProps<DevolutionSummaryParams>) {
  const { receiveDetailInfo: info, paymentNumber: numeroPagamento, devolutionValue, accountType, source } = params;
  // If the answer is lost, this distinguishes the refund from an earlier one with the same amount.
  const [identificadorDevolucao] = useState(() => `${numeroPagamento}-${Date.now()}`);
  const movement: Movement = { does: 'give back', amount: Money.cents(devolutionValue), source };

  async function confirm() {
    const body = { numeroPagamento, identificadorDevolucao, valorDevolucao: devolutionValue, variacaoPoupanca: source.variation };
    const done = await sign({
      title: movement,
      id: () => identificadorDevolucao,
      send: (password) => postDevolutionConfirmation(body, password),
      alert: tellFailure,
      lookUp: async () =>
        (await postReceiveInfo({ numeroPagamento })).listaDevolucoes?.find(
          (each) => each.identificadorDevolucao === identificadorDevolucao,
        ),
    });
    if (!done) return;
    replaceFrom(['DevolutionInitial'], [routeTo('DevolutionResult', { ...params, devolution: done.answer })], navigation);
  }

  return (
    <Page title="Confirmação" next={{ label: actionOf(movement), onPress: () => void confirm() }}>
      <AmountHead
        amount={headOf(movement).amount}
        text={['Devolução', info.nomeSolicitacaoPagamento].filter(Boolean).join(' de ')}
      />
      <Details
        details={[...payerFacts(payerOf(info)), ...fact('Sai de', accountType), ...fact('Pago com', info.nomeTipoPagamento)]}
      />
      <Note>O valor volta para quem pagou.</Note>
    </Page>
  );
}
