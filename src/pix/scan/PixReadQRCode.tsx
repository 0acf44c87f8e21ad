import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { decodeQrcode } from '../payment/payee/decode';
import { goOn, type PayeeParams } from '../payment/payee/goOn';
import { PAYMENT_ORIGIN } from '../shared/tables';
import { CodeReader } from './CodeReader';

/** `qrcode` is set if the code has already been scanned, for example before the login. */
type Props = ScreenProps<PayeeParams & { qrcode?: string }>;

/** Scans a code and starts the payment. */
export default function PixReadQRCode({ navigation, route: { params } }: Props) {
  const { qrcode, safeMode } = params;
  const [isReading, setReading] = useState(!qrcode);

  async function pay(code: string) {
    const payment = await run(() => decodeQrcode(code, PAYMENT_ORIGIN.READ_QRCODE));
    // `replace`, because going back to the camera would immediately scan the same code again.
    if (payment) goOn({ ...payment, safeMode }, { ...navigation, navigate: navigation.replace }, params);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the code that was read before is taken once
  useEffect(() => {
    if (qrcode) void pay(qrcode).then(() => setReading(true));
  }, []);

  return <CodeReader navigation={navigation} isReading={isReading} onCode={pay} />;
}
