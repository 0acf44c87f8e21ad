import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { paramsOf } from '../options';
import { type Card, numberOf } from '../store';
import { consultQrCode } from './operations';

/** Loads the payment behind the scanned code, and asks the customer to confirm it. */
export async function consultCardQrCode(textoQRCode: string, card: Card, navigation: Navigation) {
  const paymentData = await run(() =>
    consultQrCode({
      textoQRCode,
      codigoCliente: Number(KovUser.personMci), // a company's card is used by one of its employees
      contaCartao: card.numeroContaCartao,
      sequencialTitularidade: 1,
      codigoModalidadeCartao: card.codigoModalidadeCartao,
      numeroPlastico: numberOf(card),
      numeroPlasticoFisico: Number(numberOf(card)),
    }),
  );
  if (paymentData) navigation.navigate('ConfirmPaymentWithQRCode', { paymentData, ...paramsOf(card) });
}
