/*
 * Draws a button that cancels a payment or, with `endsSeries`, the series it begins, and tells the
 * caller the new state. If nothing was cancelled, the state is undefined and the caller hears
 * nothing.
 */
import { Button } from '@/design-system/components/press/Button';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { cancelLabel, cancelPayment } from './cancelPayment';
import { cancelSeries } from './cancelSeries';
import type { Cancellable } from './mayBeCancelled';

interface Props {
  /** Show the button only if it `mayBeCancelled`. */
  payment: Cancellable;
  /** Cancels all payments of the series that begins with this one. */
  endsSeries?: boolean;
  onCancelled(state: number): void;
}

/**
 * `cancelSeries` expects a function that finds the payment, so the known one is wrapped. Its
 * results 'series' and 'payment' both mean that this payment is cancelled.
 */
async function endSeries(payment: Cancellable) {
  return (await cancelSeries(async () => payment)) ? states.CANCELADO_USUARIO.code : undefined;
}

export function CancelButton({ payment, endsSeries, onCancelled }: Props) {
  async function cancel() {
    const state = await (endsSeries ? endSeries(payment) : cancelPayment(payment));
    if (state !== undefined) onCancelled(state);
  }
  return <Button kind="secondary" label={cancelLabel(payment)} onPress={() => void cancel()} />;
}
