/*
 * Adds the card option that opens CardUpgrade, tied to the indicadorUpgradeCartao flag and a
 * working card.
 */
import { defineCardOption } from '../options';

export const upgradeOption = defineCardOption({
  id: 'UPGRADE_CARTAO',
  label: 'Trocar por um cartão melhor',
  iconName: 'star',
  place: 'more',
  flag: 'indicadorUpgradeCartao',
  needsWorkingCard: true,
  target: 'CardUpgrade',
});
