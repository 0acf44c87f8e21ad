import { KovRNUtils } from '@/core/shell';
import { json, persisted } from './persisted';

interface Stored {
  parameters: Record<string, unknown>;
  lastPersisted?: string;
}

const stored = persisted('@QEL_PARAMETERS', json<Stored>({ parameters: {} }), 'device');

/** The parameters by which the server switches features on and off. */
export const QelParametersPersistenceAS = {
  /** Empty until loaded. */
  qelParameters: {} as Record<string, unknown>,
  /** Absent until parameters have been stored once. */
  lastPersisted: undefined as string | undefined,
  /** This device, for rules that name devices. "" until loaded. */
  deviceId: '',

  /** Called at the start, before features are asked for. A failure leaves everything switched off. */
  async loadPersistedParameters(): Promise<void> {
    const before = QelParametersPersistenceAS.qelParameters;
    const [found, device] = await Promise.allSettled([stored.get(), KovRNUtils.getNicknameAndDeviceId()]);
    if (device.status === 'fulfilled') QelParametersPersistenceAS.deviceId = device.value.idDispositivo;
    // The server's newer ones may have come in the meantime.
    if (found.status === 'fulfilled' && QelParametersPersistenceAS.qelParameters === before) {
      QelParametersPersistenceAS.qelParameters = found.value.parameters;
      QelParametersPersistenceAS.lastPersisted = found.value.lastPersisted;
    }
  },

  /** Called with the server's answer. The parameters hold from now on, and at the next start. */
  async persistParameters(parameters: Record<string, unknown>): Promise<void> {
    QelParametersPersistenceAS.qelParameters = parameters;
    const lastPersisted = new Date().toISOString();
    await stored.set({ parameters, lastPersisted });
    QelParametersPersistenceAS.lastPersisted = lastPersisted;
  },
};
