import { BiometryManager } from '@/base/login';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovFileSystem } from '@/core/files';
import { isWrongPassword } from '@/journeys/order/ending';
import { readFaceFlags, readFaceStatus, registerFace, saveFaceImage } from './operations';

/** The customer's face as the proof that releases a device. */
export const DigitalReleaseBiometryService = {
  requestBiometryRegistration: registerFace,
  getBiometryStatus: readFaceStatus,
  getFacetecStatusFlags(useV2: boolean) {
    const events = AnalyticsCentral.getInstance();
    events.sendPiwikEventWithParameters('LiberacaoDigital', 'CLICK', 'BIOMETRY_STATUS_FLAG', { useV2 });
    return readFaceFlags({ versao: useV2 ? 'v2' : 'v1' });
  },
};

const NOT_SAVED = 'Não foi possível salvar a biometria, aconteceu um problema técnico.\n\nTente novamente mais tarde.';

/** Gives the bank the picture by which it will know the customer's face, and gets the key that belongs to it. */
export async function saveYxoImageAndGetEncryptKey(tag: string, senhaConta: string) {
  try {
    return await saveFaceImage({ senhaConta, imagemBase64: await KovFileSystem.getImageStoreBase64ForTag(tag) });
  } catch (error) {
    // Told to try later, the customer would type the same password until it is blocked.
    if (isWrongPassword(error as Error)) throw error;
    // The bank was asked in vain, so the customer may be asked once more.
    if ((error as KovError).code) await BiometryManager.clearNumberOfBiometricAuthorizationRequests();
    throw new KovError(NOT_SAVED);
  }
}
