import { useEffect, useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovRNAccelerometer, KovRNPlatform } from '@/core/shell';
import { type Lying, turn } from './turn';

/** iPhones measure the other way round, and in other steps. */
const read = (x: number) => (KovRNPlatform.getPlatform() === 'ios' ? x * -10 : x);

/** Lets the video follow how the phone is held, and a button. */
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
