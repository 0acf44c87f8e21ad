// Many of the bank's systems write dates as "05.03.2024".

export const withSlashes = (day = ''): string => day.replaceAll('.', '/');
export const withDots = (day = ''): string => day.replaceAll('/', '.');
