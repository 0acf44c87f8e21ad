import { KovRNNotificationManager, KovRNPlatform, shellHas } from '@/core/shell';
import { askInSheet } from '@/journeys/asking/askInSheet';

/** Newer Androids ask the customer first. Who has refused there can still allow it in the phone's settings. */
export async function mayNotify(): Promise<boolean> {
  const isAsked =
    KovRNPlatform.getPlatform() === 'android' && shellHas('KovRNNotificationManager', 'requestNotificationPermission');
  if (!isAsked || (await KovRNNotificationManager.requestNotificationPermission())) return true;
  const goesOn = await askInSheet({
    id: 'NOTIFICATION_PERMISSION_REQUEST',
    title: 'Hmm, quase lá.',
    text: 'Agora só falta avançar e permitir a exibição de notificações.',
    yes: 'AVANÇAR',
    no: 'CANCELAR',
  });
  return goesOn && KovRNNotificationManager.requestNotificationPermissionOnSettings();
}
