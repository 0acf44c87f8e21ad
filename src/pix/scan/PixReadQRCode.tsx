import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { decodeQrcode } from '../payment/payee/decode';
import { goOn, type PayeeParams } from '../payment/payee/goOn';
import { PAYMENT_ORIGIN } from '../shared/tables';
import { CodeReader } from './CodeReader';

interface Props {
  navigation: Navigation;
  /** `qrcode` was read already, as before a login. */
  route: { params?: PayeeParams & { qrcode?: string } };
}

/** Starts a payment from the code that the camera sees. */
export default function PixReadQRCode({ navigation, route: { params = {} } }: Props) {
  const { qrcode, safeMode } = params;
  const [isReading, setReading] = useState(!qrcode);

  async function pay(code: string) {
    const payment = await run(() => decodeQrcode(code, PAYMENT_ORIGIN.READ_QRCODE));
    // Whoever went back to the camera would have the same code read again at once.
    if (payment) goOn({ ...payment, safeMode }, { ...navigation, navigate: navigation.replace }, params);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the code that was read before is taken once
  useEffect(() => {
    if (qrcode) void pay(qrcode).then(() => setReading(true));
  }, []);

  return <CodeReader navigation={navigation} isReading={isReading} onCode={pay} />;
}
