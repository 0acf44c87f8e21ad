import { passGate, requestQuarantineDays } from '@/core/authorisation';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';

/**
 * For some days after its release, a phone may make payments but not change limits. If the result is false, the customer has been
 * told why.
 */
export async function deviceMayChange(navigation: Navigation): Promise<boolean> {
  if (!(await passGate(navigation.navigate))) return false;
  if (DeviceUtils.isAuthorizedDevice()) return true;
  const until = await run(getQuarantineDate);
  if (until) {
    tell({
      title: 'Este celular ainda não pode alterar limites',
      text: `Ele foi liberado há pouco e, por segurança, passa por um período de carência. ${until}`,
    });
  }
  return false;
}

async function getQuarantineDate() {
  const end = (await optional(requestQuarantineDays()))?.dataFim;
  return end ? `A carência vai até ${end}.` : 'Acesse: Perfil -> Situação deste dispositivo.';
}
