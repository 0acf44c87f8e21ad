import { KovRNLocationManagerWithResult } from '@/core/shell';

let last: { latitude: number; longitude: number } | undefined;
let updating: Promise<void> | undefined;

const locate = () =>
  new Promise<void>((resolve) => {
    KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable(async (available) => {
      // Nobody is asked for a permission here: without one the place stays unknown.
      if (available) last = await KovRNLocationManagerWithResult.getLocation().catch(() => last);
      resolve();
    });
  });

/** Where the phone was last known to be. Each question also looks again, for the next one. */
export const PhoneLocation = {
  update(): Promise<void> {
    updating ??= locate().finally(() => {
      updating = undefined;
    });
    return updating;
  },
  getLatitude(): number | undefined {
    PhoneLocation.update();
    return last?.latitude;
  },
  getLongitude(): number | undefined {
    PhoneLocation.update();
    return last?.longitude;
  },
};
