import { KovAccountType, modeOf } from '@/core/accounts';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import { shellHas } from '@/core/shell';
import { KovUser } from '@/core/user';

/** The tab holds the search of the menu. For everybody else it speaks with the assistant. */
export const hasSearchScreen = () => enabled({ pilot: PILOT_APP_CONSTANTS.FLUXO_MELHORIA_BUSCA });

/** Companies always have the search tab, persons only with an ordinary account, and who has no account never. */
export function mustShowSearchTab(): boolean {
  const { account } = KovUser;
  const mode = modeOf(account);
  if (mode === 'PJ') return true;
  if (mode !== 'PF' || account?.accountType !== KovAccountType.PADRAO) return false;
  const canSpeak = () => shellHas('KovRNVoiceAssistant', 'requestPermission');
  return hasSearchScreen() || (enabled({ pilot: PILOT_APP_CONSTANTS.ASSISTENTE_VIRTUAL }) && canSpeak());
}
