import { isUserQuarantined, passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { tellInSheet } from '@/journeys/asking/tellInSheet';

/**
 * Stricter than the usual check: a recently released phone can't pay here. If the result is false, the customer has been told
 * why.
 */
export async function mayPay({ navigate }: Navigation): Promise<boolean> {
  if (!(await passGate(navigate))) return false;
  if (!isUserQuarantined()) return true;
  tellInSheet({
    id: 'dda/quarantine',
    icon: 'locked-device',
    title: 'Este celular ainda não paga pelo DDA',
    text: 'Ele foi liberado há poucos dias. Até o fim desse período, pague pelo código de barras em "Pagar boleto".',
    other: { label: 'Ver situação do celular', onPress: () => navigate('DeviceStatus') },
  });
  return false;
}
