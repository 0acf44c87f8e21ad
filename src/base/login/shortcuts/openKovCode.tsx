import { FeatureFlag } from '@/core/features';
import { KovNavigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { QrLinkCodeTypes } from '@/core/operations';
import { kit } from '@/core/ports';
import { KovUser } from '@/core/user';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

const bottomSheetId = 'BOTTOM_SHEET_ID_NEWKOVCODE';

const { KOVCODE_TRANSACAO, KOVCODE_TRANSACAO_PIX, PIX } = QrLinkCodeTypes;

/**
 * Whether a computer may have shown this code to request the device's Kov Code. The bank can change the form of these codes, so
 * only what certainly is something else is left out: Pix codes, links, and codes that sign a transaction.
 */
export const mayEnableKovCode = (code: string, kind: QrLinkCodeTypes = QrLinkCodeTypes.UNKOWN) =>
  ![KOVCODE_TRANSACAO, KOVCODE_TRANSACAO_PIX, PIX].includes(kind) && !/^https?:/i.test(code);

/** Call it when a camera has read a code with which a computer requests this device's Kov Code. */
export function openKovCode(qrcode: string) {
  if (!FeatureFlag.isFeatureEnabled('NOVO_HABILITA_KOVCODE')) {
    return kit().KovAlert.alert('Por enquanto não é possível habilitar o Kov Code. Tente mais tarde.');
  }
  const record = screenRecord('KovCodeEnabled', { qrcode });
  if (KovUser.isUserLoggedIn()) return void open(record, KovNavigation.navigation);

  function logIn() {
    closeBottomSheet(bottomSheetId);
    void open({ ...record, loginRequired: true, audiences: ['pf', 'pj'] }, KovNavigation.navigation);
  }
  openBottomSheet({
    bottomSheetId,
    title: 'Habilitar o Kov Code',
    paragraph: 'Entre na sua conta para confirmar que este celular é seu.',
    buttonGroupProps: { children: <Button label="ENTRAR" onPress={logIn} /> },
  });
}
