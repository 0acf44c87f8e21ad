/*
 * Adds the wallet screen to the options of a card, with its texts, flag and password requirement.
 */
import { defineCardOption } from '../options';

export const walletOption = defineCardOption({
  id: 'CARTEIRA_DIGITAL',
  label: 'Carteiras digitais',
  description: 'Pague com o celular ou o relógio',
  iconName: 'wallet',
  place: 'card',
  flag: 'indicadorPagarComCelular',
  password: true,
  target: 'DigitalWallet',
});
