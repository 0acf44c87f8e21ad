import { BUNDLES } from '@/core/bundles';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { Insurances, ProtectionProduct } from './operations';

/** The insurance area, on one of its tabs. */
export const insuranceTab = (activeTab = 'residencial'): NavigationRecord => ({
  type: NavigationTypes.SCREEN,
  targetBundle: BUNDLES.SEGUROS,
  params: { activeTab },
});

/** The tab behind the widget's header: that of all insurances where one of the shown belongs to it. */
export function tabOfAll({ insurances, activeTabButtonAll }: Insurances): string | undefined {
  const isThere = insurances.some(({ activeTab }) => activeTab === activeTabButtonAll);
  return isThere ? activeTabButtonAll : insurances[0]?.activeTab;
}

export function productTarget({ bundleName, financialTransaction, bundleParams = {} }: ProtectionProduct): NavigationRecord {
  const { isRendered, screen, ...params } = bundleParams;
  if (isRendered) return { type: NavigationTypes.RENDER, target: screen };
  return {
    type: NavigationTypes.SCREEN,
    target: params.route,
    targetBundle: bundleName,
    checkAuthorization: financialTransaction,
    params,
  };
}

const MORE = { title: 'Ver mais', key: 'more', iconName: 'add', bundleName: BUNDLES.SEGUROS };
const MINE = { title: 'Meus Produtos', key: 'mine', iconName: 'ui-fave', bundleName: BUNDLES.SEGUROS };

/** Full rows of four: what finds no room is behind the last tile. */
export function productTiles(products: ProtectionProduct[], areOwned: boolean): ProtectionProduct[] {
  if (products.length > 7) return [...products.slice(0, 7), MORE];
  if (products.length > 4) return [...products.slice(0, 3), MORE];
  return products.length || !areOwned ? products : [MINE];
}
