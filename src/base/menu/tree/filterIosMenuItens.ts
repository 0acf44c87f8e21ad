import { FeatureFlag } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';
import type { MenuItem } from './MenuItem';

/** Entries that Apple's rules only allow while this feature is on, with the menu that contains them. */
const hiddenOnIos = [{ feature: 'MENU_GIFT_CARDS_IOS', menu: '32983', entry: '32984' }];

export function filterIosMenuItens(menu: MenuItem[]): MenuItem[] {
  if (KovRNPlatform.getPlatform() !== 'ios') return menu;
  const hidden = hiddenOnIos.filter(({ feature }) => !FeatureFlag.isFeatureEnabledRuleException(feature));
  return menu.flatMap((item) => {
    const codes = hidden.filter(({ menu }) => menu === item.codigo).map(({ entry }) => entry);
    if (!codes.length) return item;
    const subitemDeMenu = (item.subitemDeMenu ?? []).filter(({ codigo }) => !codes.includes(codigo));
    return subitemDeMenu.length ? { ...item, subitemDeMenu } : [];
  });
}
