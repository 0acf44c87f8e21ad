import { useEffect, useRef } from 'react';
import type { Subscription } from '@/core/shell';

type Callback<Data> = (data: Data) => void;

/**
 * Listens to an event of the phone while the component is mounted: `useShellEvent((callback) =>
 * KovRNNotificationManager.addListener('AtoSmsReceived', callback), ({ smsToken }) => …)`
 */
export function useShellEvent<Data>(subscribe: (callback: Callback<Data>) => Subscription, callback: Callback<Data>) {
  const latest = useRef(callback);
  const listen = useRef(subscribe);
  useEffect(() => {
    latest.current = callback;
  });
  useEffect(() => {
    const subscription = listen.current((data) => latest.current(data));
    return () => subscription.remove();
  }, []);
}
