import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { CardBrand } from '../codes';
import { defineCardOption, paramsOf } from '../options';

export const qrOption = defineCardOption({
  id: 'PAGAMENTO_QRCODE',
  label: 'Pagar com QR Code',
  iconName: 'qr-code',
  place: 'more',
  flag: 'indicadorPagamentoQRCode',
  needsWorkingCard: true,
  target({ card, navigation }) {
    const scan = () => navigation.navigate('QrCodePaymentCard', paramsOf(card));
    if (card.siglaMarca === CardBrand.ELO) return scan();
    tellInSheet({
      id: 'qrCodePayment',
      title: 'Disponível apenas em máquinas Ternio.',
      text: 'A leitura do QR Code para efetuar o pagamento é feita apenas em máquinas da TERNIO.',
      close: 'AVANÇAR',
      onConfirm: scan,
    });
  },
});
