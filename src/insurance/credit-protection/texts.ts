export const writeMonths = (count: number | string) => `${count} ${Number(count) > 1 ? 'meses' : 'mês'}`;
