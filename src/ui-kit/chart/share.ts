/** A part's share in percent, always between 0 and 100, and 0 if the whole is 0. */
export const shareOf = (part: number, whole: number) => percent((100 * part) / whole);

export const percent = (value: number) => Math.min(100, Math.max(0, value || 0));
