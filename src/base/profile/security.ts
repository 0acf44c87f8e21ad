import { credentialsOf } from '@/base/login';
import { startAccountChallenge } from '@/base/passwords/client';
import { FaceBiometryManager } from '@/base/security';
import { modeOf } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { journeyRecord } from '@/core/records';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import { unlockApp } from './unlockApp';

const { SCREEN, RENDER } = NavigationTypes;

/** Information that arrives after the screen has been drawn. */
export interface SecurityFacts {
  hasKovCode?: boolean;
  /** The status of this device, such as "Liberado". */
  situation?: string;
  /** Until then the device has lower limits. "DD/MM/YYYY" */
  quarantineEnd?: string;
}

/** Entries for the security of phone and account. */
export function securityEntries({ hasKovCode, situation, quarantineEnd }: SecurityFacts): Entry[] {
  const mode = modeOf(KovUser.account);
  const hasPasswords = () => mode === 'PF' || mode === 'NC';
  const hasFaceBiometry = () => FaceBiometryManager.isEnabledForAccount(KovUser.account);
  const central = mode === 'PJ' ? 'central-seguranca-pj' : 'central-seguranca';
  return [
    {
      id: 'CENTRAL-SEGURANCA',
      label: 'Central de Segurança',
      iconName: 'seguranca-user-profile',
      target: journeyRecord({
        partnerName: 'seguranca',
        serviceName: central,
        entryPoint: `tela-${central}`,
        requestParams: {
          isLoggedIn: 'true',
          platform: KovRNPlatform.getPlatform(),
          deviceStatusDescription: situation,
          KovCodeDescription: hasKovCode ? 'Habilitado' : 'Desabilitado',
          showBiometry: hasFaceBiometry(),
        },
      }),
    },
    {
      id: 'QR-CODE',
      label: 'KovCode',
      description: hasKovCode === false ? 'Saiba mais' : undefined,
      iconName: 'qr-code',
      visibleWhen: () => mode !== 'NC',
      target: { type: SCREEN, target: 'KovCodeTutorial' },
    },
    {
      id: 'BIOMETRY_YXO',
      label: 'Biometria Facial do Kov',
      iconName: 'focus-face',
      visibleWhen: hasFaceBiometry,
      target: { type: SCREEN, target: 'FaceRegistration' },
    },
    {
      id: 'SENHAS',
      label: 'Central de Senhas',
      iconName: 'key-2',
      visibleWhen: hasPasswords,
      target: inPilot('APP_NAME_REACT_PASSWORD_CENTRAL')
        ? (navigation) => void openPasswordCentral(navigation)
        : { type: RENDER, target: 'aparelho:menu?acao=aparelho:abrirCentralSenhas' },
    },
    {
      id: 'DESBLOQUEIO-APP',
      label: 'Desbloquear aplicativo',
      iconName: 'lock',
      visibleWhen: hasPasswords,
      target: (navigation) => void unlockApp(navigation),
    },
    {
      id: 'DEVICE-STATUS',
      label: 'Situação deste dispositivo',
      description: quarantineEnd ? `${situation} até ${quarantineEnd}` : situation,
      iconName: 'locked-device',
      visibleWhen: () => mode === 'PF' && situation !== undefined,
      target: { type: SCREEN, target: 'DeviceStatus' },
    },
  ];
}

async function openPasswordCentral(navigation: Navigation) {
  if (!KovUser.account) return;
  const clientParameters = credentialsOf(KovUser.account);
  const accountChallengeInfo = await run(() => startAccountChallenge(clientParameters, { accessedByProfile: true }));
  if (accountChallengeInfo) navigation.navigate('PasswordCentralScreen', { clientParameters, accountChallengeInfo });
}
