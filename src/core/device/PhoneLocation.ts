import { KovRNLocationManagerWithResult } from '@/core/shell';

let last: { latitude: number; longitude: number } | undefined;
let updating: Promise<void> | undefined;

const locate = () =>
  new Promise<void>((resolve) => {
    KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable(async (available) => {
      // We don't ask for the permission here. Without it the location stays unknown.
      if (available) last = await KovRNLocationManagerWithResult.getLocation().catch(() => last);
      resolve();
    });
  });

/** The last known location. Each call also starts a new look-up, whose result is there for the next call. */
export const PhoneLocation = {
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
