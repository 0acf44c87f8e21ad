/** The finance manager's categories, by their codes. */
const icons: Record<number, string> = {
  1: 'cf-food',
  2: 'cf-home',
  3: 'cf-transportation',
  4: 'cf-health',
  5: 'cf-education',
  6: 'cf-entertainment',
  7: 'cf-personal',
  8: 'cf-tax',
  10: 'banking-money-receive',
  12: 'credit-card',
};

const getGroupIconNameFromGroupCode = (code: number) => icons[code] ?? 'banking-spendings';

/** The bank's colour for a category, if it is valid. Otherwise the icon's own colour is used. */
function getCategoryColor(colourCode?: string): string | undefined {
  const digits = /^#?([\da-f]{6})$/i.exec(colourCode ?? '')?.[1];
  return digits && `#${digits}`;
}

/** The icon and colour of a category. */
export const categoryLook = (code: number, colourCode?: string) => ({
  iconName: getGroupIconNameFromGroupCode(code),
  color: getCategoryColor(colourCode),
});

/** The category for card invoices. They don't count as spending, because their purchases already do. */
export const CARD_CATEGORY = 12;
