import { DeviceRiskSettings, deviceStatus } from '@/core/device';
import { FeatureFlag, inPilot } from '@/core/features';
import { KovRenderer, type Navigate } from '@/core/navigation';
import { kit } from '@/core/ports';
import { KovEventEmitter } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { askStatus, isAuthorized, readReleaseChannels } from './status';

export const TITULO_MODAL_DISPOSITIVO_NAO_LIBERADO = 'Dispositivo não liberado';
export const TEXTO_MODAL_DISPOSITIVO_NAO_LIBERADO = 'Para fazer transações financeiras, libere este dispositivo.';

/** Mode of the emergency release in which it asks the customer before it starts. */
const ASKING = 1;

/** Whether the customer can release the device inside the application. */
export function isReleasedHere(): boolean {
  const isOffered = KovUser.lightLogin ? FeatureFlag.isFeatureEnabled('LOGIN_LIGHT_100_DIGITAL') : inPilot('LIB_100_DIGITAL');
  const isKnown = KovUser.account?.accountPF?.idAccountPF && deviceStatus.deviceId && deviceStatus.vskSessionId;
  return isOffered && Boolean(isKnown) && DeviceRiskSettings.isEnabled();
}

/**
 * Opens the native screens that release this device. They don't tell how it ended, so the bank is asked when the customer returns.
 * Otherwise the home would offer the release again, and a released device could only pay after the next login.
 */
export const openNativeRelease = () =>
  new Promise<void>((resolve) => {
    const returned = KovEventEmitter.createEventEmitterOnResume(() => {
      returned.remove();
      void askStatus().then(() => resolve());
    });
    KovRenderer.render('tela/AutorizacaoParaTransacoesFinanceiras/entrada');
  });

/** What the customer wanted to open when the release began. */
const wanted = scopedStore('session', () => ({ open: undefined as (() => void) | undefined }));

/** Opens what the customer needed the release for, if anything. */
export function openWanted(): void {
  const { open } = wanted.getState();
  wanted.setState({ open: undefined });
  open?.();
}

/** Takes the customer to the screens that release this device, and then to what `open` opens. */
export function startRelease(navigate?: Navigate, open?: () => void): void {
  if (navigate && isReleasedHere()) return void startEmergencyRelease(ASKING, navigate, open);
  wanted.setState({ open });
  void openNativeRelease().then(() => isAuthorized() && openWanted());
}

export async function startEmergencyRelease(mode: number, navigate: Navigate, open?: () => void): Promise<void> {
  wanted.setState({ open });
  const { KovAlert, KovLoaderIndicator } = kit();
  KovLoaderIndicator.showLoaderOverlay();
  try {
    const channels = await readReleaseChannels().finally(() => KovLoaderIndicator.hide());
    const { indicadorNumeroTelefoneLiberado, indicadorComputadorLiberado } = channels;
    chooseRelease(mode, isYes(indicadorNumeroTelefoneLiberado), isYes(indicadorComputadorLiberado), navigate);
  } catch (error) {
    KovAlert.alert(error as Error, 'ERROR');
  }
}

export function chooseRelease(mode: number, telephoneAuthorized: boolean, computerAuthorized: boolean, navigate: Navigate) {
  const params = { telephoneAuthorized, computerAuthorized };
  const choose = () => navigate('EmergencyReleaseChoiceScreen', params);
  if (!telephoneAuthorized && !computerAuthorized) navigate('AtmOrientationsScreen', params);
  else if (mode !== ASKING) choose();
  else {
    kit().KovAlert.question(
      TEXTO_MODAL_DISPOSITIVO_NAO_LIBERADO,
      TITULO_MODAL_DISPOSITIVO_NAO_LIBERADO,
      choose,
      () => {},
      'locked-device',
      ['CANCELAR', 'LIBERAR AGORA'],
      true,
    );
  }
}
