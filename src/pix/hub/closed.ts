import { KovAccountType } from '@/core/accounts';
import { KovBundleNavigation } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

// Explains to some customers why they can't use Pix, and closes the area.

/** Salary accounts can't use Pix, and accounts of cooperatives only in a pilot. */
export function accountLacksPix(): boolean {
  const type = KovUser.account?.accountType;
  if (type === KovAccountType.COOPERADA) return !inPilot('PIX_COOPERADAS');
  return type === KovAccountType.CONTA_SALARIO || KovUser.isNaoCorrentista();
}

export async function onShowInvalidAccountAlert() {
  await ask({
    title: 'O Pix está indisponível.',
    text: 'Seu tipo de conta não permite realizar transferências pelo Pix. Não se preocupe, você pode fazer outros tipos de transferências.',
    yes: 'OK',
  });
  KovBundleNavigation.closeBundle();
}

/** Wait until the alert has disappeared. */
const ALERT_LEAVES_IN = 100;

export function tellLoginEnded() {
  const leave = () => setTimeout(() => KovBundleNavigation.closeBundle(), ALERT_LEAVES_IN);
  const text = 'Para visualizar o Pix, realize novo acesso no aplicativo.';
  KovAlert.alert(text, 'CUSTOM', 'Sua sessão não está mais ativa.', leave, ['FECHAR'], null, false, 'interface-alert-circle');
}
