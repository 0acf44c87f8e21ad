/*
 * Shows what the customer has answered so far and sends the dispute once it is confirmed. The
 * note, the rows and the request all come from the same draft, so what is shown is what will be
 * sent. Confirming passes the authorisation gate first, then runs an order that can both send the
 * request and look for its result, and then leaves for a screen that depends on the kind of
 * dispute.
 */
import { passGate } from '@/core/authorisation';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { type Contestation, contestation, isDispute, isFraud, requestOf } from './draft';
import { fetchContestedTransactions, requestContestation } from './operations';
import { StepScreen, writeAmount } from './StepScreen';
import { translate } from './texts';

/**
 * Sending and looking up belong together. If the reply to send is lost, lookUp finds the dispute
 * by the purchase's approval code in the card account's list, so the request needn't go out twice.
 */
function contest(draft: Contestation, leave: () => void) {
  const { transaction } = draft;
  const { numeroContaCartao, codigoAprovacaoTransacao: approval, textoMovimentoContaCartao: shop } = transaction;
  // The shop may be missing. The filter then drops its part, so the title goes straight from the
  // amount to the date without a gap.
  return order({
    title: [`Contestar ${writeAmount(transaction)}`, shop && `de ${shop}`, `(${transaction.dataMovimentoContaCartao})`]
      .filter(Boolean)
      .join(' '),
    leave,
    send: () => requestContestation(requestOf(draft)),
    async lookUp() {
      const contested = await fetchContestedTransactions({ numeroContaCartao: String(numeroContaCartao) });
      return contested.find(({ codigoAprovacaoTransacao }) => codigoAprovacaoTransacao === approval);
    },
  });
}

/**
 * The card only matters in a fraud. A fraud without a contestationOption is one where the customer
 * wasn't asked where the card is, so it gets the general text about the block.
 */
function noteOf(draft: Contestation) {
  if (!isFraud(draft)) return translate('receipt.contestation.analysis');
  if (!draft.contestationOption) return translate('receipt.contestation.block');
  const hasCard = isYes(draft.contestationOption.indicadorPosseCartao);
  return translate(hasCard ? 'receipt.contestation.options.messageHaveCard' : 'receipt.contestation.options.message');
}

export default function ContestationConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(contestation, props);
  // The order is the one in which DisputeForm stores the texts. Drafts that didn't pass through
  // that form have none, and all three are undefined.
  const [problem, contact, account] = draft.texts ?? [];

  async function confirm() {
    // Nothing has been sent before this point, so a customer who doesn't pass the gate stays here
    // with the draft unchanged.
    if (!(await passGate(props.navigation.navigate))) return;
    const { numeroContaCartao: cardAccount } = draft.transaction;
    const done = await contest(draft, () => finish('OccurrenceQuery', {}, { cardAccount }));
    // Without a result there is no answer to hand on. The other way out is the leave callback,
    // which opens the list of disputes for this card account.
    if (!done) return;
    // The answer goes into the draft as contested, where the summary reads the protocol and the
    // state from it.
    finish(isDispute(draft) ? 'DisputeFormSuccess' : 'ContestationSummary', { contested: done.answer });
  }

  return (
    <StepScreen
      title="Confira sua contestação"
      about={draft}
      footer={<Button label={`Contestar ${writeAmount(draft.transaction)}`} onPress={confirm} />}
    >
      <Note>{noteOf(draft)}</Note>
      <Details
        details={[
          ...fact('Clonagem', draft.duplicate?.textoDescricaoParticularidadeMotivo),
          ...fact('Cartão', draft.contestationOption?.textoDescricaoParticularidadeMotivo),
          ...fact('Problema', problem),
          ...fact('Vendedor', contact),
          ...fact('Combinado', account),
        ]}
      />
    </StepScreen>
  );
}
