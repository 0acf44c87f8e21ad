import { KovRNPlatform, KovSettings, KovVoiceAssistant, shellHas } from '@/core/shell';
import { ask } from '@/journeys/asking/ask';

const permissions = {
  android: 'a permissão Microfone',
  ios: 'as permissões "Reconhecimento de Fala" e "Microfone"',
};

/** Without speech recognition in the shell, customers can use the keyboard's dictation. */
export const canHear = () => shellHas('KovRNVoiceAssistant', 'listen');

/** Whether the microphone may be used. If not, the customer is sent to the settings. */
export async function checkAuthorization(): Promise<boolean> {
  if (await new Promise<boolean>((resolve) => KovVoiceAssistant.requestPermission(resolve))) return true;
  const opensSettings = await ask({
    title: 'Permissão Negada',
    text: `Para utilizar essa funcionalidade, é necessário habilitar ${permissions[KovRNPlatform.getPlatform()]} para o aplicativo Kov`,
    yes: 'Abrir ajustes',
    no: 'AGORA NÃO',
    icon: 'microphone-2',
  });
  if (opensSettings) KovSettings.openSettings();
  return false;
}
