import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovRNUtils } from '@/core/shell';
import { json, persisted } from './persisted';

interface Stored {
  parameters: Record<string, unknown>;
  lastPersisted?: string;
}

const stored = persisted('@QEL_PARAMETERS', json<Stored>({ parameters: {} }), 'device');

/** The parameters with which the server switches features on and off. */
export const QelParametersPersistenceAS = {
  /** Empty until loaded. */
  qelParameters: {} as Record<string, unknown>,
  /** Undefined until the server has sent parameters for the first time. */
  lastPersisted: undefined as string | undefined,
  /** For rules that name single devices. "" until loaded. */
  deviceId: '',

  /** Loads the stored parameters at the start of the application. If that fails, all features stay off. */
  async loadPersistedParameters(): Promise<void> {
    const before = QelParametersPersistenceAS.qelParameters;
    const [found, device] = await Promise.allSettled([stored.get(), KovRNUtils.getNicknameAndDeviceId()]);
    if (device.status === 'fulfilled') QelParametersPersistenceAS.deviceId = device.value.idDispositivo;
    // Don't overwrite newer parameters that the server has sent in the meantime.
    if (found.status === 'fulfilled' && QelParametersPersistenceAS.qelParameters === before) {
      QelParametersPersistenceAS.qelParameters = found.value.parameters;
      QelParametersPersistenceAS.lastPersisted = found.value.lastPersisted;
    }
  },

  /** Called with the server's answer. The parameters apply at once, and are stored for the next start. */
  async persistParameters(parameters: Record<string, unknown>): Promise<void> {
    QelParametersPersistenceAS.qelParameters = parameters;
    EventBus.publish(LIRRA_CONSTANTS.PARAMETERS_CHANGED, {});
    const lastPersisted = new Date().toISOString();
    await stored.set({ parameters, lastPersisted });
    QelParametersPersistenceAS.lastPersisted = lastPersisted;
  },
};
