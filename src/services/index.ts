/**
 * Imports each widget only when its loader is called, so its code isn't needed before.
 */
export const loadStoreWidget = async () => (await import('./widgets/StoreWidget')).storeWidget;
export const loadBenefitsWidget = async () => (await import('./widgets/benefits')).benefitsWidget;
export const loadFacilitiesWidget = async () => (await import('./widgets/facilities')).facilitiesWidget;
