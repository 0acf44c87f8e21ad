export const loadFinanceWidget = async () => (await import('./finance/widget')).financeWidget;
export const loadRecentEventsWidget = async () => (await import('./finance/widget')).recentEventsWidget;
