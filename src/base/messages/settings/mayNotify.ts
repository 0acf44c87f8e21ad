import { KovRNNotificationManager, KovRNPlatform, shellHas } from '@/core/shell';
import { ask } from '@/journeys/asking/ask';

/** Newer Android versions ask the customer for permission. After a refusal it can only be changed in the phone's settings. */
export async function mayNotify() {
  const isAsked =
    KovRNPlatform.getPlatform() === 'android' && shellHas('KovRNNotificationManager', 'requestNotificationPermission');
  if (!isAsked || (await KovRNNotificationManager.requestNotificationPermission())) return true;
  const goesOn = await ask({
    title: 'Hmm, quase lá.',
    text: 'Agora só falta avançar e permitir a exibição de notificações.',
    yes: 'AVANÇAR',
    no: 'CANCELAR',
    isNotDismissable: true,
  });
  return goesOn === true && KovRNNotificationManager.requestNotificationPermissionOnSettings();
}
