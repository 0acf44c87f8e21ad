import { FeatureFlag } from '@/core/features';
import { KovNavigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { QrLinkCodeTypes } from '@/core/operations';
import { KovUser } from '@/core/user';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

const bottomSheetId = 'BOTTOM_SHEET_ID_NEWKOVCODE';

const { KOVCODE_K1_K2, KOVCODE_NOVO_FORMATO_K1_K2, KOVCODE_V3 } = QrLinkCodeTypes;

/** All other kinds of Kov Code sign a transaction. */
export const enablesKovCode = (kind?: QrLinkCodeTypes) =>
  kind === KOVCODE_K1_K2 || kind === KOVCODE_NOVO_FORMATO_K1_K2 || kind === KOVCODE_V3;

/** Call it when a camera has read a code with which a computer requests this device's Kov Code. */
export function openKovCode(qrcode: string) {
  if (!FeatureFlag.isFeatureEnabled('NOVO_HABILITA_KOVCODE')) return;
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
