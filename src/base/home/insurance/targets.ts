import { BUNDLES } from '@/core/bundles';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { Insurances, ProtectionProduct } from './operations';

/** Opens the insurance area at one of its tabs. */
export const insuranceTab = (activeTab = 'residencial'): NavigationRecord => ({
  type: NavigationTypes.SCREEN,
  targetBundle: BUNDLES.SEGUROS,
  params: { activeTab },
});

/** The tab that the widget's header opens. It is the tab for all insurances if at least one of the visible ones belongs to it. */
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
    params,
    targetBundle: bundleName,
    checkAuthorization: financialTransaction,
  };
}

const MORE = { title: 'Ver mais', key: 'more', iconName: 'add', bundleName: BUNDLES.SEGUROS };
const MINE = { title: 'Meus Produtos', key: 'mine', iconName: 'ui-fave', bundleName: BUNDLES.SEGUROS };

/** Returns full rows of four tiles. If there are more products, the last tile leads to them. */
export function productTiles(products: ProtectionProduct[], areOwned: boolean): ProtectionProduct[] {
  if (products.length > 7) return [...products.slice(0, 7), MORE];
  if (products.length > 4) return [...products.slice(0, 3), MORE];
  return products.length || !areOwned ? products : [MINE];
}
