import type { Navigation } from '@/core/navigation';
import { gateway } from '@/core/request';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';

/** What is needed of the card that pays. */
export interface PayingCard {
  numeroContaCartao: string;
  codigoModalidadeCartao: string | number;
  numeroPlastico: string;
}

interface CardCodeQuery {
  textoQRCode: string;
  codigoCliente: number;
  contaCartao: number;
  sequencialTitularidade: 1;
  codigoModalidadeCartao: string | number;
  numeroPlastico: string;
  numeroPlasticoFisico: number;
}

/** What a code charges to a card. */
export const consultQrCode = gateway('vip').post<CardCodeQuery, object>('v1/cartao/qrcode/consulta');

/** Asks what the read code charges, and lets the customer confirm it. */
export async function consultCardQrCode(textoQRCode: string, card: PayingCard, navigation: Navigation) {
  const { numeroContaCartao, codigoModalidadeCartao, numeroPlastico } = card;
  const paymentData = await run(() =>
    consultQrCode({
      textoQRCode,
      codigoCliente: Number(KovUser.currentClient?.mci),
      contaCartao: Number(numeroContaCartao),
      sequencialTitularidade: 1,
      codigoModalidadeCartao,
      numeroPlastico,
      numeroPlasticoFisico: Number(numeroPlastico),
    }),
  );
  if (paymentData) navigation.navigate('ConfirmPaymentWithQRCode', { paymentData });
}
