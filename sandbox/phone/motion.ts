import type { NativeModules, Subscription } from '@/core/shell';

type Listen = NativeModules['KovRNAccelerometer']['addListener'];

/** On phones, browsers report how the device is held, in Android's units. Events from tests are passed on too. */
export const followMotion =
  (listen: (event: string, callback: (data: any) => void) => Subscription, platform: 'android' | 'ios'): Listen =>
  (event, callback) => {
    const subscription = listen(event, callback);
    if (event !== 'Accelerometer') return subscription;
    const tell = ({ accelerationIncludingGravity: pull }: DeviceMotionEvent) => {
      if (pull?.x != null) (callback as (data: object) => void)({ x: platform === 'ios' ? pull.x / -10 : pull.x });
    };
    window.addEventListener('devicemotion', tell);
    return {
      remove() {
        subscription.remove();
        window.removeEventListener('devicemotion', tell);
      },
    };
  };
