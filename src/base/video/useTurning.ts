import { useEffect, useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovRNAccelerometer, KovRNPlatform } from '@/core/shell';
import { type Lying, turn } from './turn';

/** On iPhones the values have the opposite sign and another unit. */
const read = (x: number) => (KovRNPlatform.getPlatform() === 'ios' ? x * -10 : x);

/** Returns the position of the video, which follows the phone's rotation, and a function for the button. */
export function useTurning(): [Lying, toggle: () => void] {
  const [lying, setLying] = useState<Lying>({});
  useEffect(() => {
    const subscriptions = [
      KovRNAccelerometer.addListener('Accelerometer', ({ x }) => setLying((before) => turn(before, read(x)))),
      KovRNAccelerometer.addListener('AccelerometerError', (Motivo) =>
        AnalyticsCentral.getInstance().sendFabricEvent('Erro Sensores', { Motivo }),
      ),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return [lying, () => setLying(({ side }) => (side ? {} : { side: 'left', byButton: true }))];
}
