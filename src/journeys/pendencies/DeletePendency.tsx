import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { KovInformativeSheet } from '@/ui-kit/overlays/KovInformativeSheet';
import { order } from '../order/order';
import { type PendingIssue, requestCancelPendencie } from './operations';
import { findDeleted } from './pendencies';

const SHEET = 'confirmCancellationBottomSheet';

/** The button in the header of a screen on which a waiting order can be signed. The screen also contains `DeletePendency`. */
const deletePendency = { accessibilityLabel: 'excluir pendência', onPress: () => KovBottomSheet.show(SHEET) };

/** No button if the bank has said (in this error) that the order no longer exists. */
export const deletionUnless = (error: unknown) =>
  error instanceof KovError && error.code === '404' ? undefined : deletePendency;

interface Props {
  issue: PendingIssue;
  /** What else ends with it. */
  effect?: string;
  navigation: Pick<Navigation, 'goBack'>;
}

/** Asks before the order is deleted, and then leaves the screen. */
export function DeletePendency({ issue, effect = '', navigation }: Props) {
  async function cancel() {
    const done = await order({
      repeatable: true,
      send: () => requestCancelPendencie(issue),
      lookUp: () => findDeleted(issue),
    });
    if (!done) return;
    navigation.goBack();
    showToast({ message: 'Pendência excluída' });
  }
  return (
    <KovBottomSheet id={SHEET}>
      <KovInformativeSheet
        theme="critical"
        title="Excluir pendência?"
        description={`A pendência selecionada será apagada e não poderá ser recuperada. ${effect}`.trim()}
        primaryButtonTitle="EXCLUIR"
        secondaryButtonTitle="CANCELAR"
        dismissOnButtonPress
        onPressOk={() => void cancel()}
      />
    </KovBottomSheet>
  );
}
