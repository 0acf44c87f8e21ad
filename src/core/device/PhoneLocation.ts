import { KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { KovRNLocationManagerWithResult, NOT_AVAILABLE, shellHas } from '@/core/shell';

/** Indoors, some phones search for ever. */
const SEARCHES_AT_MOST = 20_000;

let last: { latitude: number; longitude: number } | undefined;
let updating: Promise<void> | undefined;

const locate = () =>
  new Promise<void>((resolve) => {
    KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable(async (available) => {
      // We don't ask for the permission here. Without it the location stays unknown.
      if (available) last = await PhoneLocation.find().catch(() => last);
      resolve();
    });
  });

/** The last known location. Each call also starts a new look-up, whose result is there for the next call. */
export const PhoneLocation = {
  /** Where the phone is now. Fails with a text for the customer. */
  async find(): Promise<{ latitude: number; longitude: number }> {
    if (!shellHas('KovRNLocationManagerWithResult', 'getLocation')) throw new KovError(NOT_AVAILABLE);
    try {
      return await timeoutPromise(KovRNLocationManagerWithResult.getLocation(), SEARCHES_AT_MOST);
    } catch {
      throw new KovError('Não encontramos a localização do celular. Vá para perto de uma janela e tente de novo.');
    }
  },
  update(): Promise<void> {
    updating ??= locate().finally(() => {
      updating = undefined;
    });
    return updating;
  },
  getLatitude(): number | undefined {
    void PhoneLocation.update();
    return last?.latitude;
  },
  getLongitude(): number | undefined {
    void PhoneLocation.update();
    return last?.longitude;
  },
};
