/*
 * Collects payment receipts in the draft and serves two situations, told apart by the draft's
 * posteriorly field. In a new request the receipts are optional and the button just goes to the
 * next step. For a request that already exists, the button sends them to its dossier as an order
 * and then leaves the screen. Adding, editing and removing go through the same draft in both
 * cases.
 */
import { writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { getSumValueFromReceipts, toSend } from '../documents';
import { type AssistanceDraft, assistanceFlow, limitDateOf, ruledBy } from '../flow';
import { ASEDocumentType } from '../kinds';
import { includeDocumentsPosteriorly } from '../operations';
import { loadRequestDetail } from '../queries';
import { PaperRow, papersOf } from './papers';
import { RequestStep } from './RequestStep';

/** The employee sends proof of payment, either with a new request or later. */
export default function SendPaymentReceipt(props: FlowProps) {
  const { navigation } = props;
  const flow = useFlow(assistanceFlow, props);
  const { draft, next, change } = flow;
  const { receipts, posteriorly } = draft;
  const { take, edit } = papersOf(flow, navigation);
  // The second argument tells whether there are no receipts yet, so the wording can change once
  // the first one is added. The pair holds the text above the list and the one below it.
  const [asking, accepted] = ruledBy(draft).receiptLabels(limitDateOf(draft), receipts.length === 0);

  async function sendLater({ request, detail }: NonNullable<AssistanceDraft['posteriorly']>) {
    // Converted once, so that the documents sent and those compared in the lookup have the same
    // form.
    const sent = receipts.map(toSend);
    const done = await order<object, { before?: unknown[] }>({
      title: `Enviar comprovantes (${ruledBy(draft).name}, pedido ${request.id})`,
      // The request opens above this screen, so that nobody has to photograph the receipts again.
      leave: () => navigation.push('Details', { request }),
      // The receipts join the dossier the request already has; no new one is made. Below, the
      // lookup loads the request's documents and takes one as sent when type, date and amount all
      // equal those of a receipt in this batch. A missing document list counts as empty.
      send: () =>
        includeDocumentsPosteriorly({
          codigoTipoAssistenciaSocial: request.typePAS,
          numeroSequencialAssistenciaSocial: request.id,
          numeroDossie: detail.numeroDossieEletronico,
          valor: detail.requestValue,
          listaDocumentos: sent,
        }),
      ...newIn(
        async () => (await loadRequestDetail(request.id)).documents ?? [],
        ({ codigoDocumento }) => codigoDocumento,
        ({ codigoTipoDocumento: type, dataEmissao: day, valor }) =>
          sent.some((each) => each.codigoTipoDocumento === type && each.dataEmissao === day && each.valor === valor),
      ),
    });
    // If the order brought no result, the screen stays open and the receipts remain in the draft.
    if (!done) return;
    navigation.goBack();
    showToast({ message: 'Comprovantes enviados' });
  }

  // With no receipts, a new request offers to send them later and can go on, while an existing
  // request has its button disabled. With one receipt, the labels are to continue or to send. Each
  // added receipt gets an id made from the current time, because removal and the row keys tell
  // receipts apart by id.
  return (
    <RequestStep
      navigation={navigation}
      draft={draft}
      title="Comprovantes de pagamento"
      text={asking}
      label={posteriorly ? 'Enviar comprovantes' : receipts.length > 0 ? 'Continuar' : 'Enviar depois'}
      disabled={Boolean(posteriorly) && receipts.length === 0}
      onNext={() => void (posteriorly ? sendLater(posteriorly) : next())}
    >
      <CardRows title="Comprovante(s)">
        {receipts.map((receipt) => (
          <PaperRow
            key={receipt.id}
            document={receipt}
            onPress={() => void edit(receipt, () => change({ receipts: receipts.filter(({ id }) => id !== receipt.id) }))}
          />
        ))}
      </CardRows>
      {receipts.length > 0 && <Details details={[{ label: 'Total', value: writeMoney(getSumValueFromReceipts(receipts)) }]} />}
      <Paragraph>{accepted}</Paragraph>
      <Button
        label="Adicionar comprovante"
        kind="secondary"
        onPress={() => take(`receipt ${Date.now()}`, ASEDocumentType.Receipt)}
      />
    </RequestStep>
  );
}
