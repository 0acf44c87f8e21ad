/** A value as it is, or with the state in which it is shown. */
export type LineValue = string | number | { data: string | number; status?: 'default' | 'positive' | 'negative' };

export const getLineTypeData = (value?: LineValue | null): string | number | undefined =>
  typeof value === 'object' ? value?.data : value;

export const getLineTypeStatus = (value?: LineValue | null): string => (typeof value === 'object' && value?.status) || 'default';
