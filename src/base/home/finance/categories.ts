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
};

export const getGroupIconNameFromGroupCode = (code: number) => icons[code] ?? 'banking-spendings';

/** The bank's colour for a group, where it names one that can be drawn. Without it the icon's own holds. */
export function getGroupColor(colourCode?: string): string | undefined {
  const digits = /^#?([\da-f]{6})$/i.exec(colourCode ?? '')?.[1];
  return digits && `#${digits}`;
}
