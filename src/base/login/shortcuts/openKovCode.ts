import { FeatureFlag } from '@/core/features';
import { KovNavigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { QrLinkCodeTypes } from '@/core/operations';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

const { KOVCODE_TRANSACAO, KOVCODE_TRANSACAO_PIX, PIX } = QrLinkCodeTypes;

/**
 * Whether a computer may have shown this code to request the device's Kov Code. The bank can change the form of these codes, so
 * only what certainly is something else is left out: Pix codes, links, and codes that sign a transaction.
 */
export const mayEnableKovCode = (code: string, kind: QrLinkCodeTypes = QrLinkCodeTypes.UNKOWN) =>
  ![KOVCODE_TRANSACAO, KOVCODE_TRANSACAO_PIX, PIX].includes(kind) && !/^https?:/i.test(code);

/** Call it when a camera has read a code with which a computer requests this device's Kov Code. */
export async function openKovCode(qrcode: string) {
  if (!FeatureFlag.isFeatureEnabled('NOVO_HABILITA_KOVCODE')) {
    return KovAlert.alert('Por enquanto não é possível habilitar o Kov Code. Tente mais tarde.');
  }
  const goesOn =
    KovUser.isUserLoggedIn() ||
    (await ask({
      title: 'Habilitar o Kov Code',
      text: 'Entre na sua conta para confirmar que este celular é seu.',
      yes: 'ENTRAR',
    }));
  if (goesOn) await open(screenRecord('KovCodeEnabled', { qrcode }), KovNavigation.navigation);
}
