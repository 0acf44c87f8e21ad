import { FeatureFlag } from '@/core/features';
import type { MenuItem } from './MenuItem';

/** The bank publishes a list of codes that are new. For a group, the badge is the number of its new entries. */
export function badgeOf({ codigo, subitemDeMenu }: MenuItem): string | number | undefined {
  const news = FeatureFlag.getFeatureValue('MENU_NOVIDADES')?.split(/\s*,\s*/) ?? [];
  if (!news.includes(codigo)) return undefined;
  return subitemDeMenu?.filter((item) => news.includes(item.codigo)).length || 'Novo';
}
