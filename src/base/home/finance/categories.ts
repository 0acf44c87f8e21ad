/** The groups into which the finance manager sorts what was spent, by their codes. Each icon has a colour of its own. */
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
};

export const getGroupIconNameFromGroupCode = (code: number) => icons[code] ?? 'cf-others';
