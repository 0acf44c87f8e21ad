import { Button } from '@/design-system/components/press/Button';
import { cancelLabel, cancelPayment } from './cancelPayment';
import type { Cancellable } from './mayBeCancelled';

interface Props {
  /** Show the button only if it `mayBeCancelled`. */
  payment: Cancellable;
  onCancelled(state: number): void;
}

export function CancelButton({ payment, onCancelled }: Props) {
  async function cancel() {
    const state = await cancelPayment(payment);
    if (state !== undefined) onCancelled(state);
  }
  return <Button kind="secondary" width="auto" label={cancelLabel(payment)} onPress={() => void cancel()} />;
}
