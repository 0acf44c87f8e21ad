import { BiometryManager } from '@/base/login';
import { AnalyticsCentral } from '@/core/analytics';
import { isWrongPassword, KovError } from '@/core/errors';
import { KovFileSystem } from '@/core/files';
import { readFaceFlags, readFaceStatus, registerFace, saveFaceImage } from './operations';

/** Recognises the customer's face when a device is released. */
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

/** Registers a picture of the customer's face. Returns the key that belongs to it. */
export async function saveYxoImageAndGetEncryptKey(tag: string, senhaConta: string) {
  try {
    return await saveFaceImage({ senhaConta, imagemBase64: await KovFileSystem.getImageStoreBase64ForTag(tag) });
  } catch (error) {
    // With a general message, the customer would try the same wrong password until it is blocked.
    if (isWrongPassword(error as Error)) throw error;
    // The offer wasn't the problem, so it may be shown again.
    if ((error as KovError).code) await BiometryManager.clearNumberOfBiometricAuthorizationRequests();
    // Registering the same face again does no harm, so the customer needn't find out first whether this has worked.
    throw new KovError(NOT_SAVED, { nothingDone: true });
  }
}
