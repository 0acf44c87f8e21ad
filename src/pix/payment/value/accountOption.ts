import type { Source } from '../draft';

/** One of the customer's accounts as the sheet offers it. `reais` hides the balance where the customer wants it hidden. */
export const accountOption = ({ name, variation, balance }: Omit<Source, 'kind'>, reais: (cents: number) => string) => ({
  label: name,
  description: [variation, balance !== undefined && reais(balance)].filter(Boolean).join(' · '),
  iconName: 'wallet',
});
