/*
 * Button that runs the cancellation of a payment and passes the new state to its parent.
 */
import { Button } from '@/design-system/components/press/Button';
import { type Cancellable, cancelPayment } from './cancel';

interface Props {
  /** The result of `cancelLabel`. */
  label: string;
  payment: Cancellable;
  onCancelled(state: number): void;
}

export function CancelButton({ label, payment, onCancelled }: Props) {
  async function cancel() {
    const state = await cancelPayment(payment);
    // Undefined means that nothing changed, so the parent isn't told.
    if (state !== undefined) onCancelled(state);
  }
  return <Button kind="secondary" width="auto" label={label} onPress={() => void cancel()} />;
}
