/*
 * Shows the finished draft and, once the button is pressed, has `sendCharge` run through `order`.
 * The presence of `originalTransaction` decides between creating and changing. The bank's answer
 * is handed to `finish` as `serviceResponse`, where PixRequestGenerated picks it up.
 */
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { ChargeHead, ChargeSummary } from '../ChargeSummary';
import { endOfNew, purposeOf, writeTotal } from '../facts';
import { chargeFlow } from './flow';
import { newChargeIn, sendCharge } from './sendCharge';

/** Summary of the charge. Only this screen sends it to the bank. */
export default function PixRequestConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, finish } = useFlow(chargeFlow, props);
  const isChanging = draft.originalTransaction !== undefined;

  async function confirm() {
    const send = () => sendCharge(draft);
    const purpose = purposeOf(draft);
    const { payerIdentifier } = draft.payer;
    // Empty parts of the title drop out before joining: value 0 without payer or purpose gives
    // "Gerar QR Code de valor livre". Only a new charge gets a title and a way to leave.
    const done = await (isChanging
      ? order({ send, repeatable: true })
      : order({
          title: [
            `Gerar QR Code de ${draft.value > 0 ? writeTotal(draft) : 'valor livre'}`,
            payerIdentifier && `para ${payerIdentifier}`,
            purpose && `(${purpose})`,
          ]
            .filter(Boolean)
            .join(' '),
          leave: () => navigation.push('PixTransactionsRequest'),
          send,
          ...newChargeIn(draft),
        }));
    // Without a result the customer simply stays on this screen with the draft intact.
    if (done) finish('PixRequestGenerated', { serviceResponse: done.answer });
  }

  return (
    <ScreenContainer
      header="Confirmação"
      footer={<Button label={isChanging ? 'Salvar cobrança' : 'Gerar QR Code'} onPress={() => void confirm()} />}
    >
      <ChargeHead charge={draft} />
      <ChargeSummary charge={draft} end={draft.due ? undefined : endOfNew(draft)} />
    </ScreenContainer>
  );
}
