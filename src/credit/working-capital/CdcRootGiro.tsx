/*
 * Asks a company how much it wants to borrow, within the limits of the bank's offer, and starts
 * the draft that the later steps share. The offer is loaded first, and the form takes its limits
 * and its new draft from it. A valid amount goes into the draft through next. The screen also does
 * the clean-up of the journey: when it unmounts, it reads the draft's isUnsigned flag and, if
 * that's set, withdraws the proposal.
 */
import { useEffect, useEffectEvent } from 'react';
import { isRefusal } from '@/core/errors';
import { optional, useAnswer } from '@/core/query';
import { type Cents, inReais, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, journeyOf, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { findPendencies, toSign } from '@/journeys/pendencies/pendencies';
import { alertError } from '@/journeys/task/run';
import { newDraft } from './draft';
import { workingCapitalFlow } from './flow';
import { GiroPage } from './GiroPage';
import { cancelContracting, GIRO_CODE, getOffer, listSignPendingNumber, type Offer } from './operations';

/**
 * Gives the message to show, or undefined if the amount is fine. Both limits are allowed values
 * and are converted to cents to compare them: with a minimum of 500 reais, 49999 is refused and
 * 50000 passes.
 */
function checkAmount(cents: Cents, { valorMinimo, valorMaximo }: Offer['accountHabilitation']) {
  if (cents === 0) return 'Informe o valor.';
  if (cents < Money.cents(valorMinimo)) return `O valor mínimo é ${inReais(valorMinimo)}.`;
  if (cents > Money.cents(valorMaximo)) return `O valor máximo é ${inReais(valorMaximo)}.`;
}

/** Cancels a proposal that the customer hasn't signed. Otherwise somebody could still sign it in “Pendências”. */
async function withdraw(numeroProposta: number) {
  const { numeroOperacaoPendente } = await listSignPendingNumber({ numeroProposta });
  const pendencies = await optional(findPendencies());
  // Without the list nobody can tell whether the proposal has been signed, so it's left alone and
  // the customer is told where to delete it.
  if (!pendencies) return tellThatItWaits();
  // A proposal that isn't listed as unsigned has been signed elsewhere.
  const isUnsigned = toSign(pendencies).some((each) => each.numeroSequencialOperacaoPendente === numeroOperacaoPendente);
  if (isUnsigned) await cancelContracting({ numeroProposta });
}

const tellThatItWaits = () =>
  alertError('Sua proposta de capital de giro continua em “Pendências”. Se não quiser mais, exclua por lá.');

/** First screen for working capital. It shows the bank's offer, and asks the company for the amount. */
export default function CdcRootGiro(props: FlowProps) {
  const query = useAnswer(getOffer, { codigoLinhaCredito: GIRO_CODE });
  // This step stays below all others. When it closes, the journey has been completed or abandoned.
  const end = useEffectEvent(() => {
    // Read from the store at the moment of closing, so that the flag is as the last step left it.
    const left = workingCapitalFlow.drafts.getState()[journeyOf(props.route) ?? ''];
    // Nobody waits for this promise, so failures must be caught here. A refusal stays silent, and
    // with other failures the proposal may still be waiting, which the customer has to know.
    if (left?.isUnsigned) withdraw(left.proposalNumber).catch((failure) => isRefusal(failure) || tellThatItWaits());
  });
  // The empty list makes the clean-up run when the screen unmounts, not after a render. The effect
  // event still sees the latest props.
  useEffect(() => () => end(), []);
  return (
    <GiroPage
      progress={10}
      title={query.data && 'De quanto sua empresa precisa?'}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>{(offer) => <Amount offer={offer} {...props} />}</Loaded>
    </GiroPage>
  );
}

function Amount({ offer, ...props }: FlowProps & { offer: Offer }) {
  const { valorMinimo, valorMaximo } = offer.accountHabilitation;
  const { draft, next } = useFlow(workingCapitalFlow, props, () => newDraft(offer));
  // An earlier accepted amount belongs to the earlier request. If it stayed, loanOf would prefer
  // it to the new amount.
  return (
    <ScreenForm onSubmit={(_, { amount }) => void next({ amount, acceptedAmount: undefined })}>
      <AmountField
        autoFocus
        name="amount"
        accessibilityLabel="Valor do empréstimo"
        initialValue={draft.amount}
        hint={`De ${inReais(valorMinimo)} a ${inReais(valorMaximo)}`}
        check={(cents) => checkAmount(cents, offer.accountHabilitation)}
      />
      <Note>
        Valores mais altos podem depender das garantias que você oferece depois. Você vê juros e parcelas antes de contratar. O
        dinheiro entra na conta assim que tudo estiver assinado.
      </Note>
    </ScreenForm>
  );
}
