import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { noticeUncertain, order } from '@/journeys/order/order';
import { ChargeHead, ChargeSummary } from '../ChargeSummary';
import { endOfNew } from '../facts';
import { chargesChanged } from '../list/records';
import { chargeFlow } from './flow';
import { sendCharge } from './sendCharge';

/** The last look at a charge of any kind. Nothing has gone to the bank before it. */
export default function PixRequestConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(chargeFlow, props);
  const isChanging = draft.originalTransaction !== undefined;

  async function confirm() {
    const ending = await order({
      send: () => sendCharge(draft),
      showsEnding: false,
      tellUnknown(bankText) {
        // A change does no harm twice. Whether a new charge is there, the list shows.
        if (!isChanging) finish('PixTransactionsRequest');
        noticeUncertain(bankText);
      },
    });
    if (ending.kind === 'done' || ending.kind === 'unknown') chargesChanged();
    if (ending.kind === 'done') finish('PixRequestGenerated', { serviceResponse: ending.answer });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Confirmação" />}
      footer={<Button label={isChanging ? 'Salvar cobrança' : 'Gerar QR Code'} width="auto" onPress={() => void confirm()} />}
    >
      <ChargeHead charge={draft} />
      <ChargeSummary charge={draft} end={draft.due ? undefined : endOfNew(draft)} />
    </ScreenContainer>
  );
}
