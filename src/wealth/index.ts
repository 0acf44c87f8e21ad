/**
 * Imports each widget's module only when its loader is called; the two finance loaders share one.
 */
export const loadFinanceWidget = async () => (await import('./finance/widget')).financeWidget;
export const loadRecentEventsWidget = async () => (await import('./finance/widget')).recentEventsWidget;
export const loadGoalsWidget = async () => (await import('./investments/goals/widget')).goalsWidget;
