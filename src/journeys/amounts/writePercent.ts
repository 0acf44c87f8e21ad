import { ifNumber } from '@/core/text';

/** 12.5 becomes "12,50%". */
export const writePercent = (percent?: number, decimals = 2) =>
  ifNumber(
    percent,
    (value) =>
      `${value
        .toFixed(decimals)
        .replace(/^-(?=[0.]*$)/, '')
        .replace('.', ',')}%`,
  );
