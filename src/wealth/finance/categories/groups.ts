/** The groups into which the finance manager sorts what was spent, by their codes. */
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

/** The bank's colour for a group, where it names one that can be drawn. Without it the icon's own holds. */
function getGroupColor(colourCode?: string): string | undefined {
  const digits = /^#?([\da-f]{6})$/i.exec(colourCode ?? '')?.[1];
  return digits && `#${digits}`;
}

/** How a group is drawn. */
export const groupLook = (code: number, colourCode?: string) => ({
  iconName: getGroupIconNameFromGroupCode(code),
  color: getGroupColor(colourCode),
});

/** The group of card invoices. They don't count as spent, for their purchases have counted already. */
export const CARD_GROUP = 12;
