import { KovAccountType, modeOf } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { shellHas } from '@/core/shell';
import { KovUser } from '@/core/user';

/** Whether the tab contains the search. Otherwise it contains the voice assistant. */
export const hasSearchScreen = () => inPilot('FLUXO_MELHORIA_BUSCA');

/**
 * Companies always have this tab, persons only with a normal account, and customers without an account never. The voice assistant
 * only gets a tab on phones that recognise speech.
 */
export function mustShowSearchTab(): boolean {
  const { account } = KovUser;
  const mode = modeOf(account);
  if (mode === 'PJ') return true;
  if (mode !== 'PF' || account?.accountType !== KovAccountType.PADRAO) return false;
  const canHear = () => shellHas('KovRNVoiceAssistant', 'listen');
  return hasSearchScreen() || (inPilot('ASSISTENTE_VIRTUAL') && canHear());
}
