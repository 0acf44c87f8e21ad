import { CardBrand } from '../codes';
import { defineCardOption, paramsOf } from '../options';
import { openTerminalSheet } from './openTerminalSheet';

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
    openTerminalSheet(scan);
  },
});
