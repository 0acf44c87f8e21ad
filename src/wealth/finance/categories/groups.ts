/** The finance manager's groups, by their codes. */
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

/** The bank's colour for a group, if it is valid. Otherwise the icon's own colour is used. */
function getGroupColor(colourCode?: string): string | undefined {
  const digits = /^#?([\da-f]{6})$/i.exec(colourCode ?? '')?.[1];
  return digits && `#${digits}`;
}

/** The icon and colour of a group. */
export const groupLook = (code: number, colourCode?: string) => ({
  iconName: getGroupIconNameFromGroupCode(code),
  color: getGroupColor(colourCode),
});

/** The group for card invoices. They don't count as spending, because their purchases already do. */
export const CARD_GROUP = 12;
