// Many of the bank's systems write dates as "05.03.2024", and some as "2024-03-05".

export const withSlashes = (day = ''): string => day.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$3/$2/$1').replaceAll('.', '/');
export const withDots = (day = ''): string => day.replaceAll('/', '.');
