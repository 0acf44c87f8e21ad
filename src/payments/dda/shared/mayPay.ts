import type { Navigation } from '@/core/navigation';
import { passFullGate } from '@/journeys/order/passFullGate';

/** Recently released phones can't pay here. If the result is false, the customer has been told why. */
export const mayPay = (navigation: Navigation): Promise<boolean> =>
  passFullGate(navigation, {
    title: 'Este celular ainda não paga pelo DDA',
    text: 'Ele foi liberado há poucos dias. Até o fim desse período, pague pelo código de barras em "Pagar boleto".',
  });
