/*
 * Shows the whole transfer once more and asks the bank for it when the customer confirms. The
 * request is built from the draft, and the number that comes back goes into the draft for the
 * redirect to the institution. No money moves on this screen: that takes the authorisation at the
 * other institution.
 */
import { useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { alertError } from '@/journeys/task/run';
import { HEADING } from './BrandSelection';
import { onSendPiwikEvent } from './events';
import { accountOf, accountOfPayee, draftOf, ownName, type TransferParams, transferFlow, writeAccount } from './flow';
import { itpService } from './operations';
import { formatRequestParams } from './request';
import { TermFooter } from './TermFooter';

export default function TransferPixOpbSummary(props: FlowProps<TransferParams>) {
  const { draft, next } = useFlow(transferFlow, props, draftOf);
  const { brand, amount = 0, message, payee } = draft;

  const movement: Movement = { does: 'transfer', amount };
  // Remembers that the bank has refused once. From then on the terms are opened with `canRetry`
  // false.
  const [isRefused, setRefused] = useState(false);

  async function onConfirmTransfer() {
    const done = await order({
      send: () => itpService.requestPaymentAuthorizationV1(formatRequestParams(draft)),
      // Called with the refusal; the customer stays on this screen and sees the reason.
      tell(refusal) {
        setRefused(true);
        alertError(refusal);
      },
      // Requests that nobody authorises don't move any money, so it is safe to try again.
      repeatable: true,
    });
    // Nothing is tracked and the step doesn't change unless the bank has accepted the request.
    if (!done) return;
    onSendPiwikEvent('FORWARD_SUMMARY');
    // `BrandRedirect` renders nothing without this number, so it has to be in the draft before
    // that step opens.
    await next({ request: done.answer.numeroSolicitacaoPagamento });
  }

  return (
    <ScreenContainer
      header={HEADING}
      footer={
        <>
          <TermFooter canRetry={!isRefused} onPress={() => onSendPiwikEvent('TERMS_SUMMARY')} />
          <Button label={actionOf(movement)} onPress={() => void onConfirmTransfer()} />
        </>
      }
    >
      <AmountHead {...headOf(movement)} />
      <Details details={[...fact('Origem', brand?.nome), ...fact('Mensagem', message)]} />
      <Details
        title="Destino"
        details={
          payee
            ? [
                ...fact('Nome', payee.name),
                ...fact('CPF ou CNPJ', payee.cpfCnpj),
                ...fact('Instituição', payee.bank),
                ...fact('Conta', accountOfPayee(payee)),
              ]
            : [
                { label: 'Nome', value: ownName() },
                { label: 'Instituição', value: 'Kovara S.A.' },
                { label: 'Conta', value: writeAccount(accountOf(draft)) },
              ]
        }
      />
    </ScreenContainer>
  );
}
