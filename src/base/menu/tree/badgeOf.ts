import { FeatureFlag } from '@/core/features';
import type { MenuItem } from './MenuItem';

/** The bank lists the codes of what is new in a parameter. A listed group counts its listed entries, where it has any. */
export function badgeOf({ codigo, subitemDeMenu }: MenuItem): string | number | undefined {
  const news = FeatureFlag.getFeatureValue('MENU_NOVIDADES')?.split(/\s*,\s*/) ?? [];
  if (!news.includes(codigo)) return undefined;
  return subitemDeMenu?.filter((item) => news.includes(item.codigo)).length || 'Novo';
}
