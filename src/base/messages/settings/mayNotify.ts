import { KovRNNotificationManager, KovRNPlatform, shellHas } from '@/core/shell';
import { askInSheet } from '@/journeys/asking/askInSheet';

/** Newer Android versions ask the customer for permission. After a refusal it can only be changed in the phone's settings. */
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
    isNotDismissable: true,
  });
  return goesOn && KovRNNotificationManager.requestNotificationPermissionOnSettings();
}
